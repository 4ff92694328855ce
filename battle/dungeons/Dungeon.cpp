#include "battle/dungeons/Dungeon.h"

#include "battle/actors/PartnerManager.h"
#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/stage/StageManager.h"

using enum StageType;

Dungeon::Dungeon(StageType type, double level) : StageRules(type), kind(DungeonKind::Of(type)) {
    _nowDGStageLevel = level;
}

string Dungeon::Title() const {
    return kind ? kind->Title(Truncate<int>(_nowDGStageLevel)) : Chart::StageInfo->GetItem(type)->StageName;
}

// Ghosts come from both sides. A few strong foes fall at the lord, whose officers would stand under the meter.
float Dungeon::MostLead() const {
    if (type == DG06 || type == DG07 || type == DG08) return 0.8f;
    return type == DG05 ? 0 : StageRules::MostLead();
}

void Dungeon::SetUp() {
    if (type == DG03)
        PartnerManager::instance->StartSpawnDungeonPartner(CountryOfDG03(Truncate<int>(_nowDGStageLevel)));
    else if (type != DG05) StageRules::SetUp();
}

void Dungeon::Begin() {
    if (kind && !isRestart && kind->quest != Define::QuestType::None) Above::AddQuestValue(kind->quest, 1);
}

int Dungeon::MonsterCount() const {
    static const Map<StageType, int> fixed{{DG03, 5}, {DG05, 6}, {DG06, 2}, {GUILD_DG01, 1}, {DG07, 4}, {DG08, 3}};
    return fixed.Get(type, StageRules::MonsterCount());
}

void Dungeon::EndStage() {
    StageManager& stage = *StageManager::instance;
    if (stage.StageState != StageState::PLAYING || std::exchange(isEndDungeon, true)) return;
    stage.StopFight();
    DungeonManager::instance->EndDungeon(*this);
}
