#include "screens/partner/affairs/UI_TrainingSchoolItem.h"

#include "records/Goods.h"
#include "records/quest/UserQuest.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/affairs/AffairTimer.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/GoodChip.h"
#include "screens/shared/LevelUpButton.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "tables/partners/TrainingSchool.h"

COMPONENT(UI_TrainingSchoolItem);

using namespace PartnerScreens;

void UI_TrainingSchoolItem::Init() {
    _sign->sprite = {SignOf(country)};
    _potions->SetGood(PotionOf(country));
    _levelUpButton->RefusedAction = nullptr;  // the school has its own words for it
}

int UI_TrainingSchoolItem::Level() const { return UserQuest->TrainingSchoolLevel.Get(country); }

void UI_TrainingSchoolItem::RefreshUI() {
    auto row = Chart::TrainingSchool->FindItem(Level());
    SetActive(row);
    if (!row) return;
    const string& name = Define::CountryNameDicts[country];
    bool isMax = Level() >= Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_TRANING_UP_VALUE));
    _nameText->text = Text("{0}지역 훈련소 LV.{1}", name, isMax ? "Max" : std::to_string(Level() + 1));
    _pointText->text = Text("훈련 시 내정 포인트 + {0}", row->GetPoint);
    _durationText->text = AffairTimer::DurationText(row->CompTime);

    bool isRunning = UserQuest->IsStartTrainingSchool(country);
    bool isComplete = UserQuest->IsCompleteTrainingSchool(country);
    _batchButton->SetActive(!isRunning);
    _remainTimeSlider->SetActive(isRunning && !isComplete);
    _remainTimeSlider->Start(UserQuest->GetCompleteTrainingSchool(country), row->CompTime);
    _compButton->SetActive(isComplete);

    // A training that runs can still be claimed when a new level has locked its school.
    int levels = UserPartner->GetPartnerLevelSumPoint(country);
    bool isLocked = levels < row->NeedLevelSumPoint;
    _lockText->text =
        Text("{0}지역 장수 레벨 합산\n{1} 달성 시 해금\n({2} / {1})", name, row->NeedLevelSumPoint, levels);
    _lockPanel->SetActive(isLocked && !isRunning);
    _workPanel->SetActive(!isLocked || isRunning);
    _levelUpPanel->SetActive(!isLocked && !isMax);
    _levelUpButton->SetPrice(PotionOf(country), row->NeedPoint);
}

void UI_TrainingSchoolItem::OnBatch() {
    UserQuest->StartTrainingSchool(country);
    Backend->UpdateAllGameData();
    RefreshUI();
}

void UI_TrainingSchoolItem::OnComplete() {
    if (!UserQuest->IsCompleteTrainingSchool(country)) return RefreshUI();
    UserQuest->CompleteTrainingSchool(country);
    RewardManager::instance->GetRewardItem(Goods::AdminPoint, float(Chart::TrainingSchool->FindItem(Level())->GetPoint),
                                           true);
    Backend->UpdateAllGameData();
    Completed();
}

void UI_TrainingSchoolItem::OnLevelUp() {
    if (!Goods::Pay(PotionOf(country), Chart::TrainingSchool->FindItem(Level())->NeedPoint))
        return Announce("훈련소 강화에 필요한 재화가 부족합니다.");
    UserQuest->LevelUpTrainingSchool(country, Level() + 1);
    Sound("LevelUpSound");
    _shine->Play();
    RefreshUI();
}
