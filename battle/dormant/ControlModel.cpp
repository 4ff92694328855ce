#include "battle/dormant/ControlModel.h"

COMPONENT(ControlModel);
COMPONENT(ControlSpriteModel);

void ControlModel::ChangeHitedColor() {
    Tint(_hitedColor);
    if (nowModelChangeType == ControlModelChangeType::Normal && IsActive()) CoBackToNormalColor();
}

Routine ControlModel::CoBackToNormalColor() {
    co_await Seconds(0.3f);
    nowModelChangeType = ControlModelChangeType::Normal;
    Tint(_normalColor);
}
