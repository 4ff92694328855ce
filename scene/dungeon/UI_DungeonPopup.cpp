/*
 * Presents one dungeon at a time, with DungeonKind supplying its keys, best record, rewards and
 * way of scoring. A tab or level button changes nowDGType or nowLevel, and SetDungeonUI then
 * redraws the whole window from these two. The same redraw follows changes of the window stack and
 * of the player's goods, so single parts need no updates of their own. The ways in make their own
 * checks before they hand over to StageManager, the sweep window or an ad.
 */
#include "scene/dungeon/UI_DungeonPopup.layout.h"

#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/models/EnemyModel.h"
#include "battle/stage/StageManager.h"
#include "core/defs/Constants.h"
#include "core/defs/Display.h"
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

// Picks the enemy shown for the dungeon, the first of its monster list, so that list must not be
// empty. DG03 finds its row by level and DG01 needs no key; the others read the DG02 table by the
// kind's stage.
static int FoeOf(const DungeonKind& kind, int level) {
    if (kind.type == DG01) return Chart::DG01->GetItem()->MonsterList.front();
    if (kind.type == DG03) return Chart::DG03->GetItem(level)->MonsterList.front();
    return Chart::DG02->GetItem(kind.stage)->MonsterList.front();
}

class DungeonTab : public layout::DungeonTab {
public:
    void Show(const DungeonKind& kind) {
        text = kind.Info().StageName;
        _keyImage->sprite = {std::to_string(kind.Info().NeedItem)};
        dungeonKeyCount->text = Extension::ToMoneyStringCount(kind.Keys());
        // Must come before the next two lines, which read the lock's state from its object. A
        // locked tab with 3 keys shows the number, but neither key picture nor alarm.
        _lock->SetContent(kind.lock);
        _keyImage->SetActive(!_lock->object.IsActiveSelf());
        _alarmPoint->OnOffPointImage(kind.Keys() > 0 && !_lock->object.IsActiveSelf());
        menuIndicator->SetQuestType(kind.quest);
    }
};
COMPONENT(DungeonTab);

// The eight dungeons: what each asks and pays, and the ways in. It keeps its tab.
class UI_DungeonPopup : public layout::UI_DungeonPopup {
public:
    void OnTab() {
        // The toggle's index is used as the enum value, so the tabs must stand in the order of
        // EnumDungeonType. SetDungeonUI relies on the same order.
        nowDGType = EnumDungeonType(menuToggle->GetNowToggleIndex());
        SetNowDGLevel();
    }

    // The limits are not tested here: ShowPlace hides each level button when there is nowhere
    // further to go.
    void OnClickPrevLevelButton() { ShowLevel(nowLevel - 1); }
    void OnClickNextLevelButton() { ShowLevel(nowLevel + 1); }

    Routine OnStartDungeon() {
        if (Kind().Keys() < 1) co_return;
        // Only DG03 has line-ups. If partners could still be placed for this level's country, the
        // player must confirm; a refusal leaves the window open and starts nothing.
        if (nowDGType == DG03 && UserPartner->IsPossibleDungeonPartnerBatch(CountryOfDG03(nowLevel))) {
            if (!co_await UI->Confirm("배치 가능한 장수가 있습니다. 그래도 입장하겠습니까?", "안내")) co_return;
        }
        StageManager::instance->WaitChangeDG(Kind().stage, nowLevel);
        Dismiss();
    }

    void ShowSweepPanel() {
        if (Kind().Keys() < 1) Announce("던전 열쇠가 부족합니다.");
        else if (!RefuseWithoutRecord()) UI->ShowPopupNewUI<UI_DungeonSweepPopup>()->SetSweepPanel(Kind());
    }

