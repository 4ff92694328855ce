#include "core/ui/AlarmManager.h"

#include "core/ui/UIManager.h"

COMPONENT(AlarmManager);

void AlarmManager::ShowAnnounce(string_view text, AnnounceType announceType) {
    // On a window's upper edge, or below the stage's head: either way far from a dialog's answers.
    _nowAlarm->object.box.axes[Box::Down].near = Box::Length::Units(UI->Top() ? 136 : 196);
    _nowAlarm->SetLook(announceType);
    _nowAlarm->Show(text, {.rise = 30, .riseTime = 0.3f, .fadeIn = 0.75f, .fadeOut = 2.85f});
}

void AlarmManager::ShowCombatAnnounce(string_view text, AnnounceType announceType) {
    bool hasFallen = announceType == AnnounceType::Warning;
    valueText->text = text;
    _nowCombatAlarm->Show(hasFallen ? "전투력 하락" : "전투력 상승",
                          {.rise = 30, .riseTime = 0.3f, .fadeIn = 0.75f, .fadeOut = 2.35f});
}

void AlarmManager::ShowNotice(string_view text) {
    _noticeTextQueue.Add(*_noticeAlarm, text, {.rise = 30, .riseTime = 0.3f, .hold = 6.75f, .fadeOut = 1});
}
