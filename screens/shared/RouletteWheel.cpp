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
}

Routine RouletteWheel::Turn(int rouletteNum, bool isSkipped) {
    constexpr float turns = 8, seconds = 3.5f;
    if (!isSkipped) {
        SoundManager::instance->PlaySound("RoulletSound");
        co_await Tween::To(_circle->object, _circle->object.rotation, turns * 360 + AngleOf(rouletteNum), seconds,
                           {.ease = Ease::OutQuint, .realTime = true});
    }
    _circle->object.rotation = AngleOf(rouletteNum);
}
