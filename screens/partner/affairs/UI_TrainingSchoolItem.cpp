#include "screens/partner/affairs/UI_TrainingSchoolItem.h"

#include "records/quest/UserQuest.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/affairs/AffairTimer.h"
#include "screens/partner/affairs/Affairs.h"
#include "screens/shared/GoodChip.h"
#include "screens/shared/LevelUpButton.h"

COMPONENT(UI_TrainingSchoolItem);

using namespace PartnerScreens;

void UI_TrainingSchoolItem::Init() {
    _sign->sprite = {SignOf(_partnerCountry)};
    _potions->SetGood(PotionOf(_partnerCountry));
}

void UI_TrainingSchoolItem::SetInform() {
    Affairs::School school{_partnerCountry};
    auto row = school.Row();
    SetActive(row);
    if (!row) return;
    const string& name = Define::CountryNameDicts[_partnerCountry];
    _nameText->text = Text("{0}지역 훈련소 LV.{1}", name, school.IsMax() ? "Max" : std::to_string(school.Level() + 1));
    _pointText->text = Text("훈련 시 내정 포인트 + {0}", row->GetPoint);
    _durationText->text = AffairTimer::DurationText(row->CompTime);

    bool isRunning = UserQuest->IsStartTrainingSchool(_partnerCountry);
    SetStateUI(!isRunning                                             ? BatchState::NotBatch
               : UserQuest->IsCompleteTrainingSchool(_partnerCountry) ? BatchState::Complete
                                                                      : BatchState::BatchStart);
    _remainTimeSlider->Start(UserQuest->GetCompleteTrainingSchool(_partnerCountry), row->CompTime);

    // A training that runs can still be claimed when a new level has locked its school.
    int levels = UserPartner->GetPartnerLevelSumPoint(_partnerCountry);
    bool isLocked = school.IsLocked();
    _lockText->text =
        Text("{0}지역 장수 레벨 합산\n{1} 달성 시 해금\n({2} / {1})", name, row->NeedLevelSumPoint, levels);
    _lockPanel->SetActive(isLocked && !isRunning);
    _workPanel->SetActive(!isLocked || isRunning);
    _levelUpButton->SetActive(!isLocked && !school.IsMax());
    _levelUpButton->SetPrice(PotionOf(_partnerCountry), row->NeedPoint);
}

void UI_TrainingSchoolItem::SetStateUI(BatchState state) {
    _batchButton->SetActive(state == BatchState::NotBatch);
    _remainTimeSlider->SetActive(state == BatchState::BatchStart);
    _compButton->SetActive(state == BatchState::Complete);
}

void UI_TrainingSchoolItem::OnBatch() {
    if (UserQuest->IsStartTrainingSchool(_partnerCountry)) return Announce("이미 훈련 진행중입니다.");
    Affairs::School{_partnerCountry}.Train();
    SetInform();
}

void UI_TrainingSchoolItem::OnComplete() {
    if (Affairs::School{_partnerCountry}.Complete()) Completed();
    else SetInform();
}

void UI_TrainingSchoolItem::OnLevelUp() {
    if (!Affairs::School{_partnerCountry}.LevelUp()) return Announce("훈련소 강화에 필요한 재화가 부족합니다.");
    Sound("LevelUpSound");
    _shine->Play();
    SetInform();
}
