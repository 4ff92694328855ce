/*
 * Declares the player and his guns. The player walks when told and passes the enemy on to the
 * active guns; each gun then aims, waits and shoots in its own Update.
 */
#pragma once
#include "devtools/starter/field/Player.layout.h"
#include "records/dormant/Weapons.h"

class EnemyObject;

// Floats beside the player, and aims and fires by itself.
class WeaponObject : public layout::WeaponObject {
public:
    void ActiveGun(const BackendData::GameData::WeaponInventory::Item& weaponInventoryData, string_view bulletLayout);
    void ReleaseGun();
    void SetEnemy(EnemyObject* enemyItem);

private:
    void Update() override;
    void Shoot();

    Ref<EnemyObject> _enemy;
    // In seconds: the first shot waits 3, later ones the weapon's delay.
    float _reloadingTime = 3, _currentTime = 0;
    string _bulletLayout;
    Sprite _bulletImageSprite{"fx-arrow"};
    // A copy, so a changed weapon must be passed in again with ActiveGun.
    BackendData::GameData::WeaponInventory::Item _weaponData;
};

// The template's player.
class Player : public layout::Player {
public:
    enum class MoveState { None, MoveToAttack, MoveToNextStage };
    using PlayerAfterMove = Action<>;

    vector<Ref<WeaponObject>> _weaponArray;
    string _bulletLayout;

    void Init(string_view bulletLayout);
    void SetWeapon() {}
    void SetNewEnemy(EnemyObject* newEnemy);
    void SetMove(MoveState state, PlayerAfterMove playerAfterMove);

private:
    void Update() override;

    Vec3 _destination;
    MoveState _moveState = MoveState::None;
    // Run on arrival and then cleared; a new SetMove replaces it unrun.
    PlayerAfterMove _playerAfterMove;
};
