#include "scene/intro/FirstSceneSet.h"

#include "battle/backdrop/Backdrop.h"
#include "battle/models/Model.h"
#include "battle/skills/PlayerSkillElement.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "core/res/SoundManager.h"
#include "engine/motion/animator.h"
#include "engine/motion/particles.h"
#include "records/account/UserServerData.h"
#include "records/profile/UserData.h"
#include "scene/intro/FirstScenePartnerControl.h"
#include "server/data/ConstValue.h"

COMPONENT(FirstSceneSet);

namespace {

constexpr float rideSpeed = 5, stopLen = 6, strikeLen = 3.5f;
constexpr Tween::How riding = {.ease = Ease::Linear, .bySpeed = true};

// Where each marches and where he fights, counted from the lord.
constexpr struct {
    int partnerID;
    float y, march, fight;
} cast[] = {{2028, -2.95f, -1.6f, 3.9f},  {2027, -1.3f, -1.9f, 3.8f},  {2026, -2.15f, -3.0f, 2.9f},
            {1027, -3.05f, -3.7f, 2.0f},  {3028, -1.25f, -3.9f, 1.9f}, {2024, -1.35f, -5.6f, -1.7f},
            {3029, -2.15f, -4.9f, -2.6f}, {4028, -3.0f, -5.7f, -1.5f}};

constexpr struct {
    string_view effect, sound;
    float height;
    bool startsAtLord = false;
} countrySkills[] = {{"WeeSkill 1", "Skill_Wee", 1.7f},
                     {"ChokSkill 1", "", 0.3f},
                     {"OhSkill 1", "Skill_Oh", 0.2f, true},
                     {"GunSkill 1", "Skill_Gun", 0.88f}};

CameraManager& View() { return *StageManager::instance->cameraManager; }
void Sound(string_view name) { SoundManager::instance->PlaySound(name); }

Animator* Spawn(string_view effect, Vec2 place, float scale) {
    Object& made = PlayerSkillElement::Spawn(effect, place)->object;
    made.scale = {scale, scale, 1};
    return made.Get<Animator>();
}

}

bool FirstSceneSet::IsDue() {
    return !UserServerData->IsEndFirstScene && UserData->ClearStage == 0 &&
           Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_START_SCENE, 0)) != 0;
}

Routine FirstSceneSet::Play() {
    Dress();
    co_await RideUp();
    co_await CommandPartners();
    co_await DestroyPartners();
    co_await Charge();
    Routine attacks = AttackLoop();
    co_await CastCountrySkills();
    co_await BossCasts();
    Sound("Skill_50008");
    co_await Cue(Spawn("BossSkill", LordsPlace(), 1), "SkillHit");
    attacks.Stop();
    co_await Die();
}

void FirstSceneSet::Dress() {
    StageManager::instance->field->backdrop->Show("Stage_01");
    _playerModel->ChangeModelByRankNum(9, 39);
    _playerModel->ChangeModelByHorse(4);
    _enemyModel->ShowEnemy(4025);
    for (size_t i = 0; i < std::size(cast); ++i) {
        _partners[i]->ShowPartner(cast[i].partnerID);
        _partners[i]->object.position = {cast[i].march, cast[i].y};
    }
    View().followObj = _focus;
    View().mainCamera->size = 3.4f;
    _ahead = -1.8f;
}

Routine FirstSceneSet::RideUp() {
    Look(1, 4.4f, 3);
    co_await Tween::To(*_band, _band->position.x, _stageBossObj->position.x - stopLen, rideSpeed, riding);
    _playerModel->Play("idle");
    for (auto& partner : _partners) partner->_anim->Play("idle");
    _enemyModel->Play("skill");
    Sound("Skill_50013");
    View().ShakeCamera(0.08f, 0.6f);
    Look(1.6f, 4.4f, 1);
    co_await Seconds(1);
}

Routine FirstSceneSet::CommandPartners() {
    _playerModel->Play("skill");
    Sound("Skill_50011");
    for (size_t i = 0; i < std::size(cast); ++i) _partners[i]->Charge(cast[i].fight, BossChest());
    Look(2.3f, 4, 1.5f);
    co_await Seconds(2.2f);
}

