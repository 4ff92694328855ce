#pragma once
#include <span>

#include "tables/skills/PlayerSkill.h"

// The rules of the skill window, apart from its drawing.
namespace SkillBook {

using Skill = Chart::PlayerSkill::Item;
using Type = Skill::SkillTypeEnum;

string Describe(const Skill& skill, int level);  // its text with the values of that level

// The slots of the page in use.
vector<int>& Slots(Type type);
int RankFor(Type type, int slot);  // the office rank that opens it
bool IsOpen(Type type, int slot);

std::span<const int> Recommended(Type type);  // by slot
void EquipRecommended();

// The offering opens with the first skill at its top level.
bool IsOfferingOpen();
bool CanOffer(string_view grade);
std::optional<int> Offer(string_view grade);  // the points that it has brought

}
