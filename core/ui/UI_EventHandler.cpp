#include "core/ui/UI_EventHandler.h"

COMPONENT(UI_EventHandler);

void UI_EventHandler::Handle(Gesture gesture, const Pointer& pointer) {
    if (gesture == Gesture::Down) OnPointDownHandler(pointer);
    else if (gesture == Gesture::Up) OnPointUpHandler(pointer);
    else if (gesture == Gesture::Click) OnClickHandler(pointer);
    else if (gesture == Gesture::Drag) OnDragHandler(pointer);
}
