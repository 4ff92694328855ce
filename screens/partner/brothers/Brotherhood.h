#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"

// The rules of an owned officer's bond. All is paid in blue ink; nothing here saves.
namespace Brotherhood {

bool HasFreePlace(Define::PartnerCountryType country);  // for an officer that he has
bool CanEnchant(int partnerID);                         // the next level of a sworn brother's bond
bool HasWork(Define::PartnerCountryType country);

struct Line {
    int unlockLevel;
    Define::StatType stat = Define::StatType::None;  // while it is locked
    float value = 0;
    int times = 1;  // of equal options
};
vector<Line> LinesOf(int partnerID);

float GetNeedLevelUpCost(int partnerID);
float GetNeedResetCost(int partnerID);

enum class Attempt { Refused, Failed, Raised };  // a failure costs as much as a success
Attempt EnchantBrother(int partnerID);
bool ResetBrother(int partnerID);  // draws all options anew

}
