#include "battle/actors/EnemyManager.h"

#include <ranges>

#include "battle/actors/EnemyControl.h"
#include "battle/actors/PlayerControl.h"
#include "battle/backdrop/BackgroundScrolling.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/Buff.h"
#include "battle/stats/Stat.h"

COMPONENT(EnemyManager);

constexpr float refillSeconds = 0.2f;
constexpr float yMinPos = BackgroundScrolling::frontRow, yMaxPos = BackgroundScrolling::backRow;

static float Distance(const Control& from, const Control& to) { return (to.Position() - from.Position()).Length(); }
static Control* IfLive(Control* fighter) { return fighter && fighter->IsLive() ? fighter : nullptr; }

static Vec2 PlaceOf(MonsterPlan::Spot spot) {
    float lordX = StageManager::instance->PlayerControl->Position().x;
    if (spot == MonsterPlan::Spot::Boss) return {lordX + 6, Battlefield::lordsPlace.y};
    float y = Random::Range(yMinPos, yMaxPos);
    return {spot == MonsterPlan::Spot::Anywhere ? Random::Range(-6.f, 6.f) : lordX + 10.5f, y};
}

auto EnemyManager::Living() const { return monsterList | std::views::filter(IfLive); }

void EnemyManager::StartSpawnMonster() {
    if (!_spawning.IsRunning()) _spawning = KeepSpawning();
}

Routine EnemyManager::KeepSpawning() {
    for (;;) {
        Refill();
        LineUp();
        co_await RealSeconds(refillSeconds);
    }
}

void EnemyManager::Refill() {
    const StageRules& rules = StageManager::instance->Rules();
    int wanted = rules.MonsterCount();
    int missing = wanted - (rules.Refills() ? int(std::ranges::distance(Living())) : nowTotalSpawnCount);
    int room = 2 * wanted - int(monsterList.size());  // the dying count too
    constexpr float gap = 0.3f;                       // between figures that come together
    for (int i = 0; i < std::min(missing, room); ++i) {
        EnemyControl& monster = SpawnMonster(rules.NextMonster(nowTotalSpawnCount++));
        monster.stance->position.x += monster.lag = -gap * float(i);
    }
}

// Monsters of one kind stop on one spot, so their figures form a file behind the one whom the lord fights.
void EnemyManager::LineUp() {
    constexpr float length = 1.7f, widestGap = 0.9f, nearby = 7;
    const Control& lord = *StageManager::instance->PlayerControl;
    auto living = Living();
    vector<EnemyControl*> file(living.begin(), living.end());
    std::ranges::sort(file, {}, [&](Control* one) { return lord.target == one ? 0 : Distance(lord, *one); });
    float gap = std::min(length / std::max(float(file.size()) - 1, 1.f), widestGap);
    int left = 0, right = 0;
    for (EnemyControl* monster : file) {
        float place = gap * float(monster->Position().x < lord.Position().x ? left-- : right++);
        if (Distance(lord, *monster) < nearby) monster->lag = place;  // sooner, it would come into view later
    }
}

EnemyControl& EnemyManager::SpawnMonster(const MonsterPlan& plan) {
    string_view layout = plan.controlName.empty() ? Chart::Enemy->GetItem(plan.enemyID)->ControlName : plan.controlName;
    EnemyControl& monster = *Make(layout, StageManager::instance->field->fighters).Get<EnemyControl>();
    monster.object.position = Vec3(PlaceOf(plan.spot));
    monsterList.push_back(&monster);
    monster.InitControl(plan);
    OnEnemySpawn(monster);
    monster.stat->SetStat(plan.attack, plan.hp);
    return monster;
}

void EnemyManager::OffActiveAllMonster() {
    for (EnemyControl* monster : monsterList) monster->Halt();
}

void EnemyManager::RemoveMonster(EnemyControl& monster) {
    std::erase(monsterList, &monster);
    monster.object.Destroy();
}

void EnemyManager::ResetManager() {
    StopSpawnMonster();
    for (EnemyControl* monster : std::exchange(monsterList, {})) Battlefield::Remove(monster);
    nowTotalSpawnCount = 0;
}

void EnemyManager::AddBuff(string_view buffName, float buffValue, float duration) {
    for (EnemyControl* monster : monsterList) monster->buff->AddBuff(buffName, buffValue, duration);
}

void EnemyManager::RemoveBuff(string_view buffName) {
    for (EnemyControl* monster : monsterList) monster->buff->RemoveBuff(buffName);
}

vector<Control*> EnemyManager::Targets() const {
    vector<Control*> living;
    if (IfLive(opponent)) living.push_back(opponent);
    for (EnemyControl* monster : Living()) living.push_back(monster);
    return living;
}

std::optional<Control*> EnemyManager::RivalOf(const Control& from) const {
    if (!from.IsOnLordsSide()) return IfLive(StageManager::instance->PlayerControl);
    if (opponent && opponent->IsActive()) return IfLive(opponent);
    return {};
}

Control* EnemyManager::FindNearMonster(const Control& from) const {
    if (auto rival = RivalOf(from)) return *rival;
    for (EnemyControl* monster : Living())
        if (monster->Position().x < from.Position().x) return monster;
    return FindNearMonster(from, -1, INFINITY);
}

Control* EnemyManager::FindNearMonster(const Control& from, float minLen, float maxLen) const {
    if (auto rival = RivalOf(from)) return *rival;
    Control* nearest = nullptr;
    for (EnemyControl* monster : Living())
        if (float distance = Distance(from, *monster); minLen < distance && distance < maxLen) {
            nearest = monster;
            maxLen = distance;
        }
    return nearest;
}

Control* EnemyManager::FindNearParterMonster(const Control& from) const {
    if (auto rival = RivalOf(from)) return *rival;
    for (int count = int(monsterList.size()), left = count; left > 0; --left)
        if (Control* drawn = IfLive(monsterList[size_t(Random::Range(0, count))])) return drawn;
    return nullptr;
}

Control* EnemyManager::FindNearMonsterXPos() const {
    if (auto rival = RivalOf(*StageManager::instance->PlayerControl)) return *rival;
    vector<Control*> living = Targets();
    return living.empty() ? nullptr : std::ranges::max(living, {}, [](Control* one) { return one->Position().x; });
}

Control* EnemyManager::FindMonster(const Control& from) const {
    if (auto rival = RivalOf(from)) return *rival;
    vector<Control*> living = Targets();
    return living.empty() ? nullptr : living[size_t(Random::Range(0, int(living.size())))];
}

vector<Control*> EnemyManager::FindNearMonsters(const Control& from, int count) const {
    vector<Control*> nearest;
    if (from.IsOnLordsSide())
        for (EnemyControl* monster : Living()) nearest.push_back(monster);
    else if (Control* lord = *RivalOf(from)) nearest.push_back(lord);
    std::ranges::sort(nearest, {}, [&](const Control* monster) { return Distance(from, *monster); });
    nearest.resize(std::min(nearest.size(), size_t(std::max(count, 0))));
    return nearest;
}
