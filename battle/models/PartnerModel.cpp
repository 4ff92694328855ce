#include "battle/models/PartnerModel.h"

COMPONENT(PartnerModel);

void PartnerModel::Enabled() {
    Model::Enabled();
    order = sideOrder;
}
