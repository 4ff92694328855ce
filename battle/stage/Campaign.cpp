#include "battle/stage/Campaign.h"

#include "battle/actors/EnemyControl.h"
#include "battle/drops/ItemDropManager.h"
#include "battle/stage/StageManager.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "server/data/Formulas.h"

using Curve = Define::ExpressionType;
using Spirit = Define::PagiSkillType;

static const Chart::Stage::Item& Stage() { return *StageManager::instance->GetNowStageData(); }
static double Strength(Curve curve) {
    return Define::Util::GetStageExpressionValue(curve, int(Stage().StageLevel) + 1);
}
static double Weakened(Curve attack, Spirit by) {
    return Strength(attack) * (1 - UserSkill->GetEquipPagiSkillValue(by));
}

string NumberedStage::Place() const { return Text("Stage_{0:02}", (Stage().StageLevel - 1) / 10 % 6 + 1); }
string NumberedStage::Title() const { return Chart::Stage->GetFullStageName(Stage().StageLevel); }

int Farming::MonsterCount() const {
    if (!UserSkill->IsEquipPagiSkill(Spirit::PlusMonster)) return StageRules::MonsterCount();
    return 6 + Truncate<int>(UserSkill->GetEquipPagiSkillValue(Spirit::PlusMonster));
}

MonsterPlan Farming::NextMonster(int) const {
    auto& kinds = Stage().EnemyInfoList;
    return {.enemyID = Chart::Enemy->Draw(kinds.front().EnemyID, kinds.back().EnemyID)->EnemyID,
            .attack = Weakened(Curve::NormalATK, Spirit::ReduceMonsterDamage),
            .hp = Strength(Curve::NormalHP),
            .attackWait = Stage().AttackWait};
}

void Farming::OnKill(EnemyControl& monster) { ItemDropManager::instance->DieAdditionalStep(monster.centerPivot()); }

float BossAttempt::TimeLimit() const {
    return StageRules::TimeLimit() + UserSkill->GetEquipPagiSkillValue(Spirit::StageTime);
}

MonsterPlan BossAttempt::NextMonster(int) const {
    return {.enemyID = Stage().BossInfo.EnemyID,
            .attack = Weakened(Curve::BossATK, Spirit::ReduceBossDamage),
            .hp = Strength(Curve::BossHP),
            .attackWait = Stage().BossAttackWait + UserSkill->GetEquipPagiSkillPerValue(Spirit::SlowBossAttack),
            .spot = MonsterPlan::Spot::Boss,
            .controlName = "StageBoss"};
}

// The win is written down at once, so that nothing in the second before the change can take it away.
void BossAttempt::OnKill(EnemyControl&) {
    StageManager::instance->StopFight();
    int64_t last = Chart::Stage->MaxStageNum(), beaten = std::min(UserData->NowStage, last);
    UserData->UpdateUserMoveStage(std::min(beaten + 1, last));
    UserData->UpdateUserClearStage(beaten);
    NextStage(beaten == last);
}

Routine BossAttempt::NextStage(bool isLast) {
    co_await Seconds(1);
    StageManager& stage = *StageManager::instance;
    if (stage.IsAutoBoss && !isLast) stage.WaitChangeStage(StageType::Boss);
    else stage.WaitForRestart();
}

void BossAttempt::EndStage() {
    StageManager::instance->WaitChangeStage(StageType::Normal);
    UI->OpenGuidePopup(type);
}
