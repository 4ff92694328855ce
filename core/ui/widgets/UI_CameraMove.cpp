#include "core/Above.h"

// Takes the camera away from the fight while its panel is shown.
class UI_CameraMove : public Component {
    void Enabled() override { Above::SetCameraPositionByMode(true); }
    void Disabled() override { Above::SetCameraPositionByMode(false); }
};
COMPONENT(UI_CameraMove);
