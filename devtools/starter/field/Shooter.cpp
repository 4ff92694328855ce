/*
 * Walks the player on request and lets his weapons fire by themselves. A weapon object stands for
 * a position, not for one weapon: it looks up what is equipped there each frame, and redraws its
 * picture when the belongings change. Its shots go through ProcessManager.
 */
#include "devtools/starter/field/Shooter.h"

#include "battle/models/PlayerModel.h"
#include "devtools/starter/ProcessManager.h"
#include "devtools/starter/field/EnemyObject.h"
#include "devtools/starter/field/Things.h"

COMPONENT(Shooter);

class WeaponObject : public layout::WeaponObject {
public:
    // From 0 to 2, and set before Started, which takes the place from it.
    int position = 0;

private:
    void Started() override {
        constexpr Vec2 places[] = {{1.3f, 1.1f}, {0.9f, 2.3f}, {-1.1f, 1.9f}};
        object.position = Vec3(places[position]);
        ProcessManager::Current().belongings.OnChange += {this, &WeaponObject::Show};
        Show();
    }

    // Null for an empty position. The pointer leads into a vector that can grow with a purchase,
    // so it is fetched anew each time and not kept.
    const Starter::Weapon* Held() const {
        auto& belongings = ProcessManager::Current().belongings;
        int weapon = belongings.WeaponEquip[position];
        return weapon == belongings.none ? nullptr : &belongings.WeaponInventory[weapon];
    }

    void Show() { _gunSprite->sprite = {Held() ? std::to_string(Held()->WeaponChartId) : ""}; }

    void Update() override {
        ProcessManager& process = ProcessManager::Current();
        auto* weapon = Held();
        EnemyObject* enemy = process.GetEnemy();
        if (!weapon || !enemy) return;
        Vec2 place = object.WorldPosition();
        object.rotation = DegreesOf(enemy->Center() - place);
        _currentTime += Time::delta;
        // The delay is asked for each frame, so a buff begun during the wait counts at once: 1.2
        // halved is 0.6.
        if (_currentTime <= process.buffs.GetBuffedStat(Starter::BuffManager::Delay, weapon->Delay())) return;
        _currentTime = 0;
        process.Shoot(place, {"fx-arrow"}, weapon->Spd(), weapon->Atk());
    }

    float _currentTime = 0;
};
COMPONENT(WeaponObject);

void Shooter::Started() { model->InitModel(); }

Routine Shooter::WalkTo(float x) {
    constexpr float moveSpeed = 10;
    model->Play("run");
    // Distance over speed, with linear ease, keeps the pace even: 2.5 units take 0.25 seconds.
    co_await Tween::Move(object, {x, object.position.y}, std::abs(x - object.position.x) / moveSpeed,
                         {.ease = Ease::Linear});
    model->Play("idle");
}
