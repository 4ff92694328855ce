/*
 * Small helpers that the officers' windows share: sounds, refreshing on events, coloured text and
 * stat lines, and what follows from a country, namely its sign, its potion and its officers. They
 * keep no state of their own and read the tables and the player's records afresh at each call.
 */
#pragma once
#include "core/Above.h"
#include "core/defs/Display.h"
#include "core/defs/Items.h"
#include "core/defs/Stats.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UI_Base.h"
#include "core/util/StatText.h"
#include "records/partner/UserPartner.h"
#include "screens/shared/SaveCounter.h"
#include "server/BackendManager.h"

// What all of the officers' windows work with.
namespace PartnerScreens {

using Country = Define::PartnerCountryType;

inline void Sound(string_view name) { SoundManager::instance->PlaySound(name); }

// Hooks one handler to all the given events, with the window as its owner. An event that comes
// while the window is hidden is dropped and not made up for here, so the window needs a refresh
// when it is shown again.
inline void RefreshOn(UI_Base& window, std::initializer_list<Event<>*> events) {  // while it is shown
    auto refresh = [&window] {
        if (window.IsActive()) window.RefreshUI();
    };
    for (auto* event : events) *event += {&window, refresh};
}

// The tag is closed again, so text that follows keeps the label's own colour.
inline string Coloured(Color color, string_view text) {
    return Text("<#{0}>{1}</color>", Define::Util::RGBAtoHex(color), text);
}
// A row that has been earned is white on lacquer; one that has not, grey on parchment.
inline void ShowEarned(Object& row, bool isEarned) {
    row.box.frame = {isEarned ? "field" : "row"};
    // This overwrites the colour of each label found below the row, so a label that needs its own
    // must be coloured afterwards.
    for (Label* label : row.GetAllBelow<Label>(true)) label->color = isEarned ? White : Define::ButtonDisableColor;
}

inline string StatLine(Define::StatType type, string_view between, float value, int decimals) {
    return Text("{0}{1}{2}", Define::StatStatTitle[type], between,
                Define::Util::GetStatValueString(type, value, decimals));
}

// The sprite's name is built from the country's text, so the two have to change together.
inline string SignOf(Country country) { return "sign-" + Lower(ToText(country)); }
// Potions lie five item numbers apart, in the order of the enum: value 0 gives 6011, 1 gives 6016,
// 2 gives 6021.
inline int PotionOf(Country country) { return 6011 + 5 * int(country); }
// The pointers own nothing, and a country without officers gives an empty list.
inline vector<const Chart::Partner::Item*> PartnersOf(Country country) {
    return Where(Chart::Partner->List(), [=](auto& row) { return Country(row.CountryType) == country; });
}

inline vector<const Chart::Partner::Item*> HeldPartnersOf(Country country) {  // the highest first
    auto rows = PartnersOf(country);
    std::erase_if(rows, [](auto* row) { return !UserPartner->IsHaveItem(row->PartnerID); });
    // Highest means the largest ID, not the level: 1003 comes before 1001.
    std::ranges::sort(rows, std::greater{}, &Chart::Partner::Item::PartnerID);
    return rows;
}

}
