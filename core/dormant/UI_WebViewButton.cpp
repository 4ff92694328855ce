#include "core/dormant/UI_WebViewButton.h"

COMPONENT(UI_WebViewButton);
