#pragma once
#include "core/defs/Define.h"
#include "screens/partner/affairs/UI_AppointmentPopup.layout.h"

// The posts.
class UI_AppointmentPanel : public layout::UI_AppointmentPanel {
public:
    Event<> Completed;
    void RefreshAppointUI();
};

// A school for each country.
class UI_TrainingSchoolPanel : public layout::UI_TrainingSchoolPanel {
public:
    Event<> Completed;
    void RefreshAppointUI();
};

// Domestic affairs: posts and training schools earn points in their time, and points draw a reward.
class UI_AppointmentPopup : public layout::UI_AppointmentPopup {
public:
    ENUM(EAppointMenuType, Appointment, TrainingSchool);

    void RefreshUI() override;
    void OnMenu();
    void OnGetAppointReward();
    void OpenDetailBoard();

private:
    void SetAppointmentSlider();

    EAppointMenuType _menuType = EAppointMenuType::Appointment;
};
