#pragma once

// While one lives, the money on the screen stands still: a prize that is paid already must not show before its time.
class PurseHold {
public:
    static inline Event<> OnReleased;
    static bool IsHeld() { return _count > 0; }

    PurseHold() { ++_count; }
    PurseHold(const PurseHold&) = delete;
    ~PurseHold() {
        if (--_count == 0) OnReleased();
    }

private:
    static inline int _count = 0;
};
