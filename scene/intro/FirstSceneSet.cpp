#include "scene/intro/FirstSceneSet.h"

#include "battle/backdrop/BackgroundScrolling.h"
#include "battle/models/EnemyModel.h"
#include "battle/models/PartnerModel.h"
#include "battle/models/PlayerModel.h"
#include "battle/skills/PlayerSkillElement.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "core/res/SoundManager.h"
#include "engine/motion/animator.h"
#include "engine/motion/particles.h"
#include "records/account/UserServerData.h"
#include "records/profile/UserData.h"
#include "scene/intro/FirstSceneBossControl.h"
#include "scene/intro/FirstScenePartnerControl.h"
#include "scene/intro/StartBossSkillEvent.h"
#include "server/data/ConstValue.h"

COMPONENT(FirstSceneSet);

namespace {

constexpr float rideSpeed = 5, _stopLen = 4.6f, strikeLen = 2;
constexpr float patience = 7;  // seconds for an effect to tell its event: nobody may be left in the intro
constexpr Color gloom = Color::Hex(0xD8C4F0);

// Where each marches, counted from the lord, and how near he comes to the boss.
constexpr struct {
    int partnerID;
    float y, march, attackLen;
} cast[] = {{2028, -2.95f, 1.3f, 2.7f},  {2027, -0.9f, 1.5f, 1.6f},  {2026, -2.f, 2.2f, 2.6f},
            {1027, -3.05f, 0.1f, 3.7f},  {3028, -0.7f, -1.2f, 2.7f}, {1023, -0.85f, -2.1f, 3.8f},
            {3029, -2.3f, -2.05f, 6.2f}, {4028, -3.1f, -1.15f, 5.1f}};

// By country.
constexpr struct {
    string_view effect, sound;
    float height;
    bool startsAtLord = false;
} countrySkills[] = {{"WeeSkill 1", "Skill_Wee", 1.7f},
                     {"ChokSkill 1", "", 0.3f},
                     {"OhSkill 1", "Skill_Oh", 0.2f, true},
                     {"GunSkill 1", "Skill_Gun", 0.88f}};

CameraManager& View() { return *StageManager::instance->cameraManager; }
Battlefield& Field() { return *StageManager::instance->field; }
void Sound(string_view name) { SoundManager::instance->PlaySound(name); }

}

bool FirstSceneSet::IsDue() {
    return !UserServerData->IsEndFirstScene && UserData->ClearStage == 0 &&
           Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_START_SCENE, 0)) != 0;
}

void FirstSceneSet::Created() {
    Field().backdrop->Init("Stage_01");
    View().SetStartSceneCamera();
    View().followObj = _playerObj;
    View().mostLead = 2.2f;  // a narrow screen must hold the rearmost too
    _playerModel->ChangeModelByRankNumAndHorse(9, 4, 39);
    _bossControl->_enemyModel->InitModel(2024, 2024, 2024, 4025, true, "Horse_8");
    _bossControl->_enemyModel->SetNormalColor(gloom);
    _bossControl->SetTarget(*_playerObj);
    _bossControl->skillEvent->_firstSceneSet = this;
    for (size_t i = 0; i < std::size(cast); ++i) {
        _partners[i]->ShowPartner(cast[i].partnerID);
        _partners[i]->object.position = {cast[i].march, cast[i].y};
        _partners[i]->attackLen = cast[i].attackLen;
    }
}

Routine FirstSceneSet::Play() {
    ChangeState("Run");
    co_await Until([this] { return _isOver; });
}

void FirstSceneSet::ChangeState(string_view stateName) {
    FirstSceneState state;
    Parse(stateName, state);
    if (_firstState == Die) return;
    switch (_firstState = state) {
        case Wait: return _playerModel->Play("idle");
        case Run: return void(CreateBoss());
        case StopFrontBoss: return void(Command());
        case CommandParnter: return PartnerMoveToTarget();
        case AttackEnemy: return;
        case DestroyPartner: return void(StartBossFirstSkill());
        case MoveBoss: return PowerUp();
        case AttackBoss: return void(StartSkillPlayer());
        case AttackSkillBoss: return void(StartSkillBoss());
        case Die: return void(StartAllDie());
    }
}

Routine FirstSceneSet::ChangeStateAfter(float seconds, string stateName) {
    FirstSceneState now = _firstState;
    co_await Seconds(seconds);
    if (_firstState == now) ChangeState(stateName);
}

// The officers ride in the band; by the lord's charge they are gone.
void FirstSceneSet::Update() {
    if (_firstState != Run && _firstState != MoveBoss) return;
    _band->position.x += rideSpeed * Time::delta;
    Vec2 way = _bossControl->object.position - _playerObj->WorldPosition();
    bool isRun = _firstState == Run, hasPassed = way.x < 0;  // in a long frame
    if (_bossControl->IsActive() && (hasPassed || way.Length() < (isRun ? _stopLen : strikeLen)))
        ChangeState(isRun ? "StopFrontBoss" : "AttackBoss");
}

