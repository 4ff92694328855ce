#include "screens/summon/SpawnOdds.h"

#include "core/defs/Display.h"
#include "core/util/NumberToString.h"
#include "draws/RandomManager.h"

COMPONENT(SpawnOddsRow);
COMPONENT(UI_EquipSpawnPerPopup);
COMPONENT(UI_SkillPartnerSpawnPerPopup);

constexpr int maxLevel = RandomManager::MaxSpawnLevel;

string SpawnLevelText(int level) { return level < maxLevel ? Text("LV.{0}", level) : "LV.MAX"; }

void SpawnOddsRow::SetGrade(string_view grade, double percent) {
    _gradeImage->sprite = {Text("CardBack_{0}", grade)};
    _nameText->text = Define::GradeNameDict[grade];
    _nameText->color = Define::GradeNameColorDict[grade];
    _perText->text = ToFixed(percent, 4) + "%";
    _perText->color = percent > 0 ? White : Define::ButtonDisableColor;
}

void SpawnOddsRow::SetStars(int stars, double percent) {
    _gradeImage->sprite = {"sign-star"};
    _nameText->text = Text("{0}성", stars);
    bool isWhole = std::abs(percent - std::round(percent)) < 0.00005;
    _perText->text = ToFixed(percent, isWhole ? 0 : 4) + "%";
}

void UI_EquipSpawnPerPopup::SetEquipLevel(int level) {
    nowLevel = std::clamp(level, 1, maxLevel);
    levelText->text = SpawnLevelText(nowLevel);
    preButton->isOff = nowLevel == 1;
    nextButton->isOff = nowLevel == maxLevel;

    Map<string, double> odds;  // every level lists the same grades
    for (auto grade : {"D", "C", "B", "A", "S", "SS", "SSS"}) odds[grade] = 0;
    for (auto& [grade, percent] : GachaManager::GetGradeOdds(menu, nowLevel)) odds[grade] = percent;
    _grades.Fill(odds, [](auto& row, auto& grade) { row.SetGrade(grade.first, grade.second); });
    _stars.Fill(GachaManager::GetStarOdds(menu, nowLevel),
                [](auto& row, auto& stars) { row.SetStars(stars.first, stars.second); });
}

void UI_SkillPartnerSpawnPerPopup::SetSpawnPer(SpawnMenu menu) {
    _grades.Fill(GachaManager::GetGradeOdds(menu, 1),
                 [](auto& row, auto& grade) { row.SetGrade(grade.first, grade.second); });
}
