#include "core/ui/AlarmManager.h"

COMPONENT(AlarmManager);

void AlarmManager::Created() {
    for (Object* band : {_noticeBand, _combatBand}) band->SetSiblingIndex(0);
}

void AlarmManager::ShowAnnounce(string_view text, AnnounceType announceType) {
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
