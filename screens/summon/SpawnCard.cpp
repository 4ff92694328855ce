#include "screens/summon/SpawnCard.h"

#include "core/defs/Display.h"
#include "core/ui/items/ItemCard.h"
#include "engine/motion/particles.h"

COMPONENT(SpawnCard);

using namespace Define;

void SpawnCard::Dress(string_view grade, bool hasEffect) {
    _groundImage->sprite = {Text("CardBG_{0}", grade)};
    _frameImage->sprite = {Text("CardFront_{0}", grade)};
    _effectName = hasEffect ? Text("FX_{0}", grade) : "";
    Define::Util::SetRewardImageSize(_itemImage->object, ItemType::Equipment,
                                     EnumEquipmentType::None);  // clear of the frame
    if (particleObj) particleObj->Destroy();
    _omen->SetActive(false);
    Tween::Stop(*canvasGroup);
    canvasGroup->scale = {1, 1, 1};
}

void SpawnCard::ShowStill(const Sprite& picture, string_view name, string_view grade) {
    Dress(grade, false);
    _growTime = 0.5f;
    _itemImage->sprite = picture;
    _itemNameText->text = name;
    _itemNameText->color = GradeNameColorDict[grade];
}

void SpawnCard::SetWidth(float width) {
    object.box.axes[Box::Across].size = Box::Length::Units(width);
    _itemNameText->size = std::max(28.f, width * 0.14f);
    _omen->object.scale = {width / 200, width / 200, 1};
}

void SpawnCard::Conceal(bool isRare) {
    canvasGroup->scale = {0, 0, 1};
    _omen->SetActive(isRare);
}

void SpawnCard::StartTweenSize() {
    Tween::Scale(*canvasGroup, 1, _growTime, {.ease = Ease::OutBack, .realTime = true});
}

void SpawnCard::Flash() {
    Tween::Stop(fadeInImage->object);
    fadeInImage->object.alpha = 1;
    Tween::Fade(fadeInImage->object, 0, 0.3f, {.realTime = true});
    if (!_effectName.empty()) particleObj = &Make(_effectName, &object);
}
