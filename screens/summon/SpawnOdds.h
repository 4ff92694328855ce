#pragma once
#include "draws/GachaManager.h"
#include "screens/summon/SpawnOdds.layout.h"

// The windows that show a summon's odds. They add up what it really draws from.

string SpawnLevelText(int level);  // LV.3; LV.MAX once the odds rise no more

class SpawnOddsRow : public layout::SpawnOddsRow {
public:
    void SetGrade(string_view grade, double percent);
    void SetStars(int stars, double percent);
};

class UI_EquipSpawnPerPopup : public layout::UI_EquipSpawnPerPopup {
public:
    SpawnMenu menu = SpawnMenu::Weapon;

    void SetEquipLevel(int level);
    void Turn(int by) { SetEquipLevel(nowLevel + by); }

private:
    int nowLevel = 1;
};

class UI_SkillPartnerSpawnPerPopup : public layout::UI_SkillPartnerSpawnPerPopup {
public:
    void SetSpawnPer(SpawnMenu menu);
};
