#include "battle/dungeons/Dungeon.h"

#include "battle/actors/PartnerManager.h"
#include "core/defs/Display.h"
#include "tables/dungeons/DG03.h"
#include "tables/stages/StageInfo.h"

using enum StageType;

static Define::PartnerCountryType CountryOf(double level) {
    return Chart::DG03->GetItem(Truncate<int>(level))->CountryType;
}

std::unique_ptr<StageRules> Dungeon::Of(StageType type, double level) {
    auto dungeon = std::make_unique<Dungeon>(type);
    dungeon->level = level;
    return dungeon;
}

string Dungeon::Title() const {
    const string& name = Chart::StageInfo->GetItem(type)->StageName;
    int step = Truncate<int>(level);
    if (type == DG03) return Text("{0} : {1}단계 ({2})", name, step, Define::CountryNameDicts[CountryOf(level)]);
    return type == DG04 ? Text("{0} : {1}단계", name, step) : name;
}

void Dungeon::SetUp() {
    if (type == DG03) PartnerManager::instance->StartSpawnDungeonPartner(CountryOf(level));
    else if (type != DG05) StageRules::SetUp();
}

int Dungeon::MonsterCount() const {
    static const Map<StageType, int> fixed{{DG03, 5}, {DG05, 6}, {DG06, 2}, {GUILD_DG01, 1}, {DG07, 4}, {DG08, 3}};
    return fixed.Get(type, StageRules::MonsterCount());
}
