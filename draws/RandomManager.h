#pragma once
#include "core/defs/Items.h"
#include "draws/RandomData.h"
#include "tables/quests/SearchQuest.h"

// Every draw of the game. The odds are read from the design tables at each draw; one without rows, or at a level beyond
// its table, throws before anything has changed. No draw takes a price.
class RandomManager : public Singleton<RandomManager> {
public:
    using Kind = Define::EnumEquipmentType;
    using SearchQuestType = Chart::SearchQuest::SearchQuestType;
    static constexpr int MaxSpawnLevel = 7;

    // Summons.cpp. They give the player what they draw, count it, and save after some hundred draws.
    static RandomData GetEquipRandomData(Kind kind, int spawnLevel);
    static RandomData GetPartnerRandomData();
    static RandomData GetSkillRandomData();
    vector<int> GetEquipRandomList(Kind kind, int spawnLevel, int count);
    vector<int> GetPartnerRandomList(int count);
    vector<int> GetSkillRandomList(int count);
    vector<int> GetEquipSSSSRandomList(Kind kind, int count);  // for combining the last grade: it gives, and no more

    // RandomManager.cpp. The caller grants what these draw.
    vector<int> GetPartnerMakeRandomList(string_view grade, int64_t count, bool isAddPartnerSpawnCount) const;
    Map<int, int64_t> GetCardNumByRank(int64_t count, string_view grade, Define::PartnerCountryType country) const;
    vector<int> GetSearchQuestRandomList(SearchQuestType type, int count) const;
    int GetSearchQuestRandomOnlyOne(SearchQuestType type) const { return GetSearchQuestRandomList(type, 1)[0]; }
    int GetRoulleteNum() const;  // a place on the wheel
    int GetRoulleteEventNum() const;
    int GetRoulleteAddNormalNum() const;  // an item
    int GetRoulleteAddPremiumNum() const;
    int GetAppointmentNum() const;
    int GetBrotherStat(string_view grade) const;

    // Enhancements.cpp. True for a success; the percentages are 0 beyond their tables.
    bool GetDragonStatEnchantResult(int step) const;
    bool GetHorseStatEnchantResult(int level) const;
    bool GetBrotherStatEnchantResult(int nextLevel) const;
    bool GetCostumeStatEnchantResult(int level) const;
    bool GetCostumeDoubleStatEnchantResult(int level) const;
    bool GetCostumeUpgradeResult(int nextStep) const;
    // By the position of a row, from 0: a horse's level, and one below the step or level of the others.
    float GetHorseEnchantSuccessPer(int index) const;
    float GetCostumeEnchantSuccessPer(int index) const;
    float GetCostumeEnchantDoubleSuccessPer(int index) const;
    float GetCostumeUpgradeSuccessPer(int nextStep) const;
    bool TryEnhance(string_view grade) const;                                   // one fusion
    int64_t TryEnhance(string_view grade, int64_t count, bool isDouble) const;  // how many fusions succeed

    // Rerolls.cpp. They store the new lines and then call OnComplete. True: an automatic roll goes on. False: a line
    // meets the player's stop rule, or nothing could be rolled (and OnComplete was not called).
    bool GetDiceRandomList(int index, Action<> OnComplete = nullptr) const;
    bool GetEqiupOptionRandomList(int itemNum, Action<> OnComplete = nullptr) const;
    bool GetCostumeOptionRandomList(int itemNum, Action<> OnComplete = nullptr) const;

    // Nothing in the game calls these yet.
    vector<int> GetTreasureRandomList(int count) const;  // empty while its table has no rows
    bool GetTreasureEnchantResult(int level) const;      // false: treasures have no odds
    float GetDragonEnchantSuccessPer(int index) const;
    float GetBrotherEnchantSuccessPer(int index) const;
    float GetTreasureEnchantSuccessPer(int index) const;

private:
    void Created() override;
    void SetTreasureEnhancementRandomData() {}
    Routine SaveBatch(int64_t RandomManager::* counter, string logLine);

    RandomEnchantData _treasureEnhancementRandomData;
    int64_t appendCount = 0, partnerAppendCount = 0, skillAppendCount = 0;  // pulls since their last batch was saved
};
