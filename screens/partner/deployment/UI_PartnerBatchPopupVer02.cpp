#include "screens/partner/deployment/UI_PartnerBatchPopupVer02.h"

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
    toggleButton->HandleToggle(0);
    menuToggleButton->HandleToggle(0);
    RefreshOn(*this, {&partnerSlots->OnChangedPartnerSlot, &UserPartner->OnPartnerCountChange,
                      &UserPartner->OnChangeCountryEnchantLevel});
}

void UI_PartnerBatchPopupVer02::SetMenu() { RefreshUI(); }

void UI_PartnerBatchPopupVer02::LoadLargeData() {
    auto chosen = Define::PartnerRandomCountryType(toggleButton->GetNowToggleIndex());
    if (std::exchange(_nowMenuType, chosen) != chosen) ForceRefresh();
}

void UI_PartnerBatchPopupVer02::ForceRefresh() {
    constexpr int guidedPartner = 1011;
    _partnerDatas = UserPartner->GetNowHavePartner(_nowMenuType);
    _emptyText->SetActive(_partnerDatas.empty());
    scroller->Show(_cards, _partnerDatas.size(), [this](UI_PartnerItem& card, int index) {
        int partnerID = _partnerDatas[index];
        card.SetPartner(partnerID);
        card.SetFocus(partnerID == partnerSlots->Selected());
        card.object.GetBelow<UI_TutorialIndicator>()->SetActive(partnerID == guidedPartner &&
                                                                !UserPartner->IsBatchItem(partnerID));
    });
}

void UI_PartnerBatchPopupVer02::RefreshUI() {
    bool isEnchant = EBatchContentMenu(menuToggleButton->GetNowToggleIndex()) == EBatchContentMenu::Enchant;
    _batchPanel->SetActive(!isEnchant);
    _enchantPanel->SetActive(isEnchant);
    batchCountText->text = PartnerSlots::CountText();
    _batchEnchantCountryMenuAlarm->OnOffPointImage(
        Chart::ContentLock->GetIsConditionOK(ContentLockType::BatchEnchantMenu) &&
        Any(_countryEnchantButtons, [](auto& banner) { return UserPartner->IsLevelUpByCountry(banner->country); }));
    if (isEnchant) {
        for (auto& banner : _countryEnchantButtons) banner->RefreshUI();
        return;
    }
    partnerSlots->RefreshSlots();
    ForceRefresh();
    _troopPages->RefreshUI();
}

bool UI_PartnerBatchPopupVer02::SetPartner(int partnerID) {
    bool isSelected = partnerSlots->SetMode(partnerID);
    scroller->Refresh();
    return isSelected;
}

void UI_PartnerBatchPopupVer02::AutoBatch() { partnerSlots->AutoBatch({this, &UI_PartnerBatchPopupVer02::RefreshUI}); }

void UI_PartnerBatchPopupVer02::SetAllCancleButton() {
    partnerSlots->SetEmpty();
    RefreshUI();
}
