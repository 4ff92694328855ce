#pragma once
#include "core/ui/UI_Base.h"

// What a tab of the guild window shows. RefreshUI draws what is known, when the tab is chosen and when that changes.
class GuildPanel : public UI_Base {
public:
    virtual void LoadLargeData() {}  // asks for what it lacks
};
