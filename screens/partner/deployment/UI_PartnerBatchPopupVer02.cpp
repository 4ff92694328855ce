/*
 * Joins the officer list, the slot bar, the effect pages and the country banners into one window
 * with a deployment page and an enhancement page. Tabs lead through FollowTabs to the two setters,
 * which do work only when their value has changed. RefreshUI is the common redraw: the events
 * bound in Init call it, and it updates the count and the alarm first, then only the page in view.
 */
#include "screens/partner/deployment/UI_PartnerBatchPopupVer02.h"

#include "core/ui/widgets/Swing.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "engine/ui/scroller.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/deployment/PartnerSlots.h"
#include "screens/partner/deployment/TroopBanner.h"
#include "screens/partner/deployment/TroopPages.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "server/data/ContentLock.h"

COMPONENT(UI_PartnerBatchPopupVer02);

using namespace PartnerScreens;

void UI_PartnerBatchPopupVer02::Init() {
    RefreshOn(*this, {&partnerSlots->OnChangedPartnerSlot, &UserPartner->OnPartnerCountChange,
                      &UserPartner->OnChangeCountryEnchantLevel});
}

Routine UI_PartnerBatchPopupVer02::OnTab() {
    // The tab's swing finishes first. Shown also calls FollowTabs, which catches up if this wait
    // was cut short.
    co_await RealSeconds(swingSeconds);
    FollowTabs();
}

void UI_PartnerBatchPopupVer02::FollowTabs() {
    SetNowMenyType(toggleButton->Value<int>());
    SetMenu(menuToggleButton->Value<EBatchContentMenu>());
}

void UI_PartnerBatchPopupVer02::SetMenu(EBatchContentMenu menu) {
    if (std::exchange(_nowBatchMenuContent, menu) != menu) RefreshUI();
}

void UI_PartnerBatchPopupVer02::LoadLargeData(Define::PartnerRandomCountryType tab) {
    if (std::exchange(_nowMenuType, tab) != tab) ForceRefresh();
}

void UI_PartnerBatchPopupVer02::ForceRefresh() {
    constexpr int guidedPartner = 1011;
    // The cards look up their partner by index in this member, so it must be replaced before the
    // scroller is shown the new size.
    _partnerDatas = UserPartner->GetNowHavePartner(_nowMenuType);
    _emptyText->SetActive(_partnerDatas.empty());
    scroller->Show(_cards, _partnerDatas.size(), [this](UI_PartnerItem& card, int index) {
        int partnerID = _partnerDatas[index];
        card.SetPartner(partnerID);
        card.SetHeading(Text("Lv.{0}", UserPartner->GetItem(partnerID)->PartnerLevel));
        card.SetFocus(partnerID == partnerSlots->Selected());
        // The tutorial points at this one partner, and only until he is deployed.
        card.object.GetBelow<UI_TutorialIndicator>()->SetActive(partnerID == guidedPartner &&
                                                                !UserPartner->IsBatchItem(partnerID));
    });
}

void UI_PartnerBatchPopupVer02::SetMainPanelUI(EBatchContentMenu menu) {
    _batchPanel->SetActive(menu == EBatchContentMenu::Batch);
    _enchantPanel->SetActive(menu == EBatchContentMenu::Enchant);
}

void UI_PartnerBatchPopupVer02::SetDetailBatchEnchant() {
    for (auto& banner : _countryEnchantButtons) banner->RefreshUI();
}

void UI_PartnerBatchPopupVer02::RefreshUI() {
    SetMainPanelUI(_nowBatchMenuContent);
    batchCountText->text = PartnerSlots::CountText();
    // The alarm needs both the menu's unlock condition and at least one country with a level-up to
    // offer.
    _batchEnchantCountryMenuAlarm->OnOffPointImage(
        Chart::ContentLock->GetIsConditionOK(ContentLockType::BatchEnchantMenu) &&
        Any(_countryEnchantButtons, [](auto& banner) { return UserPartner->IsLevelUpByCountry(banner->country); }));
    // The slots, list and pages are left stale here; SetMenu calls RefreshUI again on the way back
    // to the deployment page.
    if (_nowBatchMenuContent == EBatchContentMenu::Enchant) return SetDetailBatchEnchant();
    partnerSlots->RefreshSlots();
    ForceRefresh();
    _troopPages->RefreshUI();
}

bool UI_PartnerBatchPopupVer02::SetPartner(int partnerID) {
    bool isSelected = partnerSlots->SetMode(partnerID);
    // Only the selection mark has changed, so the cards are refreshed without loading the list
    // again.
    scroller->Refresh();
    return isSelected;
}

// The slot bar raises no event for automatic deployment, so RefreshUI is passed as its completion.
void UI_PartnerBatchPopupVer02::AutoBatch() { partnerSlots->AutoBatch({this, &UI_PartnerBatchPopupVer02::RefreshUI}); }

void UI_PartnerBatchPopupVer02::SetAllCancleButton() {
    partnerSlots->SetEmpty();
    // SetEmpty raises no event either, and the count, list and pages would keep showing the old
    // troop.
    RefreshUI();
}
