#include "battle/opponent/Duel.h"

#include "battle/actors/EnemyManager.h"
#include "battle/actors/PlayerControl.h"
#include "battle/opponent/PVPPlayerControl.h"
#include "battle/skills/SkillSet.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "tables/stages/StageInfo.h"

constexpr float fromTheMiddle = 0.7f;  // to each lord's front

string Duel::Title() const { return Chart::StageInfo->GetItem(type)->StageName; }

void Duel::SetUp() {
    StageManager& stage = *StageManager::instance;
    stage.cameraManager->followObj = nullptr;
    stage.cameraManager->object.position.x = 0;
    stage.PlayerControl->object.position.x = -fromTheMiddle - stage.PlayerControl->HalfWidth();
    StageRules::SetUp();

    EnemyManager::instance->opponent = _opponent = Make<PVPPlayerControl>(stage.field->fighters);
    _opponent->StartStage();
    _opponent->object.position = {fromTheMiddle + _opponent->HalfWidth(), Battlefield::lordsPlace.y};
    _opponent->BringPartners();
    _opponent->OnDied += {this, [] { Cheer(); }};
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
    for (Control* fighter : _opponent->Side()) Battlefield::Remove(fighter);
}
