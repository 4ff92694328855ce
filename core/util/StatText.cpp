#include "core/util/StatText.h"

#include "core/util/NumberToString.h"

namespace Define::Util {

// The percentage is worked out in the value's own precision.
static string StatText(StatType statType, double value, double percent, int decimalPlaces) {
    auto shown = [&](double number, int decimals) {
        return decimalPlaces ? ToFixed(number, decimals) : NumberToString::ToCurrencyString(number);
    };
    using enum StatType;
    switch (statType) {
        case AttackPlus:
        case HpPlus:
        case AttackHpPlus:
        case FireAddAtk:
        case FireAddDef:
        case WaterAddAtk:
        case WaterAddDef:
        case ElectronicAddAtk:
        case ElectronicAddDef:
        case DarkAddAtk:
        case DarkAddDef:
        case EarthAddAtk:
        case EarthAddDef: return shown(value, 0);
        case Weakness:
        case PVPDamage:
        case AttackPowerUp:
        case DodgePer:
        case DodgePerRandom:
        case RangeDamage:
        case AttackRatioFromHp:
        case AttackRatioByAttackSpeed:
        case CountryDamage:
        case CountrySkillCoolTime:
        case DarkSetRatio: return {};
        case RangeTime: return shown(value, 1) + "초";
        default: return unsigned(statType) < unsigned(None) ? shown(percent, decimalPlaces) + "%" : string();
    }
}

string GetStatValueString(StatType statType, float value, int decimalPlaces) {
    return StatText(statType, value, value * 100, decimalPlaces);
}
string GetStatValueString(StatType statType, double value, int decimalPlaces) {
    return StatText(statType, value, value * 100, decimalPlaces);
}

string RGBAtoHex(int r, int g, int b, int a) { return Text("{0:02X}{1:02X}{2:02X}{3:02X}", r, g, b, a); }

string RGBAtoHex(Color color) {
    auto byte = [](float channel) { return int(std::lround(std::clamp(channel, 0.f, 1.f) * 255)); };
    return RGBAtoHex(byte(color.r), byte(color.g), byte(color.b), byte(color.a));
}

}
