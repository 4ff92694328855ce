/*
 * Shows one mark and keeps its number for the button.
 */
#include "scene/dormant/UI_FlagChangeMarkItem.h"

COMPONENT(UI_FlagChangeMarkItem);

void UI_FlagChangeMarkItem::SetMarkNum(int num) {
    _markNum = num;
    _markImage->sprite = {Text("Mark_{0}", num)};
}
