#include "scene/dungeon/UI_DungeonPopup.layout.h"

#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/models/EnemyModel.h"
#include "battle/stage/StageManager.h"
#include "core/defs/Constants.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/ContentLock.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "core/util/StatText.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "scene/dungeon/Costing.h"
#include "scene/dungeon/UI_DGStepRewardPopup.h"
#include "scene/dungeon/UI_DungeonSweepPopup.h"
#include "scene/dungeon/UI_PartnerDungeonSelect.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "server/data/Item.h"
#include "social/rank/UI_RankingPopup.h"
#include "tables/dungeons/DG01.h"
#include "tables/dungeons/DG02.h"
#include "tables/dungeons/DG03.h"
#include "tables/dungeons/DGStepReward.h"
#include "tables/partners/Partner.h"

class UI_DGRankRewardPopup;
using enum EnumDungeonType;

static string BestText(const DungeonKind& kind) {
    int64_t best = Truncate<int64_t>(kind.Best());
    switch (kind.type) {
        case DG01: return Text("최고 처치 몬스터 수 : {0}", best);
        case DG02: return "최고 누적 데미지 : " + Extension::ToMoneyStringCount(kind.Best());
        case DG05: return Text("최고 처치 보스 수 : {0}", best);
        case DG06: return Text("최대 처치 군주 수 : {0}", best);
        case DG07: return Text("최대 처치 책사 수 : {0}", best);
        case DG08: return Text("최고 처치 {0}마리", best);
        default: return Text("최고 클리어 단계 : {0}", best);
    }
}

static int FoeOf(const DungeonKind& kind, int level) {
    if (kind.type == DG01) return Chart::DG01->GetItem()->MonsterList.front();
    if (kind.type == DG03) return Chart::DG03->GetItem(level)->MonsterList.front();
    return Chart::DG02->GetItem(kind.stage)->MonsterList.front();
}

static string LineUpText(Define::PartnerCountryType country) {
    string names;
    for (int partnerID : *UserPartner->GetDungeonList(country))
        if (auto row = Chart::Partner->GetItem(partnerID))
            names += Text(" <#{0}>{1}</color>", Define::Util::RGBAtoHex(Define::GradeNameColorDict[row->Grade]),
                          row->PartnerName);
    return "출전 장수 :" + (names.empty() ? " 없음" : names);
}

static bool RefuseIf(bool isRefused, string_view reason) {
    if (isRefused) Announce(reason);
    return isRefused;
}

class DungeonTab : public layout::DungeonTab {
public:
    void Show(const DungeonKind& kind) {
        text = kind.Info().StageName;
        _keyImage->sprite = {std::to_string(kind.Info().NeedItem)};
        _keyCountText->text = Extension::ToMoneyStringCount(kind.Keys());
        _lock->SetContent(kind.lock);
        _keyImage->SetActive(!_lock->object.IsActiveSelf());
        _alarmPoint->OnOffPointImage(kind.IsInviting());
        menuIndicator->SetQuestType(kind.quest);
    }
};
COMPONENT(DungeonTab);

// The eight dungeons: what each asks and pays, and the ways in. It keeps its tab.
class UI_DungeonPopup : public layout::UI_DungeonPopup {
public:
    void OnTab() {
        SoundManager::instance->PlaySound("UI_MenuChange");
        nowDGType = EnumDungeonType(menuToggle->GetNowToggleIndex());
        Shown();
    }

    void TurnLevel(int steps) {
        nowLevel = std::clamp(nowLevel + steps, 1, Kind().HighestLevel());
        RefreshUI();
    }

    Routine OnStartDungeon() {
        if (RefuseWithoutKey()) co_return;
        if (nowDGType == DG03 && UserPartner->IsPossibleDungeonPartnerBatch(CountryOfDG03(nowLevel))) {
            if (!co_await UI->Confirm("배치 가능한 장수가 있습니다. 그래도 입장하겠습니까?", "안내")) co_return;
        }
        StageManager::instance->WaitChangeDG(Kind().stage, nowLevel);
        Dismiss();
    }

    void ShowSweepPanel() {
        if (!RefuseWithoutKey() && !RefuseWithoutRecord()) UI->ShowPopupNewUI<UI_DungeonSweepPopup>()->Show(Kind());
    }

    void OnAdsSweepButton() {
        if (RefuseIf(!Kind().IsAdSweepLeft(), "오늘의 광고 소탕을 이미 사용했습니다.") || RefuseWithoutRecord()) return;
        RewardedAdManager::instance->ShowAds(
            RewardTypeString::AdsTobalContentString,
            {DungeonManager::instance, [kind = &Kind()] { DungeonManager::instance->SweepForAd(*kind); }});
    }

