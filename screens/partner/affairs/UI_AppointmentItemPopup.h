#pragma once
#include "screens/partner/affairs/UI_AppointmentItemPopup.layout.h"

// The officers who could take a post.
class UI_AppointmentItemPopup : public layout::UI_AppointmentItemPopup {
public:
    void LoadLargeData(int post, Action<int> onChosen);
    void SetAppointItem(int partnerID);

private:
    Action<int> _onChosen;
};
