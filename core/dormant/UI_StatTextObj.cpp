#include "core/dormant/UI_StatTextObj.h"

COMPONENT(UI_StatTextObj);
