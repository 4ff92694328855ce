#pragma once

// The game's events for the analytics kit.
class AnalyticsManager : public Component {
public:
    void Init();  // reports a launch until the player has touched the switch for automatic skills
    void CreateAccount();
    void LogAccountCreated();
    void LogTutorialStart();
    void LogTutorialComplete();
};
