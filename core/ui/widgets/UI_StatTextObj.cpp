#include "core/ui/widgets/UI_StatTextObj.h"

COMPONENT(UI_StatTextObj);
