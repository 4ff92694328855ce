#include "screens/partner/affairs/UI_AppointmentPopup.h"

#include "core/ui/widgets/ToggleButton.h"
#include "records/Goods.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/affairs/Affairs.h"
#include "screens/partner/affairs/UI_AppointmentItem.h"
#include "screens/partner/affairs/UI_TrainingSchoolItem.h"
#include "services/Community.h"
#include "services/Settings.h"
#include "tables/partners/Appointment.h"

COMPONENT(UI_AppointmentPanel);
COMPONENT(UI_TrainingSchoolPanel);
COMPONENT(UI_AppointmentPopup);

using namespace PartnerScreens;

using Affairs::pointsPerDraw;

void UI_AppointmentPanel::RefreshAppointUI() {
    _appointItems.Fill(Chart::Appointment->List(), [](auto& post, auto& row) { post.SetUI(row.ItemID); });
}

void UI_TrainingSchoolPanel::RefreshAppointUI() {
    for (auto& school : _trainingItems) school->SetInform();
}

void UI_AppointmentPopup::OnMenu() {
    _menuType = _toggleButton->Value<EAppointMenuType>();
    RefreshUI();
}

void UI_AppointmentPopup::RefreshUI() {
    if (_menuType == EAppointMenuType::TrainingSchool) _trainingPanel->RefreshAppointUI();
    else _appointPanel->RefreshAppointUI();
    SetAppointmentSlider();
}

void UI_AppointmentPopup::SetAppointmentSlider() {
    auto points = Truncate<int64_t>(Goods::Owned(Goods::AdminPoint));
    _pointValue->text = Text("{0} / {1}", points, pointsPerDraw);
    _pointValue->value = float(points) / pointsPerDraw;
    _getRewardButton->isOff = !Affairs::CanDraw();
}

void UI_AppointmentPopup::OnGetAppointReward() {
    if (Affairs::Draw()) RefreshUI();
}

void UI_AppointmentPopup::OpenDetailBoard() { Community::OpenArticle(Settings::GetInt("appointmentArticle")); }
