#include "screens/dormant/UI_HelpPartnerPanel.layout.h"

// The same button under the sign of the officer whom the gift brings. A scene that has both counts twice.
class UI_HelpPartnerPanel : public layout::UI_HelpPartnerPanel {};
COMPONENT(UI_HelpPartnerPanel);
