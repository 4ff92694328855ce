/*
 * Spends copies of equipment and stones on awakening levels, runes and Z items. Each of these
 * tests its design rows and its stock before it takes anything, and answers false with nothing
 * changed. The awakening level is shared by much of the rest: it feeds the sole points, decides
 * which alike items can be drawn, and opens the making of a Z item. Sets are merely counted from
 * what is owned or worn.
 */
#include "records/Amounts.h"
#include "records/Rewards.h"
#include "records/equipment/UserEquipment.h"
#include "server/BackendManager.h"
#include "tables/equipment/EquipmentChowal.h"
#include "tables/equipment/SoleStat.h"

namespace BackendData::GameData {

vector<ItemOptionData*> UserEquipment::GetItemOption(int itemID) { return OptionLinesOf(ItemOptions, itemID); }

void UserEquipment::SetEquipOption(int itemID, const ItemOptionData& option) {
    MarkGrown();
    SetOptionLine(ItemOptions, itemID, option);
}

int UserEquipment::GetChowalLevel(int itemID) const {
    auto item = GetItem(itemID);
    return item ? item->ChowalLevel : 0;
}

bool UserEquipment::UpdateChowalLevelItem(int itemID) {
    auto item = GetItem(itemID);
    auto row = Chart::Equipment->GetItem(itemID);
    if (!item || !row) return false;
    auto steps = row->ItemGrade == "Z" ? Chart::EquipmentChowal->GetItemByEquipmentZType(row->EquipmentType)
                                       : Chart::EquipmentChowal->GetItemByEquipmentType(row->EquipmentType);
    auto cost = steps ? steps->GetNeedCount(item->ChowalLevel) : std::nullopt;
    // A missing cost refuses just as too few copies do. The stock may be used up exactly: 5 copies
    // at a cost of 5 leave 0, and the item stays in the list.
    if (!cost || item->ItemCount < *cost) return false;

    MarkGrown();
    item->ItemCount -= *cost;
    ++item->ChowalLevel;
    Backend->UpdateAllGameData();
    OnEquipStateChange();
    return true;
}

void UserEquipment::ResetChowalLevel(int itemID) {
    auto item = GetItem(itemID);
    // The item must have a design row, as its kind is read before the checks below.
    auto steps = Chart::EquipmentChowal->GetItemOf(Chart::Equipment->GetItem(itemID)->EquipmentType, itemID);
    if (!item || !steps) return;
    MarkGrown();
    // The refund is worked out from the level reached, so it has to come before the level is set
    // back to 1.
    Gain(item->ItemCount, steps->GetSpentCount(item->ChowalLevel));
    item->ChowalLevel = 1;
    OnEquipStateChange();
}

// Serves as a lookup and as a yes or no: null for an item that has no design row or whose grade is
// not exactly SSSS.
static const Chart::Equipment::Item* TopGradeRow(const ItemData& item) {
    const Chart::Equipment::Item* row = Chart::Equipment->GetItem(item.ItemID);
    return row && row->ItemGrade == "SSSS" ? row : nullptr;
}

bool UserEquipment::IsHaveSSSEquipment() const { return Any(EquipmentList, TopGradeRow); }

int UserEquipment::GetTotalSolePoint() const {
    return Sum(EquipmentList, [](auto& item) {
        auto* row = item.ChowalLevel ? TopGradeRow(item) : nullptr;
        if (!row) return 0;
        // A bracelet counts double: at level 3 it gives 6 points, another kind gives 3.
        return row->EquipmentType == Kind::Bracelet ? 2 * item.ChowalLevel : item.ChowalLevel;
    });
}

// If a rune has several rows, the last one counts; null if it has none. The auto parameter lets
// const and changeable lists share the search.
static auto* LastRune(auto& runes, int runeID) {
    decltype(&*runes.begin()) last = nullptr;
    for (auto& rune : runes)
        if (rune.RuneNum == runeID) last = &rune;
    return last;
}

const SoleRuneData* UserEquipment::GetSoleRune(int runeID) const { return LastRune(SoleRuneDatas, runeID); }

bool UserEquipment::LevelUpRuneItem(int runeID) {
    if (!Chart::SoleStat->GetItem(runeID)) return false;
    auto* rune = LastRune(SoleRuneDatas, runeID);
    // A rune he lacks is bought at level 1, and the upper limit is asked just for one he has.
    int level = rune ? rune->RuneLevel + 1 : 1;
    if (rune && level > Chart::SoleStat->GetEnchantMaxLevel(runeID)) return false;
    float cost = Chart::SoleStat->GetNeedLevelUpCount(runeID, level);
    if (EquipmentStone < cost) return false;
    AddStone(-cost);
    (rune ? *rune : FindOrAddRow(SoleRuneDatas, runeID)).RuneLevel = level;
    MarkGrown();
    return true;
}

// The other items of its kind and grade, but for those that are awakened to this level or beyond.
vector<int> UserEquipment::AlikeItems(int itemID, int belowChowalLevel) const {
    vector<int> alike;
    // An item he does not own has awakening level 0, so it can be among the alike ones too.
    if (auto row = Chart::Equipment->GetItem(itemID))
        for (auto& other : Chart::Equipment->List())
            if (other.ItemID != itemID && other.EquipmentType == row->EquipmentType &&
                other.ItemGrade == row->ItemGrade && GetChowalLevel(other.ItemID) < belowChowalLevel)
                alike.push_back(other.ItemID);
    return alike;
}

// 0 stands for no item at all.
static int AnyOf(const vector<int>& ids) { return ids.empty() ? 0 : ids[Random::Range(0, int(ids.size()))]; }

// One above the maximum lets fully awakened items in as well; the two methods below leave them
// out.
int UserEquipment::GetSSSEquipment(int itemID) const { return AnyOf(AlikeItems(itemID, MaxChowalLevel + 1)); }
int UserEquipment::GetOtherSSSEquipment(int itemID) const { return AnyOf(AlikeItems(itemID, MaxChowalLevel)); }
bool UserEquipment::IsHaveGetOtherSSSEquipment(int itemID) const { return !AlikeItems(itemID, MaxChowalLevel).empty(); }

// The ingredients are four ids in a row. Kind None starts at FirstChowalStep itself, and a kind
// numbered 2 starts two times IDsPerKind further on.
std::array<int, 4> UserEquipment::IngredientsOf(const Chart::Equipment::Item& row) {
    int first = FirstChowalStep + (row.EquipmentType == Kind::None ? 0 : IDsPerKind * int(row.EquipmentType));
    return {first, first + 1, first + 2, first + 3};
}

bool UserEquipment::IsMakeZItem(const Chart::Equipment::Item* row) const {
    return row && All(IngredientsOf(*row), [this](int itemID) {
        auto item = GetItem(itemID);
        return item && item->ChowalLevel >= MaxChowalLevel && item->ItemCount >= CopiesForZ;
    });
}

bool UserEquipment::MakeZItem(const Chart::Equipment::Item* row) {
    if (!IsMakeZItem(row)) return false;
    // The four were tested together above, so a shortage of one does not cost him the others.
    for (int itemID : IngredientsOf(*row)) RemoveItem(itemID, CopiesForZ);
    Rewards::Give({{row->ItemID, 1}}, true);
    return true;
}

bool UserEquipment::IsHaveSetItem(int setID) const {
    auto set = Chart::SetItem->GetItem(setID);
    return set && All(set->Pieces(), [this](int itemID) { return IsHaveItem(itemID); });
}

// Counts the pieces worn, not those owned; without a set it is 0.
int UserEquipment::GetEquipSetCount(const Chart::SetItem::Item* set) const {
    return set ? Sum(set->Pieces(), [this](int itemID) { return int(IsEquipItem(itemID)); }) : 0;
}

}
