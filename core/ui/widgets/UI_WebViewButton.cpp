#include "core/ui/widgets/UI_WebViewButton.h"

COMPONENT(UI_WebViewButton);
