#pragma once
#include "core/ui/widgets/Shortcut.layout.h"

// A button of the battle screen: a sign with its caption and a red dot.
class Shortcut : public layout::Shortcut {
protected:
    void Bind(Binder& bind) override;
};
