#pragma once
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "tables/partners/DoGam.h"

// The player's collections. One is on when he owns all of its partners; its level is the lowest of theirs.
namespace BackendData::Chart::DoGam {

enum class EnumDogamOption { All, On, Off };
vector<const Item*> GetItemByCountry(Define::PartnerRandomCountryType page, EnumDogamOption filter);

const Map<Define::StatType, float>& GetNowOnDogamAbils();  // adds them up anew
float GetNowDogamAbil(Define::StatType type);              // as they were last added up

const Map<Define::StatType, float>& GetNowOnPVPDogamAbils();
float GetNowPVPDogamAbil(Define::StatType type);

}
