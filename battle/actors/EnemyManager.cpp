#include "battle/actors/EnemyManager.h"

#include "battle/actors/Crowd.h"
#include "battle/actors/EnemyControl.h"
#include "battle/actors/PlayerControl.h"
#include "battle/backdrop/Backdrop.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"

COMPONENT(EnemyManager);

constexpr float refillSeconds = 0.2f;

static float Distance(const Control& from, const Control& to) { return (to.Position() - from.Position()).Length(); }

void EnemyManager::Update() { Crowd::KeepApart(Targets()); }

Object& EnemyManager::PresentChampion() {
    EnemyControl& champion = SpawnMonster(StageManager::instance->Rules().NextMonster(nowTotalSpawnCount++));
    champion.MakeEntrance();
    return champion.object;
}

void EnemyManager::StartSpawnMonster() {
    for (EnemyControl* monster : monsterList) monster->isEnableControl = !monster->IsDead();
    if (!_spawning.IsRunning()) _spawning = KeepSpawning();
}

Routine EnemyManager::KeepSpawning() {
    for (;;) {
        Refill();
        co_await RealSeconds(refillSeconds);
    }
}

void EnemyManager::Refill() {
    const StageRules& rules = StageManager::instance->Rules();
    int wanted = rules.MonsterCount();
    int missing = wanted - (rules.Refills() ? int(Targets().size()) : nowTotalSpawnCount);
    int room = 2 * wanted - int(monsterList.size());  // the dying count too
    for (int i = 0; i < std::min(missing, room); ++i) SpawnMonster(rules.NextMonster(nowTotalSpawnCount++));
}

Vec2 EnemyManager::PlaceFor(const MonsterPlan& plan) const {
    Vec2 lord = StageManager::instance->PlayerControl->Position();
    if (plan.spot == MonsterPlan::Spot::Boss) return lord + Vec2{6, 0};
    Vec2 place{lord.x + 10.5f, Random::Range(Backdrop::frontRow, Backdrop::backRow)};
    if (plan.spot == MonsterPlan::Spot::Anywhere) place.x = Random::Range(-6.f, 6.f);
    else
        for (Control* monster : Targets()) place.x = std::max(place.x, monster->Position().x + 0.8f);  // in a column
    return place;
}

EnemyControl& EnemyManager::SpawnMonster(const MonsterPlan& plan) {
    const string& layout = Chart::Enemy->GetItem(plan.enemyID)->ControlName;
    Ref<EnemyControl> monster = Make(layout, StageManager::instance->field->fighters).Get<EnemyControl>();
    monster->object.position = Vec3(PlaceFor(plan));
    monsterList.push_back(monster);
    monster->InitControl(plan);
    return *monster;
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

vector<Control*> EnemyManager::Targets() const {
    vector<Control*> living;
    if (opponent && opponent->IsLive()) living.push_back(opponent);
    for (EnemyControl* monster : monsterList)
        if (monster->IsLive()) living.push_back(monster);
    return living;
}

vector<Control*> EnemyManager::FoesOf(const Control& from) const {
    if (from.IsOnLordsSide()) return Targets();
    Control* lord = StageManager::instance->PlayerControl;
    return lord->IsLive() ? vector{lord} : vector<Control*>();
}

Control* EnemyManager::FindNearMonster(const Control& from) const {
    for (Control* monster : FoesOf(from))
        if (monster->Position().x < from.Position().x) return monster;
    return FindNearMonster(from, -1, INFINITY);
}

Control* EnemyManager::FindNearMonster(const Control& from, float minLen, float maxLen) const {
    Control* nearest = nullptr;
    for (Control* monster : FoesOf(from))
        if (float distance = Distance(from, *monster); minLen < distance && distance < maxLen) {
            nearest = monster;
            maxLen = distance;
        }
    return nearest;
}

vector<Control*> EnemyManager::FindNearMonsters(const Control& from, int count) const {
    vector<Control*> nearest = FoesOf(from);
    std::ranges::sort(nearest, {}, [&](const Control* monster) { return Distance(from, *monster); });
    nearest.resize(std::min(nearest.size(), size_t(std::max(count, 0))));
    return nearest;
}

Control* EnemyManager::FindMonster(const Control& from) const {
    vector<Control*> living = FoesOf(from);
    return living.empty() ? nullptr : living[size_t(Random::Range(0, int(living.size())))];
}
