#pragma once

namespace BackendData::GameData {

ROW(ItemData,
    int ItemID = 0;
    int ItemLevel = 0;
    int64_t ItemCount = 0;  // copies beyond the first
    bool ItemIsEquip = false;
    int ChowalLevel = 0;  // of awakening: 1 to 5, or 0 for what cannot awaken
);

ROW(ItemOptionData,
    int ItemNum = 0;
    int OptionNum = 0;  // its line: from 1 on equipment, from 0 on a costume
    int OptionID = 0;
    bool IsLock = false;
    float OptionValue = 0;
);

// Equipment and costumes each keep the lines of all their items in one list.
inline vector<ItemOptionData*> OptionLinesOf(Live<ItemOptionData>& all, int itemID) {
    vector<ItemOptionData*> lines;
    for (auto& line : all)
        if (line.ItemNum == itemID) lines.push_back(&line);
    return lines;
}
inline void SetOptionLine(Live<ItemOptionData>& all, int itemID, const ItemOptionData& option) {
    auto line = std::ranges::find_if(
        all, [&](auto& line) { return line.ItemNum == itemID && line.OptionNum == option.OptionNum; });
    (line == all.end() ? all.Add() : *line) = option;
}

ROW(SoleRuneData,
    int RuneNum = 0;
    int RuneLevel = 0;
);

ROW(HorseData,
    int HorseID = 0;
    int HorseLevel = 0;
    bool HorseIsEquip = false;
);

inline string ToString(const ItemData& item) {
    return Text("ItemID: {0}, ItemLevel: {1}, ItemCount: {2}, ChowalLevel: {3}", item.ItemID, item.ItemLevel,
                item.ItemCount, item.ChowalLevel);
}
inline string ToString(const SoleRuneData& rune) {
    return Text("RuneNum: {0}, RuneLevel: {1}", rune.RuneNum, rune.RuneLevel);
}

ROW(UserEquipmentRow,
    Live<ItemData> EquipmentList = {{.ItemID = 1, .ItemLevel = 1, .ItemIsEquip = true}};
    int WeaponSpawnLevel;  // these four never change: the level in use follows from the count
    int AmulletSpawnLevel;
    int RingSpawnLevel;
    int BraceletSpawnLevel;
    int64_t WeaponSpawnCount;
    int64_t AmulletSpawnCount;
    int64_t RingSpawnCount;
    int64_t BraceletSpawnCount;
    int GetWeaponRewardLevel;  // these four count the summon bonuses claimed
    int GetAmulletSpawnLevel;
    int GetRingSpawnLevel;
    int GetBraceletSpawnLevel;
    float EquipmentStone;
    Live<ItemOptionData> ItemOptions = {};
    Live<SoleRuneData> SoleRuneDatas = {};
);

// An id's last two digits are its step within its kind.
constexpr int IDsPerKind = 200;
constexpr int EquipmentStep(int itemID) { return itemID % 100; }
constexpr int LastCombinedStep = 35, FirstChowalStep = 36, MaxChowalLevel = 5;

}
