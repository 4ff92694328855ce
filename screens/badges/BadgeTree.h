#pragma once
#include "core/ui/widgets/UI_AlarmPoint.h"

// The kinds of red dot: whose child each is, what lights it, and after which changes that is asked again.
namespace BadgeTree {

using Change = void (*)(UI_AlarmPoint& dot, Action<> handler);  // listens to an event; stops when given no handler

struct Node {
    AlarmPoint kind, parent;
    bool (*rule)() = nullptr;
    vector<Change> whileShown = {}, always = {};
};
const vector<Node>& Nodes();
const Node* NodeOf(AlarmPoint kind);

}

namespace Above {
inline Request<bool()> HasPost{"HasPost"};
}
