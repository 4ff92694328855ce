#include "core/ui/items/UI_StarCountItem.h"

#include "core/defs/Display.h"

COMPONENT(UI_StarCountItem);

void UI_StarCountItem::SetGradeStar(int itemStarCount) {
    for (auto& star : starList) star->SetActive(itemStarCount-- > 0);
}
