#pragma once
#include "battle/models/Model.h"

using PartnerModelChangeType = ModelChangeType;

// An officer. The fight never flashes him.
class PartnerModel : public Model {
public:
    PartnerModel() { _hitSeconds = 0.3f; }
    void InitModel(int partnerID) { SetLook(Text("{0}/{0}", partnerID)); }
    void ChangeHitedColor() override;  // a second hit does not lengthen it

private:
    void Enabled() override;
};
