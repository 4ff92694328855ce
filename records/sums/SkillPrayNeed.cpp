/*
 * Turns the player's prayer points into a level and reads its value; the next value asks for one
 * level more without checking for a last level.
 */
#include "records/sums/SkillPrayNeed.h"

#include "records/skill/UserSkill.h"

namespace BackendData::Chart::SkillPrayNeed {

static int Level() { return Chart::SkillPrayNeed->GetPrayLevelByPoint(UserSkill->NowPrayPoint); }

float GetNowAbilValue() { return Chart::SkillPrayNeed->GetAbilValue(Level()); }
float GetNextAbilValue() { return Chart::SkillPrayNeed->GetAbilValue(Level() + 1); }

}
