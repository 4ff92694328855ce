#include "screens/partner/affairs/UI_AppointmentItem.h"

#include "core/ui/UIManager.h"
#include "engine/motion/figure/figure.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/affairs/AffairTimer.h"
#include "screens/partner/affairs/Affairs.h"
#include "screens/partner/affairs/UI_AppointmentItemPopup.h"
#include "screens/quests/guide/Gleam.h"
#include "server/BackendManager.h"
#include "tables/growth/Rank.h"
#include "tables/partners/Appointment.h"

COMPONENT(UI_AppointmentItem);

using namespace PartnerScreens;

void UI_AppointmentItem::SetUI(int post) {
    _itemID = post;
    SetBatchingPartner(0);
}

void UI_AppointmentItem::SetBatchingPartner(int partnerID) {
    _chosenID = partnerID;
    SetInform();
}

UI_AppointmentItem::BatchState UI_AppointmentItem::State() const {
    using enum BatchState;
    if (!UserPartner->IsBatchAppointment(_itemID)) return _chosenID ? PartnerOnlyBatching : NotBatch;
    return UserPartner->IsCompleteAppointment(_itemID) ? Complete : BatchStart;
}

void UI_AppointmentItem::SetStateUI() {
    BatchState state = State();
    _backgroundButton->SetActive(state == BatchState::NotBatch);
    _batchButton->SetActive(state == BatchState::PartnerOnlyBatching);
    _remainTimeSlider->SetActive(state == BatchState::BatchStart);
    _compButton->SetActive(state == BatchState::Complete);
    _cancleButton->SetActive(state >= BatchState::BatchStart);
}

void UI_AppointmentItem::SetInform() {
    auto row = Chart::Appointment->GetItem(_itemID);
    bool isBusy = UserPartner->IsBatchAppointment(_itemID);
    auto partner = Chart::Partner->GetItem(isBusy ? UserPartner->GetBatchAppointNum(_itemID) : _chosenID);

    object.box.frame = {isBusy ? "DailyRewardFrameSelected" : "DailyRewardFrame"};
    _rankName->text = _lockedNameText->text = row->Name;
    _pointText->text = Text("<sprite=5030> 완료 시 내정 포인트 +{0}", row->GetPoint);
    _durationText->text = AffairTimer::DurationText(row->CompTime);
    _nameText->text = partner ? partner->PartnerName : Text("전설 장수 각성 {0}단계\n이상 임명 가능", row->NeedRannge);
    _figure->SetActive(partner);
    _vacantImage->SetActive(!partner);
    if (partner) _figure->SetLook(Text("{0}/{0}", partner->PartnerID));

    SetStateUI();
    _remainTimeSlider->Start(UserPartner->GetCompleteAppointmentTime(_itemID), row->CompTime);

    bool isLocked = Affairs::IsPostLocked(_itemID);
    _openPanel->SetActive(!isLocked);
    _lockPanel->SetActive(isLocked);
    _gleam->Show(Affairs::HasPostWork(_itemID));
    if (auto rank = Chart::Rank->GetItem(row->NeedRank)) _needRankText->text = rank->RankName + " 달성 시\n배정 가능";
}

void UI_AppointmentItem::OnSelectPartner() {
    if (Affairs::IsPostLocked(_itemID)) return;
    if (UserPartner->IsBatchAppointment(_itemID)) return Announce("이미 내정 진행중입니다.");
    if (!UserPartner->IsHaveAppointPartnerItem(_itemID)) return Announce("임명할 수 있는 장수가 없습니다.");
    UI->ShowPopupNewUI<UI_AppointmentItemPopup>()->LoadLargeData(_itemID,
                                                                 {this, &UI_AppointmentItem::SetBatchingPartner});
}

void UI_AppointmentItem::OnBatch() {
    if (UserPartner->IsBatchAppointment(_itemID)) return Announce("이미 내정 진행중입니다.");
    if (!UserPartner->IsPossibleBatch(_chosenID)) return Announce("이미 임명된 장수입니다.");
    UserPartner->StartBatchAppointment(_itemID, _chosenID);
    SaveAndShow();
}

void UI_AppointmentItem::OnComplete() {
    if (!UserPartner->CompleteAppointment(_itemID)) return SetInform();
    SaveAndShow();
    Completed();
}

Routine UI_AppointmentItem::OnCancle() {
    if (!co_await UI->Confirm("정말 임명을 취소합니까?\n<#ff0000>(임명 취소 시 포인트를 획득할 수 없습니다)</color>"))
        co_return;
    UserPartner->CancleBatchAppointment(_itemID);
    SaveAndShow();
}

void UI_AppointmentItem::SaveAndShow() {
    Backend->UpdateAllGameData();
    SetBatchingPartner(0);
}
