#include "core/ui/AlarmManager.h"

#include "core/ui/UIManager.h"

COMPONENT(AlarmManager);

void AlarmManager::Created() {
    for (Object* band : {_noticeBand, _combatBand}) band->SetSiblingIndex(0);
    UI->OnStackChange += {this, [this] { _isPlaced = false; }};
}

// Below the stage's head. Where that would cover the topmost title board: above it, or without room there below it.
static float ClearTop() {
    constexpr float usual = 196, rise = 30, height = 84, margin = 16;
    if (!UI->Top() && Game::scene == Scenes::stage) return usual;
    auto visible = Screen::Visible();
    auto board = std::find_if(visible.rbegin(), visible.rend(),
                              [](Object* it) { return it->box.frame.name.starts_with("title"); });
    if (board == visible.rend()) return usual;
    Rect title = Screen::RectOf(**board);
    float top = title.y / Screen::Unit(), bottom = top + title.height / Screen::Unit();
    if (top >= usual + height) return usual;
    return top >= rise + height + margin ? top - height - margin + rise : bottom + rise + margin;
}

// When the windows of this frame have been filled.
void AlarmManager::AfterUpdate() {
    if (std::exchange(_isPlaced, true) || !_nowAlarm->IsActive()) return;
    _nowAlarm->object.box.axes[Box::Down].near = Box::Length::Units(ClearTop());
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
