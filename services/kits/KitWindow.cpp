#include "services/kits/KitWindow.h"

COMPONENT(KitWindow);

KitWindow* KitWindow::Top() {
    std::erase_if(_all, [](auto& window) { return !window || !window->IsActive(); });
    return _all.empty() ? nullptr : &*_all.back();
}

void KitWindow::CloseAll() {
    while (KitWindow* window = Top()) window->Close();
}

void KitWindow::Close() {
    SetActive(false);
    object.Destroy();
    Screen::Settle();
}
