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
    void PrevLevel() { SetEquipLevel(nowLevel - 1); }
    void NextLevel() { SetEquipLevel(nowLevel + 1); }

private:
    int nowLevel = 1;
};

class UI_SkillPartnerSpawnPerPopup : public layout::UI_SkillPartnerSpawnPerPopup {
public:
    void SetSpawnSkillPer() { SetSpawnPer(SpawnMenu::Skill); }
    void SetSpawnPartnerPer() { SetSpawnPer(SpawnMenu::Partner); }

private:
    void SetSpawnPer(SpawnMenu menu);
};
