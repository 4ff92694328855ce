#pragma once
#include "core/ui/UI_Base.h"

// What a tab of the guild window shows. RefreshUI draws what is known, when that changes and twice a second.
class GuildPanel : public UI_Base {
public:
    virtual void Load() {}  // asks for what it lacks
};
