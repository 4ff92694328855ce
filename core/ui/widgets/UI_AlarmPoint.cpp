#include "core/ui/widgets/UI_AlarmPoint.h"

COMPONENT(UI_AlarmPoint);
