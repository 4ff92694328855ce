#include "scene/hud/InGameUI_BottomUIBase.h"

COMPONENT(InGameUI_BottomUIBase);
