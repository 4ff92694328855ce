#include "battle/opponent/Duel.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/PartnerManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/models/Model.h"
#include "battle/opponent/PVPPartnerManager.h"
#include "battle/opponent/PVPPlayerControl.h"
#include "battle/skills/SkillSet.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/CombatManager.h"
#include "records/pvp/UserPVPData.h"
#include "tables/stages/StageInfo.h"

constexpr Vec2 playersPlace{-0.7f, -0.5f}, opponentsPlace{0.7f, -0.5f};  // from the arena's middle
constexpr Vec2 arena{0, Battlefield::lordsPlace.y + 0.5f};               // the front row stays above the skill bar

string Duel::Title() const { return Chart::StageInfo->GetItem(type)->StageName; }

void Duel::SetUp() {
    StageManager& stage = *StageManager::instance;
    UserPVPData->SetData(CombatManager::instance->GetNowCombat());
    stage.cameraManager->followObj = nullptr;
    stage.cameraManager->object.position.x = 0;
    stage.PlayerControl->object.position = Vec3(arena + playersPlace);

    EnemyManager::instance->opponent = _opponent = Make<PVPPlayerControl>(stage.field->fighters);
    _opponent->StartStage();
    _opponent->object.position = Vec3(arena + opponentsPlace);
    float aside = _opponent->model->IsRiding() ? 0.85f : 0.5f;  // or their swings would carry one into the other
    stage.PlayerControl->stance->position.x = -aside;
    _opponent->stance->position.x = aside;
    PartnerManager::instance->StartSpawnPVPPartner();
    PVPPartnerManager::instance->StartSpawnAllPartner();
    stage.OnFieldCleared += {this, &Duel::Clear};
}

void Duel::Begin() {
    for (Control* fighter : _opponent->Side()) fighter->isEnableControl = true;
}

void Duel::OnStop() {
    if (!_opponent) return;
    _opponent->skills->powerUpSkill.StopSkill(true);
    for (Control* fighter : _opponent->Side()) fighter->Halt();
}

void Duel::Clear() {
    OnStop();
    PVPPartnerManager::instance->ResetManager();
    Battlefield::Remove(_opponent);
}
