#pragma once
#include "screens/shop/BundleLine.layout.h"

// One item of what a product holds, with its name.
class BundleLine : public layout::BundleLine {
public:
    static void Fill(Cells<BundleLine>& lines, const Map<int, float>& goods);
};
