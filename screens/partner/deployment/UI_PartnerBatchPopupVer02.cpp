#include "screens/partner/deployment/UI_PartnerBatchPopupVer02.h"

#include "core/ui/widgets/ToggleButton.h"
#include "engine/ui/scroller.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/deployment/Deployment.h"
#include "screens/partner/deployment/PartnerSlot.h"
#include "screens/partner/deployment/TroopBanner.h"
#include "screens/partner/deployment/TroopPages.h"

COMPONENT(UI_PartnerBatchPopupVer02);

using namespace PartnerScreens;

void UI_PartnerBatchPopupVer02::Init() {
    toggleButton->HandleToggle(0);
    menuToggleButton->HandleToggle(0);
    RefreshOn(*this, {&UserPartner->OnPartnerBatchChange, &UserPartner->OnPartnerCountChange,
                      &UserPartner->OnChangeCountryEnchantLevel});
}

void UI_PartnerBatchPopupVer02::OnMenu() {
    Sound("UI_MenuChange");
    RefreshUI();
}

void UI_PartnerBatchPopupVer02::LoadLargeData() {
    scroller->Show(_cards, 0, [this](UI_PartnerItem& card, int index) {
        card.SetPartner(_partnerDatas[index]);
        card.SetFocus(card.GetID() == nowSelectPartnerNum);
    });
    RefreshUI();
}

void UI_PartnerBatchPopupVer02::RefreshUI() {
    bool isEnchant = menuToggleButton->GetNowToggleIndex() == 1;
    _batchPanel->SetActive(!isEnchant);
    _enchantPanel->SetActive(isEnchant);
    batchCountText->text = Text("{0} / {1}", UserPartner->GetNowTotalBatchCount(), Deployment::Limit());
    if (isEnchant) {
        for (auto& banner : _countryEnchantButtons) banner->RefreshUI();
        return;
    }

    bool hasRoom = UserPartner->IsPartnerBatchOK() || UserPartner->IsBatchItem(nowSelectPartnerNum);
    partnerSlots.FillSome(Deployment::SlotCount(), [&](PartnerSlot& slot, int index) {
        slot.SetSlotNum(index + 1);
        bool isOpen = hasRoom || slot.GetID();
        slot.SetFocus(nowSelectPartnerNum && isOpen && slot.GetID() != nowSelectPartnerNum);
        slot._plusImage->sprite = {isOpen ? "sign-plus" : "sign-lock"};
    });
    _partnerDatas = UserPartner->GetNowHavePartner(Define::PartnerRandomCountryType(toggleButton->GetNowToggleIndex()));
    scroller->Refresh(_partnerDatas.size());
    _emptyText->SetActive(_partnerDatas.empty());
    _troopPages->RefreshUI();
}

void UI_PartnerBatchPopupVer02::SetNowSelectPartner(int partnerID) {
    nowSelectPartnerNum = UserPartner->IsHaveItem(partnerID) ? partnerID : 0;
    if (isInit) RefreshUI();
}

void UI_PartnerBatchPopupVer02::SelectPartner(int partnerID) {
    SetNowSelectPartner(partnerID == nowSelectPartnerNum ? 0 : partnerID);
}

void UI_PartnerBatchPopupVer02::OnSlot(int slot) {
    if (!nowSelectPartnerNum) Announce("배치할 장수를 먼저 선택해 주세요.");
    else if (!Deployment::Place(nowSelectPartnerNum, slot)) Announce("지금 관직으로는 더 배치할 수 없습니다.");
}

void UI_PartnerBatchPopupVer02::AutoBatch() { Deployment::AutoBatch(Deployment::Legends::Apart); }
void UI_PartnerBatchPopupVer02::SetAllCancleButton() { Deployment::RemoveAll(); }