    void OnAdsSweepButton() {
        // No key is asked for. The ad sweep is tested first, so with none left the press does
        // nothing and no notice about the record appears.
        if (!Kind().IsAdSweepLeft() || RefuseWithoutRecord()) return;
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
    bool HasLevels() const { return Kind().scoring == DungeonKind::Levels; }

    // Returns true, after a notice, when there is no record yet; the caller must then stop.
    bool RefuseWithoutRecord() const {
        if (Kind().Best() <= 0) Announce("최초 던전 클리어 이후 소탕 가능합니다.");
        return Kind().Best() <= 0;
    }

    void Init() override {
        UI->OnStackChange += {this, &UI_DungeonPopup::RefreshUI};  // line-ups change in the windows above it
        UserData->HandleGoodChange += {this, [this](int, float) { RefreshUI(); }};
    }

    void Shown() override { SetNowDGLevel(); }
    void RefreshUI() override { SetDungeonUI(); }

    void SetNowDGLevel() {
        // Level dungeons open at their highest level. For the rest, DG01 and DG02 use 0 and the
        // later ones the best record, with one added for DG05: a best of 7 gives 7, or 8 in DG05.
        if (HasLevels()) ShowLevel(Kind().HighestLevel());
        else ShowLevel(nowDGType <= DG02 ? 0 : Truncate<int>(Kind().Best()) + (nowDGType == DG05));
    }

    void ShowLevel(int level) {
        nowLevel = level;
        SetDungeonUI();
    }

    void SetDungeonUI() {
        // The hooks set in Init can fire while the window is not active, and there is nothing to
        // draw then.
        if (!IsActive()) return;
        for (int index = 0; auto& tab : _tabs) tab->Show(DungeonKind::Of(EnumDungeonType(index++)));
        ShowPlace(Kind());
        // A best below 1 is raised to 1, so a dungeon without a record shows the reward for a
        // record of 1.
        SetDungeonRewardItem(Kind().ShownReward(std::max(Kind().Best(), 1.0)));
        SetPartnerBatchUI();
        SetDungeonButton(Kind());
        SetTutorialIndicator();
    }

    void SetTutorialIndicator() {
        using Define::QuestType;
        // While the line-up for Wee is empty, the guide points at the partner button instead of
        // the entrance. One of the two is set to None in either case, so they do not compete.
        bool lacksLineUp = nowDGType == DG03 && UserPartner->GetDungeonList(Define::PartnerCountryType::Wee)->empty();
        partnerSelectIndicator->SetQuestType(lacksLineUp ? QuestType::DG03Enter : QuestType::None);
        enterIndicator->SetQuestType(lacksLineUp ? QuestType::None : Kind().quest);
    }

    void ShowPlace(const DungeonKind& kind) {
        dungeonImage->sprite = {Text("Stage_{0}", ToText(nowDGType))};
        // The exchange stores the new foe and yields the old one, so the model is built again only
        // when the foe differs. Without this, each change of goods would rebuild it.
        if (int foe = FoeOf(kind, nowLevel); std::exchange(_shownFoe, foe) != foe) _foe->InitModel(foe);
        dungeonTitleText->text = kind.Title(nowLevel);
        dungeonDetailText->text = Define::DungeonDetailText[nowDGType];
        SetDungeonSubTitleText(kind);
        prevLevelButton->SetActive(HasLevels() && nowLevel > 1);
        nextLeveButton->SetActive(nowLevel < kind.HighestLevel());
        _stepRewardButton->SetActive(!Chart::DGStepReward->GetItemByDGType(nowDGType).empty());
        _stepRewardAlarm->OnOffPointImage(kind.HasStepReward());
        rankButton->SetActive(nowDGType == DG02);
        rewardButton->SetActive(nowDGType == DG02);
    }

    void SetDungeonSubTitleText(const DungeonKind& kind) {
        int64_t best = Truncate<int64_t>(kind.Best());
        string& text = dungeonSubTitleText->text;
        switch (kind.type) {
            case DG01: text = Text("최고 처치 몬스터 수 : {0}", best); break;
            case DG02: text = "최고 누적 데미지 : " + Extension::ToMoneyStringCount(kind.Best()); break;
            case DG05: text = Text("최고 처치 보스 수 : {0}", best); break;
            case DG06: text = Text("최대 처치 군주 수 : {0}", best); break;
            case DG07: text = Text("최대 처치 책사 수 : {0}", best); break;
            case DG08: text = Text("최고 처치 {0}마리", best); break;
            default: text = Text("최고 클리어 단계 : {0}", best);
        }
    }

    void SetDungeonRewardItem(const Map<int, float>& rewards) {
        constexpr size_t mostNamed = 3, mostDescribed = 2;  // more cards leave no room for it
        rewardItems.Fill(rewards, [](auto& card, auto& reward) { card.SetItem(reward.first, reward.second); });
        // The note appears for one to three rewards and names them all. One or two are also
        // described; three get a general line instead, and four or more get no note.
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

    void SetPartnerBatchUI() {
        partnerBatchButton->SetActive(nowDGType == DG03);
        partnerBatchText->SetActive(nowDGType == DG03);
        if (nowDGType != DG03) return;
        auto country = CountryOfDG03(nowLevel);
        bool canPlace = UserPartner->IsPossibleDungeonPartnerBatch(country);
        SetPartnerBatchText(country);
        partnerBatchAlarm->OnOffPointImage(canPlace);
    }

    // Partners without a table row are skipped. Each name brings its own leading space, so an
    // empty text means that nobody is listed.
    void SetPartnerBatchText(Define::PartnerCountryType country) {
        string names;
        for (int partnerID : *UserPartner->GetDungeonList(country))
            if (auto row = Chart::Partner->GetItem(partnerID))
                names += Text(" <#{0}>{1}</color>", Define::Util::RGBAtoHex(Define::GradeNameColorDict[row->Grade]),
                              row->PartnerName);
        partnerBatchText->text = "출전 장수 :" + (names.empty() ? " 없음" : names);
    }

    void SetDungeonButton(const DungeonKind& kind) {
        enterButton->text = Text("입장\n<sprite={0}> {1} / 1", kind.Info().NeedItem, kind.Keys());
        // Entry and sweep depend on the same key. The ad sweep has its own condition, and isOff
        // must be set for it before the text below reads it.
        enterButton->isOff = sweepButton->isOff = kind.Keys() < 1;
        enterAlarm->OnOffPointImage(kind.Keys() > 0);
        sotangAlarm->OnOffPointImage(kind.Keys() > 0);
        adSweepButton->isOff = !kind.IsAdSweepLeft();
        adSweepButton->text =
            Text("무료 소탕\n{0}{1}", RewardedAdManager::Sign(), adSweepButton->isOff ? "<#FF0000>0 / 1" : "1 / 1");
    }

    EnumDungeonType nowDGType = DG01;
    int nowLevel = 0;
    int _shownFoe = 0;
};
COMPONENT(UI_DungeonPopup);
