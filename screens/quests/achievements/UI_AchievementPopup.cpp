#include "core/ui/AlarmManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/reward/UserReward.h"
#include "records/sums/Achievement.h"
#include "screens/quests/achievements/Achievements.h"
#include "screens/quests/achievements/UI_AchievementPopup.layout.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/GoalList.h"
#include "tables/quests/AchievementMenu.h"

using Define::AchievementType;
using Item = Chart::Achievement::Item;

// What is measured; a row's name is only its title of honour.
static string_view Measure(Define::AchievementContentType content) {
    constexpr string_view texts[] = {"공격력 훈련",
                                     "체력 훈련",
                                     "군주 레벨",
                                     "스테이지 클리어",
                                     "수정 동굴 처치",
                                     "지역 정화 단계",
                                     "제갈량 토벌 피해",
                                     "여포의 회랑 단계",
                                     "망장의 전장 처치",
                                     "관직",
                                     "군마 등급",
                                     "의형제 인연",
                                     "보유 장비",
                                     "무기 강화",
                                     "목걸이 강화",
                                     "반지 강화",
                                     "팔찌 강화",
                                     "무기 소환 레벨",
                                     "목걸이 소환 레벨",
                                     "반지 소환 레벨",
                                     "팔찌 소환 레벨",
                                     "희귀 장수 보유",
                                     "영웅 장수 보유",
                                     "전설 장수 보유",
                                     "위 장수 레벨",
                                     "촉 장수 레벨",
                                     "오 장수 레벨",
                                     "군웅 장수 레벨",
                                     "위 부대 강화",
                                     "촉 부대 강화",
                                     "오 부대 강화",
                                     "군웅 부대 강화",
                                     ""};
    static_assert(std::size(texts) == size_t(Define::AchievementContentType::None) + 1);
    return texts[int(content)];
}

// The achievements, a tab for each type.
class UI_AchievementPopup : public layout::UI_AchievementPopup {
public:
    void ClaimAll() {
        vector<int> achievementIDs;
        for (auto* item : OfType(Type())) achievementIDs.push_back(item->AchievementID);
        if (!Achievements::Claim(achievementIDs)) Announce("받을 수 있는 보상이 없습니다.");
        RefreshUI();
    }

    void RefreshUI() override {
        vector<Goal> goals;
        for (auto* item : Achievements::Current(Type())) goals.push_back(GoalOf(*item));
        _list->Show(std::move(goals), _tabs->GetNowToggleIndex());

        auto items = OfType(Type());
        int claimed = Sum(items, [](auto* item) { return int(IsClaimed(*item)); });
        _headText->text = NameOf(Type()) + " 업적";
        _total->value = float(claimed) / float(std::max<size_t>(items.size(), 1));
        _total->text = Text("{0} / {1}", claimed, items.size());
        claimAllButton->isOff = !HasClaim(Type());
        for (auto& tab : _tabs->Tabs())
            tab->object.GetBelow<UI_AlarmPoint>()->OnOffPointImage(HasClaim(tab->Value<AchievementType>()));
    }

private:
    void Opened() override {
        for (auto& tab : _tabs->Tabs()) tab->text = NameOf(tab->Value<AchievementType>());
        auto due = Where(Chart::Achievement->List(), Chart::Achievement::IsClaimable);
        _tabs->Choose(due.empty() ? AchievementType::ThroneUp : due[0]->AchievementType);
    }

    AchievementType Type() const { return _tabs->Value<AchievementType>(); }
    static string NameOf(AchievementType type) { return Chart::AchievementMenu->GetItem(type)->MenuName; }
    static bool IsClaimed(const Item& item) { return UserReward->IsAlreadyGetAchievementReward(item.AchievementID); }

    static vector<const Item*> OfType(AchievementType type) {
        return Where(Chart::Achievement->List(), [type](const Item& item) { return item.AchievementType == type; });
    }

    static bool HasClaim(AchievementType type) {
        return Any(OfType(type), [](auto* item) { return Chart::Achievement::IsClaimable(*item); });
    }

    Goal GoalOf(const Item& item) {
        Goal goal{.title = item.AchievementName,
                  .note = string(Measure(item.AchievementContentType)),
                  .progress = Chart::Achievement::GetProgress(item),
                  .need = item.RequestCount,
                  .isClaimed = IsClaimed(item)};
        RewardManager::Add(goal.rewards, item.RewardItem);
        goal.claim = {this, [this, achievementID = item.AchievementID] {
            Achievements::Claim({achievementID});
            RefreshUI();
        }};
        return goal;
    }
};
COMPONENT(UI_AchievementPopup);
