#include "core/ui/UIPopupManager.h"

COMPONENT(UIPopupManager);

UI_Popup* UIPopupManager::GetPopup(const ComponentType& type) {
    std::erase_if(PopupList, [](auto& popup) { return !popup; });  // gone with their scene
    for (auto& popup : PopupList)
        if (type.is(*popup)) return popup;
    return nullptr;
}
