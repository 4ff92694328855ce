#pragma once
#include "screens/dormant/PartnerDetailMenu.layout.h"

// The tabs of an officer's details, with a line below the chosen one. Its host listens to _toggleButton.
class PartnerDetailMenu : public layout::PartnerDetailMenu {
public:
    void SelectMenu(int index, Button& button);
    void DeSelectMenu(int index, Button& button);

private:
    void Created() override;
};
