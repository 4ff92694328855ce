#pragma once
#include "core/ui/UI_Popup.layout.h"

// A window on the popup stack.
class UI_Popup : public layout::UI_Popup {
public:
    bool isCreate = false;  // made for this showing; else it belongs to the scene and is only hidden
    bool isOpenSound = true, isCloseSound = true;
    bool isOpenAnim = true;       // it springs open
    bool showsMoney = false;      // gold and diamonds stay bright above it
    bool staysUntilRead = false;  // CloseAllPopupUI leaves it open

    virtual void ClosePopupUI();  // only the top one closes
    virtual void OnBackKey() { ClosePopupUI(); }

protected:
    void Dismiss();  // closes it, whatever has been opened above it
    void Bind(Binder& bind) override;

private:
    friend class UIManager;
    virtual void Shown() {}  // each time it becomes visible
    virtual void Clear() {}  // when it has left the stack, before it disappears
    virtual void CloseAnim();
    virtual void OpenAnum() {}                           // a motion of its own, as it appears
    virtual bool AwaitsAnswer() const { return false; }  // then the loading icon does not cover it
    void Enabled() final;
    void Filled() override { RefreshUI(); }
};
