#pragma once
#include "core/defs/Define.h"
#include "screens/partner/affairs/UI_AppointmentPopup.layout.h"

// Domestic affairs: posts and training schools earn points in their time, and points draw a reward.
class UI_AppointmentPopup : public layout::UI_AppointmentPopup {
public:
    void RefreshUI() override;
    void OnMenu();
    void OnGetAppointReward();
    void OpenDetailBoard();

private:
    void Init() override;
};
