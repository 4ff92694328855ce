#pragma once
#include "screens/partner/PartnerStand.layout.h"

// An officer in person, in a niche, with a star for each awakening.
class PartnerStand : public layout::PartnerStand {
public:
    void SetPartner(int partnerID);
    void Celebrate();

private:
    Routine Cheer();

    int _partnerID = 0;
    Routine _cheering;
};
