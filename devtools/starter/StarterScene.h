#pragma once
#include "devtools/starter/BuffManager.h"
#include "devtools/starter/ItemManager.h"
#include "devtools/starter/ProcessManager.h"
#include "devtools/starter/StarterScene.layout.h"
#include "records/dormant/ItemInventory.h"
#include "records/dormant/Weapons.h"

using WeaponItem = BackendData::GameData::WeaponInventory::Item;

// The starter template, a small tap shooter. This starts its parts and joins them; its tables are never saved.
class StarterScene : public layout::StarterScene {
public:
    InGameScene::ItemManager Item;
    InGameScene::ProcessManager Process;
    InGameScene::BuffManager Buff;
    BackendData::GameData::ItemInventory ItemInventory;
    BackendData::GameData::WeaponInventory::Manager WeaponInventory;
    BackendData::GameData::WeaponEquip::Manager WeaponEquip;

    static StarterScene& Current() { return static_cast<StarterScene&>(*current); }
    void AddItem(int itemID, int count);
    string AddWeapon(int weaponId);
    void ChangeEquip(int position, const string& prevWeaponId, const string& myWeaponId);
    void LevelUpWeapon(const string& myWeaponId);
    string WeaponAt(int position) const;  // its id; empty for none
    void Quit();

    // Account.cpp
    Routine SaveByHand();
    Routine LogOut();

private:
    void Started() override;
    void Update() override;
    void ShowStage(const Chart::Stage::Item& stage);
    void MeetEnemy(EnemyObject& enemy);
    void ArmGuns();

    Ref<EnemyObject> _enemy;  // until he falls
};
