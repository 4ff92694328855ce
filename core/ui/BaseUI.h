#pragma once
#include "core/ui/UIManager.h"

struct Reply;

// A panel of the login scene. It prepares itself out of sight, behind the loading icon.
class BaseUI : public Component {
public:
    using EndsWhenHidden = void;
    ENUM(UIColor, BaseColor, NonActiveColor, SelectButtonColor, NonSelectedButtonColor);

    void OpenUI();
    void ShowUI();
    void CloseUI() { object.Destroy(); }
    void ShowAlertUI(string_view text);
    // When the preparation has failed: says why, and prepares again once the player has confirmed.
    void RetryAfter(string_view warning);
    static bool IsBackendError(const Reply& reply);  // and logs it
    static Color GetUIColor(UIColor uiColor);

private:
    virtual void InitUI() = 0;  // calls ShowUI when it is ready
    void Disabled() override { _loading.reset(); }
    std::optional<LoadingIcon> _loading;
};
