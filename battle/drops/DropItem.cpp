#include "battle/drops/DropItem.h"

#include "battle/actors/PlayerControl.h"
#include "battle/backdrop/Backdrop.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "core/res/PoolManager.h"
#include "records/Goods.h"
#include "server/data/Item.h"

COMPONENT(DropItem);

constexpr float leap = 0.5f, rest = 0.2f, flight = 0.3f;  // seconds

void DropItem::Throw(int itemID, Vec2 from) {
    auto row = Chart::Item->GetItem(itemID);
    if (!row) return;
    auto& drop = PoolManager::instance->Pop<DropItem>(*StageManager::instance->field->drops);
    float size = itemID == Goods::Gold ? 0.75f : 1.25f;
    drop._icon->sprite = row->ItemSprite;
    drop.object.scale = {size, size, 1};
    drop.object.position = Vec3(drop._from = from);
    drop._landing = {from.x + Random::Range(-1.5f, 1.5f), Backdrop::frontRow + Random::Range(0.1f, 0.6f)};
    drop._height = Random::Range(1.2f, 2.f);
    drop._age = 0;
}

void DropItem::Update() {
    _age += Time::delta;
    if (_age >= leap + rest + flight) return PoolManager::instance->Push(object);
    float up = std::min(_age / leap, 1.f), home = std::max((_age - leap - rest) / flight, 0.f);
    Vec2 thrown = Lerp(_from, _landing, up) + Vec2{0, 4 * _height * up * (1 - up)};
    object.position = Vec3(Lerp(thrown, StageManager::instance->PlayerControl->Center(), home * home));
}
