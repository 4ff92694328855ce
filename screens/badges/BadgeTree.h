#pragma once
#include <span>

#include "core/defs/AlarmPoint.h"
#include "core/defs/Define.h"

// A kind of red dot is lit while its content is open, and its rule holds or one of its children is lit.
namespace BadgeTree {

struct Node {
    AlarmPoint kind, parent;
    ContentLockType lock;
    bool (*rule)() = nullptr;
};
std::span<const Node> Nodes();

}

namespace Above {
inline Request<bool()> HasPost{"HasPost"}, MayAttendGuild{"MayAttendGuild"};
}
