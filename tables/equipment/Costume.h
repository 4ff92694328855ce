#pragma once
#include <array>

#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Costume {

// One of a costume's six abilities.
struct Slot {
    Define::StatType type = Define::StatType::None;
    float value = 0, plus = 0;
    int openLevel = 0;

    float GetValue(int level) const { return value + plus * float(std::max(level - openLevel, 0)); }
};

ROW(Cells,
    int CostumeID;
    int CostumeImage;
    string CostumeName;
    bool IsRankItem;
    int SetItem = 0;  // a set that must be owned first
    int NeedCount;  // its price in feathers, or its office rank
    int LevelNeedCount = 0;
    string Grade = "";
    int MaxLevel = 0;
    Define::StatType GetAbilType01 = {};
    float GetAbilValue01 = 0;
    float PlusAbilValue01 = 0;
    int Abil01Open = 0;
    Define::StatType GetAbilType02 = {};
    float GetAbilValue02 = 0;
    float PlusAbilValue02 = 0;
    int Abil02Open = 0;
    Define::StatType GetAbilType03 = {};
    float GetAbilValue03 = 0;
    float PlusAbilValue03 = 0;
    int Abil03Open = 0;
    Define::StatType GetAbilType04 = {};
    float GetAbilValue04 = 0;
    float PlusAbilValue04 = 0;
    int Abil04Open = 0;
    Define::StatType GetAbilType05 = {};
    float GetAbilValue05 = 0;
    float PlusAbilValue05 = 0;
    int Abil05Open = 0;
    Define::StatType GetAbilType06 = {};
    float GetAbilValue06 = 0;
    float PlusAbilValue06 = 0;
    int Abil06Open = 0;
    int NeedRank02 = 0;
    int NeedRank03 = 0;
);
struct Item : Cells {
    std::array<Slot, 6> Slots() const;
    float GetStatValue(Define::StatType type, int level) const;  // of its open slots; a rank costume gives nothing
};

// The lord's costumes: one for each office rank, and those that are bought.
class Manager : public Base::Table<Item, &Item::CostumeID, Base::SameKey::LastWins> {
public:
    Found<const Item> GetFindRankCostumeItem(int rank) const;
    vector<int> GetUnlockAbilLevels(int costumeID) const;  // empty without a row

    // Nothing in the game calls these yet.

    // Of a slot from 0 to 5. None and 0 when there is no such costume or slot.
    Define::StatType GetCostumeEnchantAbilType(int costumeID, int slot) const { return SlotOf(costumeID, slot).type; }
    float GetCostumeEnchantAbil(int costumeID, int slot, int level = 0) const {
        return SlotOf(costumeID, slot).GetValue(level);
    }

private:
    Slot SlotOf(int costumeID, int slot) const;
};

}
namespace Chart {
inline Ref<BackendData::Chart::Costume::Manager> Costume;
}
