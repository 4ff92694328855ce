/*
 * Turns the player's looks into a short text for the leaderboards and reads the others' texts
 * back. Own, Of and ToExtraData must keep the same field order, because the text carries no names.
 */
#include "social/rank/Appearance.h"

#include <charconv>

#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "tables/equipment/Costume.h"

Appearance Appearance::Own() {
    return {UserData->Level,
            UserData->FlagNum,
            UserData->FlagMarkNum,
            UserData->Rank,
            UserServerData->CostumeEquipNum,
            UserEquipment->GetEquipID(Define::EnumEquipmentType::Weapon),
            UserData->HorseRank,
            UserData->BookRank};
}

Appearance Appearance::Of(string_view extraData) {
    Appearance his;
    int* fields[] = {&his.level, &his.flag, &his.mark, &his.rank, &his.costume, &his.weapon, &his.horse, &his.book};
    auto texts = Split(extraData, '|');
    // Extra parts are ignored. In "12|x|3" the x is no number, so from_chars leaves the flag at 1.
    for (size_t i = 0; i < std::min(texts.size(), std::size(fields)); ++i)
        std::from_chars(texts[i].data(), texts[i].data() + texts[i].size(), *fields[i]);
    // The costume is the fifth part; a text of four parts has none.
    his.hasCostume = texts.size() > 4;
    return his;
}

string Appearance::ToExtraData() const {
    return Text("{0}|{1}|{2}|{3}|{4}|{5}|{6}|{7}", level, flag, mark, rank, costume, weapon, horse, book);
}

// Tries the costume itself, then the one that belongs to the rank, then the first one.
int Appearance::CostumeID() const {
    constexpr int firstCostume = 30001;
    if (!hasCostume) return firstCostume;
    if (Chart::Costume->GetItem(costume)) return costume;
    auto ofRank = Chart::Costume->GetFindRankCostumeItem(rank);
    return ofRank ? ofRank->CostumeID : firstCostume;
}
