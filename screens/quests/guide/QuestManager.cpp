#include "screens/quests/guide/QuestManager.h"

#include "core/Above.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "screens/quests/guide/QuestProgress.h"
#include "screens/quests/guide/UI_NewContentsOpenPopup.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "tables/shop/Hotdeal.h"

class UI_GuidePopup;

COMPONENT(QuestManager);

using Define::QuestType;

void QuestManager::Created() {
    Above::AddQuestValue += {this, &QuestManager::AddQuestValue};
    Above::SetQuestValue += {this, &QuestManager::SetQuestValue};
    UI->OnGuideDue += {this, [] { UI->ShowPopupNewUI<UI_GuidePopup>(); }};
    Above::InGameStart += {this, &QuestManager::WatchRecords};
    Above::ShowNewContents += {this, [](const vector<const Chart::ContentLock::Item*>& rows) {
        if (Game::scene != Scenes::stage) return;
        auto popup = UI->ShowPopupNewUI<UI_NewContentsOpenPopup>();
        popup->ShowPopup();
        popup->CreateUILockContent(rows);
    }};
}

// For the goals that nobody counts.
void QuestManager::WatchRecords() {
    _wasComplete = NowCompleteQuest();
    UserData->HandleChangeLevelUp += {this, &QuestManager::Changed};
    UserData->HandleHorseRankChange += {this, &QuestManager::Changed};
    UserData->ActionStatChange += {this, &QuestManager::Changed};
    Above::OnAdsBuffOn += {this, [this] { Changed(); }};
}

Found<const Chart::Quest::Item> QuestManager::_nowQuestItem() { return Chart::Quest->GetItem(UserQuest->QuestID); }

QuestType QuestManager::NowQuestType() {
    auto quest = _nowQuestItem();
    return quest ? quest->QuestType : QuestType::None;
}

int64_t QuestManager::Progress() {
    auto quest = _nowQuestItem();
    return quest ? std::max(UserQuest->QuestNowStep, AlreadyDone(*quest)) : 0;
}

bool QuestManager::NowCompleteQuest() {
    auto quest = _nowQuestItem();
    return quest && float(Progress()) >= quest->RequestCount;
}

void QuestManager::AddQuestValue(QuestType questType, int64_t count) {
    if (questType != NowQuestType()) return;
    UserQuest->AddQuestData(count);
    Changed();
}

void QuestManager::SetQuestValue(QuestType questType, int64_t count) {
    if (questType != NowQuestType()) return;
    UserQuest->SetQuestData(count);
    Changed();
}

constexpr string_view endText = "튜토리얼 퀘스트를 클리어 했습니다. 메인화면에서 보상을 받으세요.";

// The deed tells its own outcome first, in this frame, and that must be read too.
Routine QuestManager::TellEnd() {
    co_await NextFrame();
    if (AlarmManager::instance->_nowAlarm->IsActive()) co_await RealSeconds(1.2);
    Announce(endText);
}

void QuestManager::WithdrawEnd() {
    _tellingEnd.Stop();
    Toast& toast = *AlarmManager::instance->_nowAlarm;
    if (toast.alarmText->text == endText) toast.SetActive(false);
}

void QuestManager::Changed() {
    bool isComplete = NowCompleteQuest();
    if (isComplete && !_wasComplete) _tellingEnd = TellEnd();
    _wasComplete = isComplete;
    OnQuestChange();
}

bool QuestManager::ClaimQuest() {
    if (!NowCompleteQuest()) return false;
    WithdrawEnd();
    auto granted = RewardManager::instance->GetRewardItem(_nowQuestItem()->RewardItem, false);
    auto deal = Chart::Hotdeal->GetByQuest(UserQuest->QuestID);
    UserQuest->ClearQuestData();
    RewardManager::ShowRewards(granted);  // above the announcement of what has opened
    if (deal && UserReward->AddHotdeal(deal->HotDealID)) Above::CheckHotdealProgress();
    _wasComplete = NowCompleteQuest();
    OnQuestChange();
    Above::CheckChoboPanel();
    Backend->UpdateAllGameData();
    return true;
}
