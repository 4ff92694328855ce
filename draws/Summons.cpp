/*
 * Draws equipment, partners and skills by the Freq01 weights of their tables and hands them to the
 * player's records. A draw builds its odds, pulls, grants, advances the spawn counts and missions,
 * and then adds to a counter of unsaved pulls. Once that counter passes its batch size, SaveBatch
 * sends the game data off while the draw returns its list without waiting for the reply.
 */
#include "core/Above.h"
#include "core/defs/Constants.h"
#include "core/util/Chance.h"
#include "draws/RandomManager.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/partner/UserPartner.h"
#include "records/skill/UserSkill.h"
#include "server/BackendManager.h"
#include "services/Service.h"
#include "tables/draws/EquipmentRandom.h"
#include "tables/draws/PartnerRandom.h"
#include "tables/draws/SkillRandom.h"

using Define::MissionContentType, Define::Util::ConvertListToFrequencyDictionary;

// A save needs more pulls than this: 500 pieces of equipment do not start one, the 501st does.
constexpr int64_t equipmentBatch = 500, partnerBatch = 300, skillBatch = 300;

// For these names an equipment or partner draw saves at once, whatever its counter says. Skill
// draws do not ask.
static bool IsTester() { return Define::Util::IsCheckSaveID(Service::Nickname()); }

static RandomData EquipmentOf(Define::EnumEquipmentType kind, int level) {
    using Row = Chart::EquipmentRandom::Item;
    auto isOfDraw = [=](auto& row) { return int(row.EquipmentType) == int(kind) && row.RandomLevel == level; };
    return RandomData::Of(Chart::EquipmentRandom->List(), &Row::ItemID, &Row::Freq01, isOfDraw);
}

RandomData RandomManager::GetEquipRandomData(Kind kind, int spawnLevel) {
    return EquipmentOf(kind, std::min(spawnLevel, MaxSpawnLevel));
}

RandomData RandomManager::GetPartnerRandomData() {
    using Row = Chart::PartnerRandom::Item;
    return RandomData::Of(Chart::PartnerRandom->List(), &Row::ItemID, &Row::Freq01);
}

RandomData RandomManager::GetSkillRandomData() {
    using Row = Chart::SkillRandom::Item;
    return RandomData::Of(Chart::SkillRandom->List(), &Row::ItemID, &Row::Freq01);
}

static vector<int> GiveEquipment(vector<int> drawn) {
    // Copies are added together per item: a draw of 5, 5, 8 adds item 5 once with two copies and
    // item 8 once with one. The returned list keeps the order of the draw.
    for (auto [itemID, copies] : ConvertListToFrequencyDictionary(drawn)) UserEquipment->AddItem(itemID, copies);
    return drawn;
}

vector<int> RandomManager::GetEquipSSSSRandomList(Kind kind, int count) {
    // These rows lie above MaxSpawnLevel, so the draw goes to EquipmentOf directly;
    // GetEquipRandomData would cut the level down to 7.
    constexpr int combiningLevel = 10;
    return GiveEquipment(EquipmentOf(kind, combiningLevel).Draw(count));
}

vector<int> RandomManager::GetEquipRandomList(Kind kind, int spawnLevel, int count) {
    if (count < 1) return {};
    vector<int> drawn = GiveEquipment(GetEquipRandomData(kind, spawnLevel).Draw(count));
    // Puts the count in the place of the drawn kind and 0 in the others: ten rings become
    // ChangeSpawnCount(0, 0, 10).
    auto countOf = [=](Kind counted) { return kind == counted ? count : 0; };
    if (kind == Kind::Bracelet) UserEquipment->PlusBaraceletSpawnCount(count);
    else UserEquipment->ChangeSpawnCount(countOf(Kind::Weapon), countOf(Kind::Amullet), countOf(Kind::Ring));
    Above::AddMission(MissionContentType::SpawnEquip, count);
    if ((appendCount += count) > equipmentBatch || IsTester()) SaveBatch(&RandomManager::appendCount, "");
    return drawn;
}

vector<int> RandomManager::GetPartnerRandomList(int count) {
    if (count < 1) return {};
    vector<int> drawn = GetPartnerRandomData().Draw(count);
    UserPartner->AddSummonedPartners(drawn);
    UserFamiliyEvent->AddPartnerSpawnEventCount(count);
    Above::AddMission(MissionContentType::SpawnPartner, count);
    if ((partnerAppendCount += count) > partnerBatch || IsTester())
        SaveBatch(&RandomManager::partnerAppendCount, "장수 소환 횟수 저장");
    return drawn;
}

vector<int> RandomManager::GetSkillRandomList(int count) {
    if (count < 1) return {};
    vector<int> drawn = GetSkillRandomData().Draw(count);
    for (int skillID : drawn) UserSkill->AddSkill(skillID, 1);
    Above::AddMission(MissionContentType::SpawnSkill, count);
    // Comes once, after the whole draw has been added, not after each skill.
    UserSkill->HandleSkillCountChange();
    if ((skillAppendCount += count) > skillBatch) SaveBatch(&RandomManager::skillAppendCount, "스킬 소환 횟수 저장");
    return drawn;
}

// The pointer to member lets one routine serve all three counters. The log line is taken by value
// because the routine outlives the call that passed it. A failed save leaves the counter above its
// limit, so the next draw tries again.
Routine RandomManager::SaveBatch(int64_t RandomManager::* counter, string logLine) {
    Reply reply = co_await Backend->UpdateAllGameData();
    if (!logLine.empty()) LogDebug(logLine);
    if (reply.IsSuccess()) this->*counter = 0;
}
