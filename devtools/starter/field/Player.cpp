/*
 * Walks the player between fixed points while his guns fire on their own. SetMove stores a goal
 * and an action; Update walks there and runs the action on arrival. Each gun turns to its enemy
 * every frame and, once reloaded, sends a bullet with its weapon's numbers, changed by the scene's
 * buffs.
 */
#include "devtools/starter/field/Player.h"

#include "battle/models/PlayerModel.h"
#include "devtools/starter/StarterScene.h"
#include "devtools/starter/field/EnemyObject.h"
#include "devtools/starter/field/Things.h"

COMPONENT(WeaponObject);

void WeaponObject::ActiveGun(const WeaponItem& weaponInventoryData, string_view bulletLayout) {
    _weaponData = weaponInventoryData;
    _bulletLayout = bulletLayout;
    _gunSprite->sprite = {std::to_string(_weaponData.WeaponChartId)};
    SetActive(true);
}

void WeaponObject::ReleaseGun() {
    _gunSprite->sprite = {};
    SetActive(false);
}

void WeaponObject::SetEnemy(EnemyObject* enemyItem) { _enemy = enemyItem; }

void WeaponObject::Update() {
    if (!_enemy) return;
    _gunSprite->object.rotation = UpTowards(_enemy->Center() - Vec2(object.WorldPosition()));
    if ((_currentTime += Time::delta) <= _reloadingTime) return;
    _currentTime = 0;
    Shoot();
}

void WeaponObject::Shoot() {
    using Stat = InGameScene::Buff::BuffStatType;
    auto& stat = _weaponData.GetCurrentWeaponStat();
    if (stat.Spd <= 0 || stat.Delay <= 0) return;  // it would fire each frame, bullets that never leave
    StarterScene& scene = StarterScene::Current();
    // The wait is set at each shot: a delay of 1 with a factor of 0.5 gives 0.5. A buff begun
    // during a wait shortens only the next one.
    _reloadingTime = float(scene.Buff.GetBuffedStat(Stat::Delay, stat.Delay));
    Object& bullet = Make(_bulletLayout, scene.things);
    bullet.position = object.WorldPosition();
    bullet.Get<BulletObject>()->Shoot(_bulletImageSprite, _gunSprite->object.rotation, stat.Spd,
                                      float(scene.Buff.GetBuffedStat(Stat::Atk, stat.Atk)));
}

COMPONENT(Player);

constexpr float ground = 1.7f, moveSpeed = 10;

void Player::Init(string_view bulletLayout) {
    _bulletLayout = bulletLayout;
    auto guns = object.GetAllBelow<WeaponObject>();
    // The order found here gives the positions by which ArmGuns hands out weapons.
    _weaponArray.assign(guns.begin(), guns.end());
    model->InitModel();
}

void Player::SetNewEnemy(EnemyObject* newEnemy) {
    for (WeaponObject* gun : _weaponArray)
        if (gun->IsActive()) gun->SetEnemy(newEnemy);
}

void Player::SetMove(MoveState state, PlayerAfterMove playerAfterMove) {
    _moveState = state;
    _playerAfterMove = std::move(playerAfterMove);
    _destination = {state == MoveState::MoveToAttack ? -1.5f : 4, ground};
    model->Play(state == MoveState::None ? "idle" : "run");
}

void Player::Update() {
    if (_moveState == MoveState::None || !WalkTowards(object, _destination, moveSpeed)) return;
    // The action runs before the reset below, so a move that it started at once would be lost;
    // FadeIntoNextStage starts its own only after the fades.
    _playerAfterMove();
    // From here he walks in, from -4 to -1.5, at the next MoveToAttack.
    if (_moveState == MoveState::MoveToNextStage) object.position = {-4, ground};
    SetMove(MoveState::None, {});
}
