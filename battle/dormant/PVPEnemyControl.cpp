#include "battle/dormant/PVPEnemyControl.layout.h"

// A boss of the opponent's side. He fights and falls as any boss does, so only in a boss attempt does the story go on.
class PVPEnemyControl : public layout::PVPEnemyControl {};
COMPONENT(PVPEnemyControl);
