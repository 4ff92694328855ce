#include "services/Phone.h"

// Reports a launch for as long as the player is new: until he has touched the switch for automatic skills.
class AnalyticsManager : public Component {
    void Created() override {
        if (!Prefs::HasKey("SkillAutoOption")) Analytics::LogEvent("game_launch");
    }
};
COMPONENT(AnalyticsManager);
