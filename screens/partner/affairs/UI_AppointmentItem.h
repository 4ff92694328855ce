#pragma once
#include "screens/partner/affairs/UI_AppointmentItem.layout.h"

// A post: an officer is chosen and appointed, and after its time it pays.
class UI_AppointmentItem : public layout::UI_AppointmentItem {
public:
    enum class BatchState { NotBatch, PartnerOnlyBatching, BatchStart, Complete };

    Event<> Completed;

    void SetUI(int post);  // forgets who was chosen but not appointed
    void SetInform();
    void OnSelectPartner();
    void OnBatch();
    void OnComplete();
    Routine OnCancle();

private:
    BatchState State() const;
    void SetStateUI();
    void SetBatchingPartner(int partnerID);
    void SaveAndShow();

    int _itemID = 0, _chosenID = 0;
};
