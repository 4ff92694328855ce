#pragma once

// The game's events for the analytics kit.
class AnalyticsManager : public Component {
public:
    void Init();  // reports a launch until the player has touched the switch for automatic skills

    // Nothing in the game calls these yet.
    void CreateAccount();
    void LogAccountCreated();
    void LogTutorialStart();
    void LogTutorialComplete();
};
