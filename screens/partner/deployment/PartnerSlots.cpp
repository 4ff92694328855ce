/*
 * Draws the row of slots from the deployment record and turns touches into changes of it. SetMode
 * chooses the officer who waits for a slot, Place puts him there, and RefreshSlots redraws every
 * slot from the record. Place and Remove then raise OnChangedPartnerSlot, while AutoBatch and
 * SetEmpty do not, so their callers must refresh whatever else depends on the troop.
 */
#include "screens/partner/deployment/PartnerSlots.h"

#include "records/partner/UserPartner.h"
#include "screens/partner/deployment/Deployment.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"

COMPONENT(PartnerSlot);
COMPONENT(PartnerSlots);

void PartnerSlot::SetPartnerNum(int partnerID) {
    SetPartner(partnerID);
    SetMark("");
    auto row = Chart::Partner->GetItem(partnerID);
    _minusButton->SetActive(row);
    if (row) _partnerCountText->text = Text("+{0}", row->PartnerCost);
}

// Runs after SetPartnerNum, so that the office's name is the last text written to the name field.
void PartnerSlot::SetLock(string_view neededOffice) {
    bool isLocked = !neededOffice.empty();
    _plusImage->sprite = {isLocked ? "sign-lock" : "sign-plus"};
    if (!isLocked) return;
    _partnerNameText->text = neededOffice;
    _partnerNameText->SetActive(true);
}

bool PartnerSlots::SetMode(int partnerID) {
    // Choosing the same officer again ends the selection and sets the ID back to 0.
    _isSetMode = partnerID != _nowSelectPartnerID;
    _nowSelectPartnerID = _isSetMode ? partnerID : 0;
    RefreshSlots();
    return _isSetMode;
}

void PartnerSlots::RefreshSlots() {
    bool isDeployed = UserPartner->IsBatchItem(_nowSelectPartnerID);
    bool isPlaceFree = UserPartner->IsPartnerBatchOK(), hasRoom = isDeployed || isPlaceFree;
    bool leads = _isSetMode && _nowSelectPartnerID && !isDeployed && hasRoom;  // to the first empty one
    int places = Deployment::Limit();
    partnerSlotList.FillSome(Deployment::SlotCount(), [&](PartnerSlot& slot, int index) {
        int holder = Deployment::PartnerIn(index + 1);
        slot.SetPartnerNum(holder);
        // A slot is offered if the selected officer could go there: with room any slot but his
        // own, without room only an occupied one, whose holder he would replace.
        slot.SetFocus(_nowSelectPartnerID && (hasRoom || holder) && holder != _nowSelectPartnerID);
        // The count rises only for locked slots. With a limit of 3 and three deployed, the first
        // empty slot names the office for 4, the next the one for 5.
        slot.SetLock(holder || isPlaceFree ? "" : Deployment::OfficeFor(++places));
        // The exchange clears leads at the first empty slot, so at most one pointer shows.
        slot._pointer->SetActive(!holder && std::exchange(leads, false));
        slot._minusButton->click = {this, [this, index] { Remove(index + 1); }};
    });
}

void PartnerSlots::Place(int slot) {
    if (!UserPartner->IsHaveItem(_nowSelectPartnerID) || Deployment::PartnerIn(slot) == _nowSelectPartnerID) return;
    if (!Deployment::Place(_nowSelectPartnerID, slot)) return LogDebug("슬롯 초과");
    RefreshSlots();
    OnChangedPartnerSlot();
}

void PartnerSlots::Remove(int slot) {
    Deployment::Remove(slot);
    RefreshSlots();
    OnChangedPartnerSlot();
}

void PartnerSlots::AutoBatch(Action<> completion) {
    Deployment::AutoBatch(Deployment::Legends::Apart);
    RefreshSlots();
    completion();
}

void PartnerSlots::SetEmpty() {
    Deployment::RemoveAll();
    SlotClear();
}

void PartnerSlots::SlotClear() {
    for (auto* slot : partnerSlotList.InUse()) slot->SetPartnerNum(0);
}

string PartnerSlots::CountText() {
    return Text("{0} / {1}", UserPartner->GetNowTotalBatchCount(), Deployment::Limit());
}