Routine FirstSceneSet::DestroyPartners() {
    co_await BossCasts();
    Ref<Animator> storm = Spawn("BossFirstSkill", LordsPlace() + Vec2{0.9f, 0}, 1);
    Look(2, 4.3f, 0.6f);
    co_await Cue(storm, "StartPartnerFade");
    Flash(Color::Hex(0xE0C8FF, 0.75f), 0.3f);
    Sound("Skill_50012");
    View().ShakeCamera(0.1f, 3);
    for (auto& partner : _partners) partner->StartBlink();
    co_await Seconds(1.4f);
    Sound("Skill_50012");
    co_await Cue(storm, "PartnerDestroy");
    for (auto& partner : _partners) Tween::Fade(partner->object, 0, 0.5f);
    co_await Seconds(0.5f);
    for (auto& partner : _partners) partner->SetActive(false);
}

Routine FirstSceneSet::Charge() {
    _playerModel->Play("skill");
    _playerModel->tint = Color::Hex(0xFFCDBE);
    _powerUpParticle->Play();
    Sound("RangeSound");
    Flash(Color::Hex(0xFFB060, 0.5f), 0.4f);
    View().ShakeCamera(0.2f, 0.15f);
    Look(2.2f, 3.7f, 0.5f, Ease::OutBounce);
    co_await Seconds(0.9f);
    _playerModel->speed = 1.2f;
    _playerModel->Play("run");
    co_await Tween::To(*_band, _band->position.x, _stageBossObj->position.x - strikeLen, rideSpeed, riding);
}

Routine FirstSceneSet::AttackLoop() {
    _playerModel->On("attack", {this, [this] {
        _attackParticle->Play();
        StageManager::instance->field->Show("NormalMonsterHitedEffect", BossChest());
        Sound("HitSound");
        HitBoss(0.03f, 0.05f);
    }});
    for (;;) {
        if (_playerModel->State() != "skill") _playerModel->Play("Attack");
        co_await Seconds(0.3f);
    }
}

Routine FirstSceneSet::CastCountrySkills() {
    constexpr float scale = 1.25f;  // to the size of the boss
    co_await Seconds(1.5f);
    Look(2.2f, 4.3f, 0.5f);
    _enemyModel->order = -6;  // or he would hide what rises from the ground
    for (auto& skill : countrySkills) {
        _playerModel->Play("skill");
        if (!skill.sound.empty()) Sound(skill.sound);
        Vec2 feet = skill.startsAtLord ? LordsPlace() : Vec2(_stageBossObj->position);
        Animator* effect = Spawn(skill.effect, feet + Vec2{-0.2f, skill.height * scale}, scale);
        effect->OnEvent += {this, [this](string_view event, string_view) {
            if (event == "OnColliderObj") HitBoss(0.2f, 0.15f);
        }};
        co_await Seconds(1);
    }
    co_await Seconds(0.6f);
}

Routine FirstSceneSet::Die() {
    _powerUpParticle->Stop();
    _playerModel->tint = White;
    _playerModel->speed = 0.6f;
    _playerModel->Play("death");
    Sound("Skill_50001");
    Flash(Color::Hex(0xF4E8FF, 0.85f), 0.35f);
    View().ShakeCamera(0.3f, 0.4f);
    Look(1, 3.7f, 2.5f);
    co_await Seconds(0.9f);
    _enemyModel->Play("victory");
    co_await Seconds(0.9f);
}

Routine FirstSceneSet::BossCasts() {
    _enemyModel->Play("skill");
    co_await Seconds(0.4f);
}

Routine FirstSceneSet::Cue(Ref<Animator> effect, string event) {
    _isCued = false;
    effect->On(event, {this, [this] { _isCued = true; }});
    co_await Until([this] { return _isCued; });
}

void FirstSceneSet::HitBoss(float shake, float seconds) {
    _enemyModel->PlayOnTop("hit");
    View().ShakeCamera(shake, seconds);
}

void FirstSceneSet::Look(float aheadOfLord, float size, float seconds, Ease ease) {
    Tween::Stop(object);
    Tween::To(object, _ahead, aheadOfLord, seconds, {.ease = Ease::InOutQuad});
    Tween::To(object, View().mainCamera->size, size, seconds, {.ease = ease});
}

void FirstSceneSet::Flash(Color color, float seconds) {
    _flash->color = color;
    _flash->object.alpha = 1;
    Tween::Fade(_flash->object, 0, seconds);
}

void FirstSceneSet::Update() { _focus->position.x = _band->position.x + _ahead; }

Vec2 FirstSceneSet::LordsPlace() const { return Vec2(_band->position + _playerObj->position); }
Vec2 FirstSceneSet::BossChest() const { return Vec2(_stageBossObj->position) + Vec2{-0.5f, 1.9f}; }
