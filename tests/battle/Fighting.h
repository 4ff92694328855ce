#pragma once
#include "battle/actors/EnemyControl.h"
#include "battle/actors/EnemyManager.h"
#include "battle/actors/PartnerControl.h"
#include "battle/actors/PartnerManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "battle/stage/StageRules.h"
#include "battle/stats/PlayerStat.h"
#include "core/PlayerOptionManager.h"
#include "core/defs/Stages.h"
#include "tests/records/Player.h"

// A new player on the field, without any interface. His farming has just begun.
class Fighting : public Player {
protected:
    Fighting() {
        PlayerOptionManager::instance->SetOpenGuide(false);
        PlayerOptionManager::instance->SetAutoPowerUpOption(false);
        Make<Battlefield>();
        Stage().StageStart();
        AwaitFight(StageType::Normal);
    }

    static StageManager& Stage() { return *StageManager::instance; }
    static PlayerControl& Lord() { return *Stage().PlayerControl; }
    static vector<Control*> Foes() { return EnemyManager::instance->Targets(); }

    static bool RunUntil(float seconds, auto is) {
        for (double end = Time::realNow + seconds; !is(); Game::Frame(1 / 30.f))
            if (Time::realNow > end) return false;
        return true;
    }
    static void AwaitFight(StageType type, float seconds = 10) {
        ASSERT_TRUE(RunUntil(seconds, [&] { return Stage().StageType == type && Stage().IsFighting(); }))
            << ToText(type);
    }
    static void Enter(StageType type, double level = 0) {
        Stage().WaitChangeDG(type, level);
        AwaitFight(type);
    }

    // No monsters come but those that a test places, so far ahead of the lord.
    static void EmptyField() { EnemyManager::instance->ResetManager(); }
    static EnemyControl& Place(float ahead, const MonsterPlan& plan = {.enemyID = 101, .hp = 1e12, .walks = false}) {
        EnemyControl& monster = EnemyManager::instance->SpawnMonster(plan);
        monster.object.position = Lord().object.position + Vec3(ahead, 0);
        return monster;
    }
    static void Deploy(const IDs& partners) {
        for (int slot = 0; int id : partners) {
            Rewards::Grant(id, 1);
            UserPartner->UpdatePartnerBatchNum(id, ++slot);
        }
        PartnerManager::instance->StartSpawnAllPartner();
    }
};
