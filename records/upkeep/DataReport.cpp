/*
 * Writes the player's records as text, one entry for each of five records, for a report in JSON.
 * Each function collects its pieces in an Items, which puts the separator between them, and
 * DataReport joins the results under the records' names. The values are read from the shared
 * records at the moment of the call.
 */
#include "records/upkeep/DataReport.h"

#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"

namespace {

// Joins pieces of text with a separator between them, and turns into a string when returned.
class Items {
public:
    explicit Items(string_view between) : _between(between) {}

    // The separator depends on the text so far, not on a count: "a" then "b" with ", " gives "a,
    // b", but an empty first piece gets none after it.
    void Add(string_view item) { _text += string(_text.empty() ? "" : _between) + string(item); }
    void AddEntries(const auto& map) {
        for (auto& [key, value] : map) Add(Text("{0}: {1}", key, value));
    }
    operator string() const { return _text; }

private:
    // Only a view, so the separator's text must outlive the object; the literals passed here do.
    string_view _between;
    string _text;
};

string GetUserDataLog() {
    Items items(", ");
    items.Add(Text("Jewel : {0} , Honor : {1} , LevelUpStat : ", UserData->Jewel, UserData->Honor));
    for (auto& stat : UserData->TrainingStatList) items.Add(ToString(stat));
    // Headings are added as pieces too, so a separator follows them as well.
    items.Add("GoodsDicts : ");
    items.AddEntries(UserData->GoodsDicts);
    return items;
}

// The list comes as an argument, but the counts after it are read from UserPartner itself.
string ListToString(const decltype(UserPartner->PartnerList)& partners) {
    Items items("; ");
    for (auto& partner : partners) items.Add(ToString(partner));
    Json row = UserPartner->GetParam();
    // Builds eight column names, such as WeePartnerFailFusionCount, and reads them from the
    // record's row. These words must match the columns' names.
    for (string country : {"Wee", "Chok", "Oh", "Gun"})
        for (string column : {country + "PartnerFailFusionCount", country + "PartnerFailRewardCount"}) {
            items.Add(column + " : ");
            Map<string, int64_t> counts;
            // A missing column leaves the counts empty, so only its heading is written.
            if (row.Has(column)) Read(row[column], counts);
            items.AddEntries(counts);
        }
    items.Add(Text("PartnerSpawnCount : {0}", UserPartner->PartnerSpawnCount));
    items.AddEntries(UserPartner->CountryEnchantLevels);
    return items;
}

string DictionaryToString(const Map<int, int>& crafted) {
    Items items(", ");
    items.Add(Text("LastInitTime : {0}, ", UserReward->LastInitTime));
    for (auto [makeID, count] : crafted) items.Add(Text("[{0}: {1}]", makeID, count));
    return items;
}

// Shares its name with the partners' version; the type of the list chooses between them.
string ListToString(const decltype(UserEquipment->EquipmentList)& equipment) {
    Items items("; ");
    for (auto& item : equipment) items.Add(ToString(item));
    items.Add(Text("AmulletSpawnCount : {0}; BraceletSpawnCount : {1}; RingSpawnCount : {2}; WeaponSpawnCount : {3}",
                   UserEquipment->AmulletSpawnCount, UserEquipment->BraceletSpawnCount, UserEquipment->RingSpawnCount,
                   UserEquipment->WeaponSpawnCount));
    items.Add(Text("EquipStoneCount : {0}", UserEquipment->EquipmentStone));
    for (auto& rune : UserEquipment->SoleRuneDatas) items.Add(ToString(rune));
    return items;
}

string QuestToString() {
    Items items(", ");
    for (auto& mission : UserQuest->MissionList)
        items.Add(Text("{0}, {1}, {2} - ", mission.MissionID, mission.MissionNowStep, mission.MissionCompleteCount));
    return items;
}

}

// Each value is one plain string, not nested JSON.
Json DataReport() {
    return Json::Record({{"UserData", GetUserDataLog()},
                         {"UserPartner", ListToString(UserPartner->PartnerList)},
                         {"UserReward", DictionaryToString(UserReward->MakeItemDict)},
                         {"UserEquipment", ListToString(UserEquipment->EquipmentList)},
                         {"UserQuest", QuestToString()}});
}
