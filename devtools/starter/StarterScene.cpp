/*
 * Joins the template's parts. Update watches the enemy each frame; at his death it drops an item
 * and asks Process for the next one, who arrives through OnNewEnemy in MeetEnemy. Items and
 * weapons go into the scene's tables first and then to the screens. A change of equipment or level
 * ends in ArmGuns, which sets the guns anew from the tables.
 */
#include "devtools/starter/StarterScene.h"

#include "battle/backdrop/BackgroundScrolling.h"
#include "devtools/starter/field/Clouds.h"
#include "devtools/starter/field/EnemyObject.h"
#include "devtools/starter/field/Player.h"
#include "devtools/starter/screens/InGameUI_BottomUI.h"
#include "devtools/starter/screens/InGameUI_Enemy.h"
#include "devtools/starter/screens/InGameUI_Equip.h"
#include "devtools/starter/screens/InGameUI_Items.h"

COMPONENT(StarterScene);

constexpr string_view bullet = "BulletObject";
constexpr int firstWeapon = 1, firstItem = 5012, gold = 5001;
constexpr float tapAttack = 5;

// The table leaves a weapon's numbers at 0, with which no gun fires.
static void SetStats(WeaponItem& weapon) {
    auto& stat = weapon.GetCurrentWeaponStat();
    // Rounded before the level multiplies: a MainStatValue of 1.25 at level 2 gives 63 * 2 = 126.
    stat.Atk = std::round(50 * weapon.GetWeaponChartData().MainStatValue) * weapon.WeaponLevel;
    stat.Spd = 6;
    stat.Delay = 1;
}

void StarterScene::Started() {
    // The handlers are joined before StartGame, which raises both events at once.
    Process.OnStageStart += {this, &StarterScene::ShowStage};
    Process.OnNewEnemy += {this, &StarterScene::MeetEnemy};
    sky->down += {this, [this] {
        if (_enemy) Item.AttackEnemy(tapAttack);
    }};

    Item.Init(bullet);
    Item._randomBulletSpriteList = {{"fx-orb"}, {"fx-arrow"}};
    Buff.Init();
    _cloudManager->Init();
    _player->Init(bullet);
    _bottomUI->Init();
    _bottomUI->GetUI<InGameUI_Shop>().ShowSamples();
    AddItem(firstItem, 1);
    // The player's Init has filled the gun list by now; without it ArmGuns would find no gun to
    // arm.
    ChangeEquip(0, "", AddWeapon(firstWeapon));
    Process.Init(*_player, *things);
    Process.StartGame();
}

void StarterScene::Update() {
    if (!_enemy) return;
    if (_enemy->Hp != _enemyUI->CurrentHp()) _enemyUI->SetCurrentHp(_enemy->Hp);
    if (_enemy->CurrentEnemyState != EnemyObject::EnemyState::Dead) return;
    // _enemy is cleared before RespawnNextEnemy, which may set the new one through MeetEnemy.
    // Clearing it also keeps the drop to one for each death.
    Process.DropItem(std::exchange(_enemy, {})->Center(), gold);
    _player->SetNewEnemy(nullptr);
    _enemyUI->ShowUI(false);
    Process.RespawnNextEnemy();
}

void StarterScene::Quit() {
    _enemy = {};
    // The empty action replaces that of a walk under way, and StopRoutines ends a fade already
    // begun, so neither starts another stage.
    _player->SetMove(Player::MoveState::None, {});
    Process.StopRoutines();
    Leave();
}

void StarterScene::ShowStage(const Chart::Stage::Item& stage) {
    backdrop->Init(Text("Stage_{0:02}", stage.StageAct));
    _titleText->text = Chart::Stage->GetFullStageName(stage.StageLevel);
    Tween::Fade(*_title, 1, 0.5f);
    Tween::Fade(*_title, 0, 0.5f, {.delay = 2});
}

void StarterScene::MeetEnemy(EnemyObject& enemy) {
    _enemy = &enemy;
    _player->SetNewEnemy(&enemy);
    _enemyUI->SetEnemyInfo(enemy.Name, enemy.MaxHp);
    _enemyUI->ShowUI(true);
}

void StarterScene::AddItem(int itemID, int count) {
    ItemInventory.AddItem(itemID, count);
    _bottomUI->GetUI<InGameUI_ItemInventory>().UpdateUI(itemID, count);
}

string StarterScene::AddWeapon(int weaponId) {
    string myWeaponId = WeaponInventory.AddWeapon(weaponId);
    SetStats(*WeaponInventory.GetWeapon(myWeaponId));
    _bottomUI->GetUI<InGameUI_Equip>().AddWeaponObjectInInventoryUI(myWeaponId);
    return myWeaponId;
}

void StarterScene::LevelUpWeapon(const string& myWeaponId) {
    WeaponItem& weapon = *WeaponInventory.GetWeapon(myWeaponId);
    weapon.LevelUp();
    SetStats(weapon);
    // A gun holds its own copy of the weapon, so the new numbers reach it only this way.
    ArmGuns();
}

string StarterScene::WeaponAt(int position) const {
    for (auto& [myWeaponId, held] : WeaponEquip.Dictionary())
        if (held == position) return myWeaponId;
    return {};
}

void StarterScene::ChangeEquip(int position, const string& prevWeaponId, const string& myWeaponId) {
    WeaponEquip.ChangeEquip(position, prevWeaponId, myWeaponId);
    _bottomUI->GetUI<InGameUI_Equip>().UpdateUI(prevWeaponId, myWeaponId);
    ArmGuns();
}

void StarterScene::ArmGuns() {
    for (int position = 0; WeaponObject * gun : _player->_weaponArray) {
        if (WeaponItem* weapon = WeaponInventory.GetWeapon(WeaponAt(position++)))
            gun->ActiveGun(*weapon, _player->_bulletLayout);
        else gun->ReleaseGun();
    }
    // SetNewEnemy skips inactive guns, so one that was just activated may lack the present target
    // until this call.
    _player->SetNewEnemy(_enemy);
}
