#include "battle/models/PartnerModel.h"

COMPONENT(PartnerModel);

void PartnerModel::ChangeHitedColor() {
    ChangeHitColor();
    if (IsActive()) CoBackToNormalColor();
}

void PartnerModel::Enabled() {
    Model::Enabled();
    order = sideOrder;
}
