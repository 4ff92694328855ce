// A field without a fight, for trying figures, effects and the service's projects.
#include "battle/drops/ItemDropManager.h"
#include "devtools/panel/TestScene.layout.h"

#include "devtools/panel/Assets.h"
#include "devtools/panel/TestParts.h"
#include "engine/motion/figure/figure.h"
#include "engine/world/renderer.h"

class TestScene : public layout::TestScene {
    void Started() override {
        auto enemy = LoadAsset<EnemyScriptableData>("enemy");
        striker->Wear(Figure::Slot::Weapon, enemy.Weapon.name);
        striker->Wear(Figure::Slot::Helmet, enemy.Helmet.name);
        striker->Wear(Figure::Slot::Armor, enemy.Armor.name);
        auto drop = LoadAsset<ItemScriptableData>("item");
        ItemDropManager::instance->DropItem({drop});
        item->sprite = drop.dropItemSprite;
        gold->sprite = LoadAsset<GoldScriptable>("gold").dropItemSprite;
        if (!Object::FindAny<SpawnParticleOnTouch>()) Make("touch-particles");
    }
};
COMPONENT(TestScene);
