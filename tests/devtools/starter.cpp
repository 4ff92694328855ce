/*
 * Plays the starter scene and checks its buffs, guns, enemies, drops and bottom bar. The fixture
 * installs the tools, opens the scene and runs it briefly, so that the tests find it in place
 * through Scene(). They then call its parts directly and let game time pass before they look.
 */
#include "devtools/panel/DevTools.h"
#include "devtools/starter/GameManager.h"
#include "devtools/starter/StarterScene.h"
#include "devtools/starter/field/EnemyObject.h"
#include "devtools/starter/field/Player.h"
#include "devtools/starter/screens/InGameUI_BottomUI.h"
#include "devtools/starter/screens/InGameUI_Items.h"
#include "records/Goods.h"
#include "tests/app/Started.h"

class Starter : public Playing {
protected:
    Starter() {
        DevTools::Install();
        SideScene::Open("StarterScene");
        Run(0.1f);
    }
    static StarterScene& Scene() { return StarterScene::Current(); }
};

TEST_F(Starter, ABuffAddsOrMultipliesUntilItsTimeIsUp) {
    using Buff = InGameScene::Buff;
    using enum Buff::BuffStatType;
    auto& buffs = Scene().Buff;
    EXPECT_TRUE(buffs.StartBuff(Gold, 2, 2, Buff::BuffAdditionType::Multi));
    EXPECT_TRUE(buffs.StartBuff(Exp, 2, 5, Buff::BuffAdditionType::Plus));
    // A second gold buff is refused while the first runs, whatever its size or kind. Gold is
    // doubled from 10 to 20 for two seconds; Exp gains 2 for five, so it still reads 12 after 2.2
    // seconds.
    EXPECT_FALSE(buffs.StartBuff(Gold, 9, 9, Buff::BuffAdditionType::Plus));
    EXPECT_EQ(buffs.GetBuffedStat(Gold, 10), 20);
    Run(2.2f);
    EXPECT_EQ(buffs.GetBuffedStat(Gold, 10), 10);
    EXPECT_EQ(buffs.GetBuffedStat(Exp, 10), 12);
    EXPECT_TRUE(buffs.StartBuff(Gold, 2, 2, Buff::BuffAdditionType::Multi));
}

TEST_F(Starter, AGunWaitsThreeSecondsAndOneWithoutNumbersHoldsItsFire) {
    Scene()._player->_weaponArray[1]->ActiveGun({"bare", 1, *Chart::Equipment->GetItem(1)}, "BulletObject");
    // A Ref turns false once its object is gone, which the wall test relies on.
    Ref<EnemyObject> enemy = Scene().Process.GetEnemy();
    Scene()._player->SetNewEnemy(enemy);
    Run(2.8f);
    EXPECT_FALSE(Find("BulletObject"));
    Run(0.9f);
    EXPECT_EQ(enemy->Hp, 20);
    EXPECT_FALSE(Find("BulletObject"));

    EXPECT_TRUE(Scene().Item.AttackEnemy(10));
    Run(1.2f);
    EXPECT_EQ(enemy->CurrentEnemyState, EnemyObject::EnemyState::Dead);
    Scene().Item._randomBulletSpriteList.clear();
    // With no sprite left to pick for the bullet, the attack has to report false instead of
    // failing.
    EXPECT_FALSE(Scene().Item.AttackEnemy(10));
}

TEST_F(Starter, AnEnemyWhoTouchesTheWallIsGoneAtOnce) {
    Ref<EnemyObject> enemy = Scene().Process.GetEnemy();
    Run(1.5f);
    // Placed right on the enemy, so the touch comes within the next 0.1 seconds wherever it has
    // walked.
    Make("bullet-wall", Scene().things).position = enemy->object.position;
    Run(0.1f);
    EXPECT_FALSE(enemy);
}

TEST_F(Starter, DropsAndItemsGoWhereTheyBelongAndTheBarNamesItsFaults) {
    double gold = Goods::Owned(Goods::Gold);
    // The ordinary item and the unknown number must pass without an error; the gold alone is
    // counted.
    for (int itemID : {Goods::Gold, 1001, 987654}) InGameScene::GameManager::UpdateGetDropItem(itemID, 3);
    EXPECT_EQ(Goods::Owned(Goods::Gold), gold + 3);

    InGameUI_BottomUI& bar = *Scene()._bottomUI;
    auto& inventory = bar.GetUI<InGameUI_ItemInventory>();
    for (int itemID : {5002, 5002}) InGameScene::GameManager::UpdateItemInventory(itemID, 1);
    inventory.DeleteUseItem(5012);
    Run(0.1f);
    // Two additions of the same item share one entry, and deleting an item that was not added here
    // does no harm.
    EXPECT_EQ(inventory.object.Children().size(), 1);
    EXPECT_HAS(ErrorOf([&] { InGameScene::GameManager::UpdateItemInventory(987654, 1); }),
               "UpdateItemInventory(987654, 1) 중 에러");
    // Screens count from 0, so with four of them number 4 is the first that does not exist.
    EXPECT_HAS(ErrorOf([&] { bar.ChangeUI(4); }), "시도된 UI : 4번\n전체 Bottom UI 개수 : 4");
    EXPECT_EQ(ErrorOf([&] { bar.GetUI<InGameUI_BottomUIBase>(); }), "InGameUI_BottomUIBase가 존재하지 않습니다.");
}
