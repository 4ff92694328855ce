/*
 * Lays out the saved partner record: the owned partners, the posts, and a set of columns repeated
 * for each country. The helpers below read country and number out of a partner's id. Column names
 * are also used as text in UserPartner.cpp, so renaming one here means changing it there.
 */
#pragma once
#include "core/defs/Items.h"

namespace BackendData::GameData {

// Having a row is what makes a partner owned, even with a PartnerCount of 0.
ROW(PartnerData,
    int PartnerID = 0;
    int PartnerLevel = 0;
    int64_t PartnerCount = 0;  // copies beyond the first
    int PartnerBatchNum = 0;   // his battle slot; 0 is none
    int PartnerRankUpNum = 0;
    int PartnerQuestSlotNum = -1;  // the search quest he is on; -1 is none
    bool PartnerEquipBrother = false;
    int PartnerBrotherLevel = 0;
    vector<int> PartnerBrotherStats = {};
);

// The difference of two comparisons is -1, 0 or 1.
inline int CompareTo(const PartnerData& partner, const PartnerData* other) {  // by id; none comes first
    return other ? (partner.PartnerID > other->PartnerID) - (partner.PartnerID < other->PartnerID) : 1;
}
inline string ToString(const PartnerData& partner) {
    return Text("ID: {0}, Level: {1}, Count: {2}, RankUpNum: {3}", partner.PartnerID, partner.PartnerLevel,
                partner.PartnerCount, partner.PartnerRankUpNum);
}

ROW(AppointPartnerData,
    int PartnerID = 0;  // 0 while the post is free
    int AppointID = 0;
    string StartTime = "";
);

// The countries do not come in the same order everywhere: kill counts run Wee, Chok, Oh, Gun, but
// friendly levels Wee, Oh, Chok, Gun. Reach a column by its name, not by its position. The fusion
// and reward tallies hold grade S under the key that KeyOf in Fusion.cpp gives.
ROW(UserPartnerRow,
    Live<PartnerData> PartnerList = {};  // by id
    Live<AppointPartnerData> AppointPartnerList = {};
    int64_t WeePartnerKillCount = 0;
    int64_t ChokPartnerKillCount = 0;
    int64_t OhPartnerKillCount = 0;
    int64_t GunPartnerKillCount = 0;
    int64_t PartnerSpawnCount = 0;
    int64_t PartnerSpawnLevel = 0;
    int64_t WeeFriendlyLevel = 0;
    int64_t OhFriendlyLevel = 0;
    int64_t ChokFriendlyLevel = 0;
    int64_t GunFriendlyLevel = 0;
    vector<int> WeeDungeon = {};
    vector<int> ChokDungeon = {};
    vector<int> OhDungeon = {};
    vector<int> GunDungeon = {};
    Map<string, int64_t> WeePartnerFailFusionCount = {};  // by grade
    Map<string, int64_t> WeePartnerFailRewardCount = {};
    Map<string, int64_t> ChokPartnerFailFusionCount = {};
    Map<string, int64_t> ChokPartnerFailRewardCount = {};
    Map<string, int64_t> OhPartnerFailFusionCount = {};
    Map<string, int64_t> OhPartnerFailRewardCount = {};
    Map<string, int64_t> GunPartnerFailFusionCount = {};
    Map<string, int64_t> GunPartnerFailRewardCount = {};
    Map<int, int> CountryEnchantLevels = {};  // by troop enhancement
);

// A partner's id is 1000 * (country + 1) + his number.
constexpr int PartnerNumber(int partnerID) { return partnerID % 1000; }
// Numbers from 21 up are legends: 1021 is one, 1020 is not.
constexpr bool IsLegendPartner(int partnerID) { return PartnerNumber(partnerID) > 20; }
constexpr Define::PartnerCountryType CountryOfPartner(int partnerID) {
    // Accepts 1001 to 4999 without the round thousands. 3021 gives country 2 and number 21, while
    // 2000 has number 0 and so gives None.
    bool isPartner = partnerID > 1000 && partnerID < 5000 && PartnerNumber(partnerID) > 0;
    return isPartner ? Define::PartnerCountryType(partnerID / 1000 - 1) : Define::PartnerCountryType::None;
}

// Takes the ids of the partners that pass the test. Sorting through reverse iterators puts the
// highest first, as in 3004, 1021, 1002.
vector<int> IDsFromHighest(const Live<PartnerData>& partners, auto is) {
    vector<int> ids;
    for (auto& partner : partners)
        if (is(partner)) ids.push_back(partner.PartnerID);
    std::sort(ids.rbegin(), ids.rend());
    return ids;
}

}
