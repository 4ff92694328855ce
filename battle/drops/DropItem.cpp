#include "battle/drops/DropItem.h"

#include "battle/actors/PlayerControl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "core/res/PoolManager.h"
#include "records/Goods.h"
#include "server/data/Item.h"

COMPONENT(DropItem);

constexpr float jumpSeconds = 0.5f, restSeconds = 0.2f, pulseSeconds = 0.3f;
constexpr float jumpHeight = 0.8f, touchLen = 0.3f;

static const Control& Lord() { return *StageManager::instance->PlayerControl; }

DropItem* DropItem::Throw(int itemID, Vec2 from) {
    if (!Chart::Item->GetItem(itemID)) return nullptr;
    auto& drop = PoolManager::instance->Pop<DropItem>(*StageManager::instance->field->drops);
    drop.itemNum = itemID;
    drop.object.position = Vec3(from);
    drop.flySpeed = std::max(6.f, (Lord().centerPivot() - from).Length() / 0.2f * Lord().move->GetMoveSpeed() * 0.5f);
    drop.SetItemImage();
    drop.StartDropAnim();
    return &drop;
}

void DropItem::SetItemImage() {
    const auto& row = *Chart::Item->GetItem(itemNum);
    float size = row.UIItemSize * (itemNum == Goods::Gold ? 0.7f : 1.15f);  // coins come with every kill
    _icon->sprite = row.ItemSprite;
    _icon->object.scale = {size, size, 1};
}

void DropItem::StartDropAnim() {
    isFlying = _isTrigger = false;
    _from = object.position;
    _aside = Random::Range(-1.5f, 1.5f);
    _age = 0;
}

void DropItem::AfterUpdate() {
    _age += Time::delta;
    object.scale.x = object.scale.y = 1.1f - 0.1f * std::abs(std::fmod(_age / pulseSeconds, 2.f) - 1);
    if (!isFlying) {
        float way = std::min(_age / jumpSeconds, 1.f);
        object.position = Vec3(_from + Vec2{_aside * way, 4 * jumpHeight * way * (1 - way)});
        if (_age >= jumpSeconds + restSeconds) FlyingToPlayer();
        return;
    }
    Vec2 way = Lord().centerPivot() - Vec2(object.position);
    if (_isTrigger && way.Length() <= touchLen + flySpeed * Time::delta) return PoolManager::instance->Push(object);
    object.position = object.position + Vec3(Direction(way) * std::min(flySpeed * Time::delta, way.Length()));
}
