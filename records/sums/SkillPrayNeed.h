#pragma once
#include "tables/skills/SkillPrayNeed.h"

// What the player's offerings add to his skills' damage, and what their next level would.
namespace BackendData::Chart::SkillPrayNeed {

float GetNowAbilValue();
float GetNextAbilValue();

}
