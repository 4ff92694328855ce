#include "core/dormant/ExitButton.h"

#include "core/ui/BaseUI.h"

COMPONENT(ExitButton);

void ExitButton::Created() {
    Ref<Button> button = object.GetBelow<Button>();
    button->click += {this, [this, button] {
        if (exitType == ExitType::ActiveFalse) button->object.Parent()->Parent()->SetActive(false);
        else if (auto* panel = object.GetAbove<BaseUI>()) panel->CloseUI();
    }};
}
