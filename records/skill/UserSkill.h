#pragma once
#include "core/defs/Skills.h"
#include "core/defs/Stats.h"
#include "server/data/GameData.h"
#include "tables/skills/PlayerSkill.h"
#include "tables/skills/PlayerSkillCollection.h"

namespace BackendData::GameData {

ROW(SkillData,
    int SkillID = 0;
    int SkillLevel = 0;
    int64_t SkillCount = 0;  // copies beyond the first
);

ROW(UserSkillRow,
    int NowSkillSlot;
    Live<SkillData> SkillList = {};
    Map<int, vector<int>> ActiveSkillSlotDict = {};  // by preset; 0 is an empty slot
    Map<int, vector<int>> PassiveSkillSlotDict = {};
    Map<int, int> SkillCollectLevel = {};
    Map<int, int> PagiSkill = {};  // the first spirit preset: skills by slot
    int64_t NowPrayPoint = 0;
    int NowPagiSkillSlot = 0;
    Map<int, int> PagiSkill02 = {};
    Map<int, int> PagiSkill03 = {};
);

// The lord's skills: what he owns, what he has equipped, the collections they fill, and his spirit skills.
class UserSkill : public Base::Record<UserSkillRow> {
public:
    using SkillType = Chart::PlayerSkill::Item::SkillTypeEnum;
    using Collection = Chart::PlayerSkillCollection::Item;
    static constexpr int PresetCount = 5, SlotCount = 4, PagiPresetCount = 3;

    Event<> HandleSkillCountChange, HandleSkillLevelChange, HandleSkillEquipChange, HandlePagiSkillEquipChange;

    // UserSkill.cpp
    void AddSkill(int skillID, int count);
    Found<const SkillData> GetSkill(int skillID) const { return FindRow(SkillList, skillID); }
    bool IsHaveSkill(int skillID) const { return GetSkill(skillID); }
    int64_t GetSkillCount(int skillID) const;
    int GetSkillLevel(int skillID) const;
    bool IsPossibleLevelUp(SkillType type) const;
    bool LevelUpSkill(int skillID);
    bool LevelUpAllSkill(SkillType type);

    // There are no slots beyond the five presets.
    void SetSkillSlot(int preset);
    vector<int>* GetActiveSkillSlot(int preset) { return ActiveSkillSlotDict.Find(preset); }
    vector<int>* GetPassiveSkillSlot(int preset) { return PassiveSkillSlotDict.Find(preset); }
    void EquipSkill(int skillID, int slot);  // in the preset in use; it leaves the slot that it had
    void RemoveSkillSlot(int preset, int skillID);
    void ChangeEquipment();  // marks and tells a change of the slots
    bool IsNowEquipSkill(int skillID) const;
    bool IsEquipAnySkill() const;
    bool IsEquipAnyPassiveSkill() const;

    bool IsPossibleLevelUpSkillCollect(const Collection& row) const;
    bool IsPossibleLevelUpCollect() const;
    bool LevelUpSkillCollect(const Collection& row);
    bool IsAlreadySkillCollectLevelUp() const;
    float GetSkillCollectStatType(Define::StatType type) const;

    // An offering gives up spare copies of skills at their top level.
    int64_t GetRemainSkillCountByGrade(string_view grade) const;
    bool GetIsMaxLevelByGrade(string_view grade) const;
    bool PraySkillPointUp(string_view grade, int points, int64_t copies);

    // SpiritSkills.cpp
    const Map<int, int>* GetPagiSkillSlots() const;  // of the current preset
    void SetPagiSkillSlot(int preset);
    bool ChangePagiSkill(int oldPreset, int newPreset) const;  // whether that change must restart the stage
    bool SetPagiSkill(int slot, int skillID);                  // likewise
    int GetEquipPagiSkillID(int slot) const;
    bool IsPagiSlotOpen(int slot) const;
    bool IsPagiSlotFree(int slot) const { return IsPagiSlotOpen(slot) && GetEquipPagiSkillID(slot) == 0; }
    void SetPagiSkillReset();
    void SetCheckPagiSlotSkill();  // empties the slots that are locked
    bool IsEquipPagiSkill(Define::PagiSkillType type) const;
    float GetEquipPagiSkillValue(Define::PagiSkillType type) const;
    float GetEquipPagiSkillPerValue(Define::PagiSkillType type) const;

    // Nothing in the game calls these yet.
    bool IsAnySkillLevelUp() const;

private:
    void InitializeData() override;
    void SetServerDataToLocal(const Json& row) override;
    void Loaded() override;
    vector<string_view> LocalColumns() const override;
    void FillPresets();
    void Rise(SkillData& skill);
};

}
inline Ref<BackendData::GameData::UserSkill> UserSkill;
