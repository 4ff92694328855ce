#pragma once
#include "draws/GachaManager.h"
#include "screens/summon/SpawnCards.layout.h"

// Equipment or an officer.
class UI_EquipSpawnItem : public layout::UI_EquipSpawnItem {
public:
    void SetUI(int itemID, int count);  // a count of 0 is not shown
    void SetWidth(float width) override;
};

class UI_SkillSpawnResultItem : public layout::UI_SkillSpawnResultItem {
public:
    void SetUI(int skillID, int skillCount, bool isNew);

private:
    void SetGradeImage(string_view grade);
};

class UI_TreasureSpawnItem : public layout::UI_TreasureSpawnItem {
public:
    void SetUI(const Sprite& itemSprite, string_view itemName);
};

// Cards as large as their number lets them be.
class SpawnCardGrid : public layout::SpawnCardGrid {
public:
    // Those of no menu are treasures.
    vector<SpawnCard*> Show(SpawnMenu menu, const vector<SpawnResult::Card>& shown, Vec2 room);

private:
    SpawnCard& Add(SpawnMenu menu, const SpawnResult::Card& card);
};
