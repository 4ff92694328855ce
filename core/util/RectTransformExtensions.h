#pragma once

namespace RectTransformExtensions {

// Its width stays; the layout keeps it at its place.
inline void SetHeight(Object& trans, float newSize) { trans.box.axes[Box::Down].size = Box::Length::Units(newSize); }

}
