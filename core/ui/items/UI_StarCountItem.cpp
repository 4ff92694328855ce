/*
 * Lights as many stars of the row as a number asks for; a grade is first turned into its number.
 */
#include "core/ui/items/UI_StarCountItem.h"

#include "core/defs/Display.h"

COMPONENT(UI_StarCountItem);

void UI_StarCountItem::SetGradeStar(int itemStarCount) {
    // The count falls by one with each star: 3 lights the first three and puts out the rest, and 0
    // or less puts out all.
    for (auto& star : starList) star->SetActive(itemStarCount-- > 0);
}

void UI_StarCountItem::SetGradeStar(string_view itemStarGrade) {
    int stars = Define::GradeByInt[itemStarGrade] + 1;
    if (Define::GradeByInt.Contains(itemStarGrade) && stars <= 5) SetGradeStar(stars);
}

void UI_StarCountItem::SetScale(float scale) {
    for (Box::Axis& axis : object.box.axes) {
        axis.size = {};
        axis.near = axis.far = Box::Length::Units(0);
    }
    object.scale = {scale, scale, scale};
}
