#include "core/ui/UI_Popup.h"

#include "core/res/SoundManager.h"
#include "core/ui/UIManager.h"

COMPONENT(UI_Popup);

void UI_Popup::Bind(Binder& bind) {
    layout::UI_Popup::Bind(bind);
    bind("isOpenSound", isOpenSound);
    bind("isCloseSound", isCloseSound);
    bind("isOpenAnim", isOpenAnim);
    bind("showsMoney", showsMoney);
    bind("staysUntilRead", staysUntilRead);
    if (closeButton && closeButton->object.box.IsFree())  // on its corner, above the contents
        closeButton->object.SetSiblingIndex(std::numeric_limits<int>::max());
}

void UI_Popup::Enabled() {
    if (isOpenSound) SoundManager::instance->PlaySound("UI_PopupOpen");
    if (isOpenAnim) {
        object.scale = {0.94f, 0.94f, 1};
        Tween::Scale(object, 1, 0.16f, {.ease = Ease::OutBack, .realTime = true});
    }
    OpenAnum();
    if (isInit) RefreshUI();
    Shown();
}

void UI_Popup::ClosePopupUI() { UI->ClosePopupUI(*this); }
void UI_Popup::Dismiss() { UI->Remove(*this); }

void UI_Popup::CloseAnim() {
    SetActive(false);
    if (isCreate) object.Destroy();
}
