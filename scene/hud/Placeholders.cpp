// Parts of the battle screen that have nothing to do.
class DailyRankRegister : public Component {};
COMPONENT(DailyRankRegister);

class InGameUI_KillCount : public Component {};
COMPONENT(InGameUI_KillCount);
