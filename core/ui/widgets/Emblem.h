#pragma once
#include "core/ui/widgets/Emblem.layout.h"

// A player's flag with his mark on it, at any size.
class Emblem : public layout::Emblem {
public:
    void Show(int flagNum, int flagMarkNum);
};
