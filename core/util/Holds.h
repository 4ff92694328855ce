#pragma once

// While one lives, what it holds up waits. A routine keeps it for its time.
template <class Held> class Hold {
public:
    static inline Event<> OnReleased;
    static bool IsHeld() { return _count > 0; }

    Hold() { ++_count; }
    Hold(const Hold&) = delete;
    ~Hold() {
        if (--_count == 0) OnReleased();
    }

private:
    static inline int _count = 0;
};

using PurseHold = Hold<struct ShownPurse>;  // a prize that is paid already must not show before its time
using PowerHold = Hold<struct ShownPower>;  // what grows step by step changes the combat power in one sum
