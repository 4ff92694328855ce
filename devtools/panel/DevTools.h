#pragma once

// Opens the test panel in the stage scene: on F1, or on ten taps on the bare field within one check.
class DevTools : public Component {
public:
    static void Install();       // once the game has started
    static void WatchLayouts();  // a saved layout shows at once
    static void CheatWindowActive(bool isActive);

private:
    void Created() override;
    Routine CheckCheatOpen();

    int currentClickCount = 0;
};
