#include "screens/shared/RouletteWheel.h"

#include "core/res/SoundManager.h"
#include "core/ui/items/UI_ItemItem.h"

class RouletteField : public layout::RouletteField {};
COMPONENT(RouletteField);
COMPONENT(RouletteWheel);

static float AngleOf(int rouletteNum) { return 360.f / RouletteWheel::FieldCount * float(rouletteNum - 1); }

void RouletteWheel::AddPrize(int rouletteNum, int itemNum, float count) {
    auto& field = _fields.Add();
    field.object.rotation = -AngleOf(rouletteNum);
    field.prize->SetItem(itemNum, count);
    field.prize->_itemCountText->text.insert(0, "x ");
}

Routine RouletteWheel::Turn(int rouletteNum, bool isSkipped) {
    constexpr float turns = 8, seconds = 3.5f;
    if (!isSkipped) {
        SoundManager::instance->PlaySound("RoulletSound");
        float start = _circle->object.rotation, turn = turns * 360 + AngleOf(rouletteNum) - start;
        int slowing = Random::Range(3, 5);  // fast at once, as it sounds, and still for a moment before the prize
        for (float timer = 0; timer < seconds; timer += Time::delta) {
            _circle->object.rotation = start + turn * (1 - std::pow(1 - timer / seconds, slowing));
            co_await NextFrame();
        }
    }
    _circle->object.rotation = AngleOf(rouletteNum);
}
