#pragma once
#include "screens/shop/window/BundleLine.layout.h"

// One item of what a month product pays, with its name.
class BundleLine : public layout::BundleLine {
public:
    static void Fill(Cells<BundleLine>& lines, const Map<int, float>& goods);
};
