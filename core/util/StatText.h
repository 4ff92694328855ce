#pragma once
#include "core/defs/Stats.h"

namespace Define::Util {

// A stat's value as the player reads it: "1200", "5.50%", "3.2초"; empty for stats that are never shown.
// Without decimal places large values get their units: "1.23만%".
string GetStatValueString(StatType statType, float value, int decimalPlaces = 2);
string GetStatValueString(StatType statType, double value, int decimalPlaces = 2);

string RGBAtoHex(int r, int g, int b, int a);  // FFE581FF, as <#...> in a text takes it
string RGBAtoHex(Color color);

}
