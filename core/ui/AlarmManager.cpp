#include "core/ui/AlarmManager.h"

#include "core/ui/UIManager.h"

COMPONENT(AlarmManager);

void AlarmManager::Created() {
    for (Object* band : {_noticeBand, _combatBand}) band->SetSiblingIndex(0);
    UI->OnStackChange += {this, [this] { _isPlaced = false; }};
}

// Of the topmost window, in units.
static std::optional<Rect> TitleBoard() {
    if (!UI->Top() && Game::scene == Scenes::stage) return {};
    auto visible = Screen::Visible();
    auto board = std::find_if(visible.rbegin(), visible.rend(),
                              [](Object* it) { return it->box.frame.name.starts_with("title"); });
    if (board == visible.rend()) return {};
    auto [x, y, width, height] = Screen::RectOf(**board);
    float unit = Screen::Unit();
    return Rect{x / unit, y / unit, width / unit, height / unit};
}

// The toast lies below the stage's head. It gives way to a title: beside a window that stands aside, else above the
// title, or without room there below it. Decided when the windows of this frame have been filled.
void AlarmManager::AfterUpdate() {
    if (std::exchange(_isPlaced, true) || !_nowAlarm->IsActive()) return;
    constexpr float usual = 196, rise = 30, height = 84, margin = 16, besideLeft = 160;
    auto title = TitleBoard();
    bool isBeside = title && title->x > Screen::size.x / Screen::Unit() * 0.6f;
    float top = usual;
    if (title && !isBeside && title->y < usual + height)
        top = rise +
              (title->y >= rise + height + margin ? title->y - height - margin : title->y + title->height + margin);
    auto& [across, down] = _nowAlarm->object.box.axes;
    across.near = isBeside ? Box::Length::Units(besideLeft) : Box::Length();
    down.near = Box::Length::Units(top);
}

void AlarmManager::ShowAnnounce(string_view text, AnnounceType announceType) {
    _isPlaced = false;
    _nowAlarm->SetLook(announceType);
    _nowAlarm->ShowAlarm(text, {.rise = 30, .riseTime = 0.3f, .fadeIn = 0.75f, .fadeOut = 2.85f});
}

void AlarmManager::ShowCombatAnnounce(string_view text, AnnounceType announceType) {
    bool hasFallen = announceType == AnnounceType::Warning;
    _combatBand->box.frame = {hasFallen ? "AlarmWarning" : "AlarmNormal"};
    valueText->text = text;
    _nowCombatAlarm->ShowAlarm(hasFallen ? "전투력 하락" : "전투력 상승",
                               {.rise = 30, .riseTime = 0.3f, .fadeIn = 0.75f, .fadeOut = 2.35f});
}

void AlarmManager::ShowNotice(string_view text, AnnounceType) {
    _noticeTextQueue.Add(*_noticeAlarm, text, {.rise = 30, .riseTime = 0.3f, .hold = 6.75f, .fadeOut = 1});
}
