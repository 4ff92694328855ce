#include "core/ui/UI_Base.h"

COMPONENT(UI_Base);

void UI_Base::Started() {
    isInit = true;
    Init();
}
