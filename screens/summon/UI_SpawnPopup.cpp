#include "screens/summon/UI_SpawnPopup.h"

#include "core/defs/Constants.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/ContentLock.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/profile/UserData.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/events/parts/EventPanel.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/quests/guide/Waiting.h"
#include "screens/shared/GoodChip.h"
#include "screens/summon/SpawnButton.h"
#include "screens/summon/SpawnCards.h"
#include "screens/summon/SpawnOdds.h"
#include "screens/summon/UI_SpawnResultPopup.h"
#include "server/data/Item.h"

COMPONENT(UI_SpawnPopup);

using namespace GachaManager;

namespace {

constexpr struct {
    string_view title, picture;
} tabs[] = {
    {"무기 소환", "35"},         {"목걸이 소환", "235"},        {"반지 소환", "435"},
    {"스킬 소환", "Shop_Skill"}, {"장수 소환", "Shop_Officer"}, {"팔찌 소환", "635"},
};

}

void UI_SpawnPopup::Clear() {
    EventPanel::RefreshShown();
    Waiting::MarkSeen("UI_SpawnPopup");
}

void UI_SpawnPopup::Init() {
    _toggleButton->ToggleOnAction += {this, [this](int tab, Button&) { SetUI(SpawnMenu(tab)); }};
    _toggleButton->change += {this, [] { SoundManager::instance->PlaySound("UI_MenuChange"); }};
    for (auto* change : {&UserData->HandleJustJewelChange, &UserData->HandleChangeFreeSpawnItem})
        *change += {this, &UI_SpawnPopup::SetPrices};
    Tween::Move(_spawnItemImage->object, {0, 34, 0}, 1.4f,
                {.ease = Ease::InOutQuad, .backAndForth = true, .realTime = true});
}

void UI_SpawnPopup::SetOpenMenuNum(SpawnMenu menu) {
    auto* lock = _toggleButton->object.Children().at(size_t(menu))->GetBelow<UI_ContentLockButton>();
    if (!lock || !lock->RefuseIfLocked()) _toggleButton->HandleToggle(int(_spawnMenu = menu));
}

void UI_SpawnPopup::SetUI(SpawnMenu menu) {
    _spawnMenu = menu;
    _spawnMenuName->text = tabs[int(menu)].title;
    _spawnItemImage->sprite = {string(tabs[int(menu)].picture)};
    _spawnItemImage->object.rotation = menu == SpawnMenu::Weapon ? -45 : 0;
    _30ticket->SetGood(GetTicket(menu, 30));
    _100ticket->SetGood(GetTicket(menu, 100));

    Progress progress = GetProgress(menu);
    _bonusPanel->SetActive(progress.bonus);
    if (progress.bonus) SetBonusPanel(progress);
    SetFeatured(progress.level);
    SetPrices();
}

// The best that can be drawn now: whole grades, from the top, until they fill the page.
void UI_SpawnPopup::SetFeatured(int level) {
    vector<SpawnResult::Card> cards;
    for (auto [percent, id] : GetRandomData(_spawnMenu, level).GetOdds())
        cards.push_back({.itemID = id, .grade = Chart::Item->GetItem(id)->Grade});
    std::ranges::sort(cards, std::greater(),
                      [](auto& card) { return std::pair(Define::GradeByInt[card.grade], card.itemID); });
    bool isEquipment = IsEquipment(_spawnMenu);
    size_t shown = std::min<size_t>(isEquipment ? 5 : 10, cards.size());
    while (shown < cards.size() && cards[shown].grade == cards[shown - 1].grade) ++shown;
    cards.resize(shown);
    _featured->Show(_spawnMenu, cards, {970, isEquipment ? 256.f : 536.f});
    _featuredText->text = Text("최고 {0} 등급까지 등장!", Define::GradeNameDict[cards.at(0).grade]);
}

void UI_SpawnPopup::SetBonusPanel(const Progress& progress) {
    _spawnLevelText->text = SpawnLevelText(progress.level);
    _spawnBonusLevelText->text = Text("LV.{0}", progress.level + 1);
    _spawnSlider->text = Text("{0} / {1}", progress.count, progress.need);
    _spawnSlider->value = float(progress.count) / float(std::max<int64_t>(progress.need, 1));

    _rewardItem->SetItem(progress.bonus->RewardID, double(progress.bonus->RewardCount));
    _rewardLevelText->text = SpawnLevelText(progress.bonus->RandomLevel) + " 소환 보너스";
    _rewardHintText->text = progress.isBonusDue ? "보너스를 받을 수 있습니다." : "소환 레벨이 오르면 받을 수 있습니다.";
    _rewardItemGetButton->SetActive(progress.isBonusDue);
}

void UI_SpawnPopup::SetPrices() {
    if (!IsActive()) return;
    _spawnAdsButton->SetAds(_spawnMenu);
    _spawn01Button->SetPrice(_spawnMenu, 10);
    _spawn11Button->SetPrice(_spawnMenu, 30);
    _spawn110Button->SetPrice(_spawnMenu, 100);
    PointAtCheapest();
}

// The hand spends tickets first, then an ad, then diamonds.
void UI_SpawnPopup::PointAtCheapest() {
    SpawnButton* cheapest = CheckPossibleTicket(_spawnMenu, 100)  ? _spawn110Button
                            : CheckPossibleTicket(_spawnMenu, 30) ? _spawn11Button
                            : GetAdsLeft(_spawnMenu) > 0          ? _spawnAdsButton
                            : CanPay(_spawnMenu, 30)              ? _spawn11Button
                                                                  : _spawn01Button;
    for (SpawnButton* button : {&*_spawnAdsButton, &*_spawn01Button, &*_spawn11Button, &*_spawn110Button})
        button->object.GetBelow<UI_TutorialIndicator>()->SetActive(button == cheapest);
}

void UI_SpawnPopup::Summon(SpawnNum spawnNum, SpawnMenu menu) {
    constexpr int counts[] = {10, 30, 100};
    auto result = spawnNum == SpawnAds ? SpawnAdsReward(menu) : Spawn(menu, counts[int(spawnNum)]);
    if (result) Reveal(*result);
}

void UI_SpawnPopup::HandleAdsCount() {
    if (GetAdsLeft(_spawnMenu) < 1) return Announce("더 이상 소환을 할 수 없습니다.", AnnounceType::Warning);
    RewardedAdManager::instance->ShowAds(RewardTypeString::AdsTobalContentString,
                                         {this, [this, menu = _spawnMenu] { Summon(SpawnAds, menu); }});
}

void UI_SpawnPopup::Reveal(const SpawnResult& result) {
    auto popup = UI->ShowPopupUI<UI_SpawnResultPopup>();
    popup->OnCloseAction = {this, &UI_SpawnPopup::RefreshUI};
    popup->Show(result, tabs[int(result.menu)].title);
}

void UI_SpawnPopup::GetRewardItem() {
    ClaimBonus(_spawnMenu);
    RefreshUI();
}

void UI_SpawnPopup::OpenSpawnPerPopup() {
    if (!IsEquipment(_spawnMenu)) {
        auto popup = UI->ShowPopupNewUI<UI_SkillPartnerSpawnPerPopup>();
        return _spawnMenu == SpawnMenu::Skill ? popup->SetSpawnSkillPer() : popup->SetSpawnPartnerPer();
    }
    auto popup = UI->ShowPopupNewUI<UI_EquipSpawnPerPopup>();
    popup->menu = _spawnMenu;
    popup->SetEquipLevel(GetProgress(_spawnMenu).level);
}
