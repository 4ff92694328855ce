#pragma once
#include "core/ui/UI_Popup.h"

// The popups that belong to the scene, once they have been shown or made ahead.
class UIPopupManager : public Singleton<UIPopupManager> {
public:
    vector<Ref<UI_Popup>> PopupList;

    template <class T> Ref<T> GetPopup() { return Ref<T>::Of(GetPopup(TypeOf<T>())); }
    UI_Popup* GetPopup(const ComponentType& type);
};
