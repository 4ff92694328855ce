/*
 * Fires a shot from a fixed point in the sky at the place where the enemy is now; the bullet flies
 * straight and does not follow him. A fault on the way is caught as text, reported, and returned
 * as false.
 */
#include "devtools/starter/ItemManager.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "devtools/starter/StarterScene.h"
#include "devtools/starter/field/EnemyObject.h"
#include "devtools/starter/field/Things.h"
#include "server/BackendManager.h"
#include "server/Fault.h"
#include "server/data/Item.h"

namespace InGameScene {

bool ItemManager::AttackEnemy(float atk) {
    constexpr Vec2 sky{-5, 5};
    constexpr float speed = 8;
    string fault = FaultOf([&] {
        // Enemy and sprite are read before Make, so a fault in either leaves no idle bullet in the
        // field.
        Vec2 way = StarterScene::Current().Process.GetEnemy()->Center() - sky;
        Sprite sprite = _randomBulletSpriteList.at(Random::Range(0, int(_randomBulletSpriteList.size())));
        Object& bullet = Make(_bulletLayout, StarterScene::Current().things);
        bullet.position = Vec3(sky);
        bullet.Get<BulletObject>()->Shoot(sprite, UpTowards(way), speed, atk);
    });
    if (!fault.empty()) Backend->SendBugReport("ItemManager", "AttackEnemy", fault);
    return fault.empty();
}

bool ItemManager::Use(int itemId) {
    if (string fault = FaultOf([&] { *Chart::Item->GetItem(itemId); }); !fault.empty())
        ::UI->AlertUI().OpenErrorUI("ItemManager", "Use", fault);
    return false;
}

}
