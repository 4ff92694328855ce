#include "scene/menu/InGameUI_Menu.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/widgets/Shortcut.h"

class UI_DoGamPopup;

// A way to the collection that asks neither its lock nor the stage. The battle screen keeps it hidden.
class InGameUI_Menu : public layout::InGameUI_Menu {
public:
    void OpenDoGamPopup() { UI->ShowPopupUI<UI_DoGamPopup>(); }
};
COMPONENT(InGameUI_Menu);
