/*
 * Keeps the tab captions and the single focus image in line with the toggle button's on and off
 * events.
 */
#include "screens/dormant/PartnerDetailMenu.h"

#include "core/dormant/ToggleSelect.h"
#include "core/ui/widgets/ToggleButton.h"

COMPONENT(PartnerDetailMenu);

void PartnerDetailMenu::Created() {
    _toggleButton->ToggleOnAction += {this, &PartnerDetailMenu::SelectMenu};
    _toggleButton->ToggleOffAction += {this, &PartnerDetailMenu::DeSelectMenu};
}

void PartnerDetailMenu::SelectMenu(int index, Button& button) {
    // Tabs are matched by child order: with index 1 of three, only the second caption lights up.
    for (int each = 0; Object * tab : _toggleButton->object.Children())
        tab->GetBelow<ToggleSelectText>()->Toggle(each++ == index);
    _focusImage->object.SetParent(&button.object);
    _focusImage->object.position.x = 0;
}

void PartnerDetailMenu::DeSelectMenu(int, Button& button) { button.object.GetBelow<ToggleSelectText>()->Toggle(false); }