    void OnPartnerBatchPopup() { UI->ShowPopupNewUI<UI_PartnerDungeonSelect>()->Refresh(CountryOfDG03(nowLevel)); }
    void OnRewardStepButton() { UI->ShowPopupNewUI<UI_DGStepRewardPopup>()->SetDGType(nowDGType); }
    void OnRankButton() { UI->ShowPopupUI<UI_RankingPopup>()->SetRankMenuType(Define::RankType::DG02); }
    void OnRankRewardButton() { UI->ShowPopupUI<UI_DGRankRewardPopup>(); }

private:
    const DungeonKind& Kind() const { return DungeonKind::Of(nowDGType); }
    bool RefuseWithoutKey() const { return RefuseIf(Kind().Keys() < 1, "던전 열쇠가 부족합니다."); }
    bool RefuseWithoutRecord() const { return RefuseIf(Kind().Best() < 1, "최초 던전 클리어 이후 소탕 가능합니다."); }

    void Init() override {
        menuToggle->HandleToggle(int(nowDGType));
        UI->OnStackChange += {this, &UI_DungeonPopup::RefreshUI};  // line-ups change in the windows above it
        UserReward->HandleOnRefreshDay += {this, &UI_DungeonPopup::RefreshUI};
        UserData->HandleGoodChange += {this, [this](int, float) { RefreshUI(); }};
    }

    void Shown() override {
        nowLevel = Kind().HighestLevel();
        RefreshUI();
    }

    void RefreshUI() override {
        if (!IsActive()) return;
        for (int index = 0; auto& tab : _tabs) tab->Show(DungeonKind::Of(EnumDungeonType(index++)));
        ShowPlace(Kind());
        ShowRewards(Kind().ShownReward(std::max(Kind().Best(), 1.0)));
        ShowLineUp();
        ShowWaysIn(Kind());
        SetTutorialIndicator();
    }

    void SetTutorialIndicator() {
        using Define::QuestType;
        bool lacksLineUp = nowDGType == DG03 && UserPartner->GetDungeonList(Define::PartnerCountryType::Wee)->empty();
        partnerSelectIndicator->SetQuestType(lacksLineUp ? QuestType::DG03Enter : QuestType::None);
        enterIndicator->SetQuestType(lacksLineUp ? QuestType::None : Kind().quest);
    }

    void ShowPlace(const DungeonKind& kind) {
        dungeonImage->sprite = {Text("Stage_{0}", ToText(nowDGType))};
        if (int foe = FoeOf(kind, nowLevel); std::exchange(_shownFoe, foe) != foe) _foe->InitModel(foe);
        dungeonTitleText->text = kind.Title(nowLevel);
        dungeonDetailText->text = Define::DungeonDetailText[nowDGType];
        dungeonSubTitleText->text = BestText(kind);
        prevLevelButton->SetActive(nowLevel > 1);
        nextLeveButton->SetActive(nowLevel < kind.HighestLevel());
        _stepRewardButton->SetActive(!Chart::DGStepReward->GetItemByDGType(nowDGType).empty());
        _stepRewardAlarm->OnOffPointImage(kind.HasStepReward());
        rankButton->SetActive(nowDGType == DG02);
        rewardButton->SetActive(nowDGType == DG02);
    }

    void ShowRewards(const Map<int, float>& rewards) {
        constexpr size_t mostNamed = 3, mostDescribed = 2;  // more cards leave no room for it
        rewardItems.Fill(rewards, [](auto& card, auto& reward) { card.SetItem(reward.first, reward.second); });
        _rewardNote->SetActive(!rewards.empty() && rewards.size() <= mostNamed);
        if (!_rewardNote->IsActiveSelf()) return;
        string names, details;
        for (auto [itemID, count] : rewards) {
            const auto& item = *Chart::Item->GetItem(itemID);
            names += (names.empty() ? "" : ", ") + item.ItemName;
            details += (details.empty() ? "" : "\n") + item.ItemDetail;
        }
        _rewardNames->text = names;
        _rewardDetail->text = rewards.size() <= mostDescribed ? details : "기록이 높을수록 많이 받습니다.";
    }

    void ShowLineUp() {
        partnerBatchButton->SetActive(nowDGType == DG03);
        partnerBatchText->SetActive(nowDGType == DG03);
        if (nowDGType != DG03) return;
        auto country = CountryOfDG03(nowLevel);
        bool canPlace = UserPartner->IsPossibleDungeonPartnerBatch(country);
        partnerBatchText->text = LineUpText(country);
        partnerBatchAlarm->OnOffPointImage(canPlace);
    }

    void ShowWaysIn(const DungeonKind& kind) {
        ShowKeyCost(*enterButton, "입장", kind);
        sweepButton->isOff = kind.Keys() < 1;
        enterAlarm->OnOffPointImage(kind.Keys() > 0);
        sotangAlarm->OnOffPointImage(kind.Keys() > 0 && kind.Best() >= 1);
        ShowCost(*adSweepButton, "광고 소탕", "sign-ads", kind.IsAdSweepLeft());
    }

    EnumDungeonType nowDGType = DG01;
    int nowLevel = 0;  // where there is a choice
    int _shownFoe = 0;
};
COMPONENT(UI_DungeonPopup);