void FirstSceneSet::PlayAll(string_view state) {
    _playerModel->Play(state);
    for (auto& partner : _partners) partner->_anim->Play(state);
}

Routine FirstSceneSet::CreateBoss() {
    auto appear = [](Object& who) {
        who.SetActive(true);
        who.alpha = 0;
        Tween::Fade(who, 1, 0.25f);
    };
    appear(*_band);
    PlayAll("run");
    co_await Seconds(2.5f);
    _bossControl->object.position = _playerObj->WorldPosition() + Vec3{8, -0.71f};
    appear(_bossControl->object);
    _bossControl->_enemyModel->Play("skill");
    Field().Show("BossLanding", _bossControl->_look->WorldPosition());
}

Routine FirstSceneSet::Command() {
    PlayAll("idle");
    co_await Seconds(1);
    _playerModel->Play("skill");
    ChangeState("CommandParnter");
}

void FirstSceneSet::PartnerMoveToTarget() {
    for (auto& partner : _partners) partner->SetTarget(*_bossControl->_stageCenterPoss);
    ChangeStateAfter(1.5f, "DestroyPartner");
}

Routine FirstSceneSet::StartBossFirstSkill() {
    _bossControl->SetState(FirstSceneBossControl::NowState::FirstAttack);
    co_await Seconds(patience);
    if (_firstState == DestroyPartner) PartnerOff();
}

void FirstSceneSet::PartnerBlink() {
    View().ShakeCamera(0.1f, 3);
    for (auto& partner : _partners) partner->StartBlink();
}

void FirstSceneSet::PartnerOff() {
    for (auto& partner : _partners) partner->SetActive(false);
    ChangeStateAfter(1, "MoveBoss");
}

void FirstSceneSet::PowerUp() {
    _playerModel->Play("run");
    _playerModel->speed = 1.2f;
    View().ShakeCamera(0.2f, 0.15f);
    _powerUpParticle->Play();
    _playerModel->SetPowerUp(true);
    View().SetStartPlayerSceneCamera();
}

Routine FirstSceneSet::StartSkillPlayer() {
    _playerModel->On("attack", {this, &FirstSceneSet::PlayerOnAttackHandle});
    AttackLoop();
    co_await Seconds(1.5f);
    _bossControl->_enemyModel->order = -6;  // or he would hide what rises from the ground
    for (int country = 0; country < int(std::size(countrySkills)) && _firstState != Die; ++country) {
        _playerModel->Play("skill");
        CreateCountrySkillType(Define::PartnerCountryType(country));
        co_await Seconds(1);
    }
    ChangeState("AttackSkillBoss");
}

void FirstSceneSet::PlayerOnAttackHandle() {
    HitBoss(0.03f, 0.05f);
    Field().Show("NormalMonsterHitedEffect", _bossControl->_stageCenterPoss->WorldPosition());
    Sound("HitSound");
}

Routine FirstSceneSet::AttackLoop() {
    while (_firstState != Die) {
        _playerModel->Play("attack");
        _attackParticle->Play();
        co_await Seconds(0.3f);
    }
}

void FirstSceneSet::CreateCountrySkillType(Define::PartnerCountryType country) {
    if (size_t(country) >= std::size(countrySkills)) return;
    auto& skill = countrySkills[size_t(country)];
    Vec2 feet = (skill.startsAtLord ? *_playerObj : _bossControl->object).WorldPosition();
    if (!skill.sound.empty()) Sound(skill.sound);
    if (auto* effect = PlayerSkillElement::Spawn(skill.effect, feet + Vec2{-0.2f, skill.height}))
        effect->object.Get<Animator>()->OnEvent += {this, [this](string_view event, string_view) {
            if (event == "OnColliderObj") HitBoss(0.2f, 0.15f);
        }};
}

void FirstSceneSet::HitBoss(float shake, float seconds) {
    _bossControl->_enemyModel->ChangeHitedColor();
    View().ShakeCamera(shake, seconds);
}

Routine FirstSceneSet::StartSkillBoss() {
    co_await Seconds(1);
    _bossControl->SetState(FirstSceneBossControl::NowState::Attack);
    co_await Seconds(patience);
    ChangeState("Die");
}

Routine FirstSceneSet::StartAllDie() {
    View().ShakeCamera(0.2f, 0.15f);
    Sound("Skill_50001");
    _playerModel->Play("death");
    _powerUpParticle->SetActive(false);
    _playerModel->SetPowerUp(false);
    co_await Seconds(1.5f);
    _isOver = true;
}
