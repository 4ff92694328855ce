#include "core/ui/widgets/UI_DragImage.h"

#include "engine/ui/screen.h"

COMPONENT(UI_DragImage);

void UI_DragImage::Handle(Gesture gesture, const Pointer& pointer) {
    if (gesture == Gesture::BeginDrag) _hasActed = false;
    if (_hasActed) return;
    float lifted = std::max(pointer.start.y - pointer.position.y, 0.f) / Screen::Unit();
    _hasActed = lifted > threshold;
    object.position.y = _restY + (_hasActed || gesture == Gesture::EndDrag ? 0 : lifted);
    if (_hasActed) OnEndDragAction();
}
