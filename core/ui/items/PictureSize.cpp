/*
 * Turns the kind of an item into insets, tilt and scale for its picture, all of them written by
 * Apply. Insets are given in units of a reference frame and stored as shares, so they hold at
 * whatever size the frame really has. The public functions choose the reference frame and the
 * numbers. The one that takes both kinds lets equipment go first and sends most of the rest on to
 * the others.
 */
#include "core/ui/items/PictureSize.h"

#include "core/defs/Constants.h"

namespace Define::Util {

namespace {

struct Fit {
    float inset = 0, raised = 0;  // in a frame of the size that goes with it
    float rotation = 0;
    Vec3 scale{1, 1, 1};
};
constexpr float largeFrame = 500, smallFrame = 330, shopFrame = 220;
constexpr float rim = 0.06f;  // the share of a frame that its border takes

// Partners' scales are meant for a figure that takes half of its picture. Portraits fill theirs.
constexpr Vec3 OfPortrait(Vec3 scale) { return {scale.x / 2, scale.y / 2, 1}; }
constexpr Fit tilted{.rotation = -45}, partner{.raised = 20, .scale = OfPortrait(PartnerScale)};

// An inset of 50 in a frame of 500 gives each side 0.06 + 50 / 500 = 0.16 of the frame. Raising
// takes from the top what it adds below, so the picture moves up and keeps its height.
void Apply(Object& picture, float frame, Fit fit) {
    float inset = rim + fit.inset / frame, raised = fit.raised / frame;
    auto& [across, down] = picture.box.axes;
    across.near = across.far = Box::Length::Share(inset);
    down.near = Box::Length::Share(inset - raised);
    down.far = Box::Length::Share(inset + raised);
    // Written for plain fits too, so that a picture used again loses the tilt or scale of the item
    // before.
    picture.rotation = fit.rotation;
    picture.scale = fit.scale;
}

void FitKind(Object& picture, ItemType type, float frame, float goodsInset) {
    if (type == ItemType::Partner) Apply(picture, frame, partner);
    else if (type == ItemType::Costume) Apply(picture, frame, {15});
    else if (type == ItemType::Goods || type == ItemType::Array || type == ItemType::Event)
        Apply(picture, frame, {goodsInset});
}

void FitEquipment(Object& picture, EnumEquipmentType type, float frame, float inset) {
    if (type != EnumEquipmentType::None) Apply(picture, frame, type == EnumEquipmentType::Weapon ? tilted : Fit{inset});
}

}

void SetRewardImageSize(Object& picture, ItemType itemType) { FitKind(picture, itemType, largeFrame, 50); }
void SetRewardImageSize(Object& picture, EnumEquipmentType equipmentType) {
    FitEquipment(picture, equipmentType, largeFrame, 40);
}

void SetRewardImageSizeVer02(Object& picture, ItemType itemType) {
    // An empty fit leaves only the rim, so these two reach up to the border.
    if (itemType == ItemType::Skill || itemType == ItemType::PartnerRandom) Apply(picture, smallFrame, {});
    else FitKind(picture, itemType, smallFrame, 30);
}
void SetRewardImageSizeVer02(Object& picture, EnumEquipmentType equipmentType) {
    FitEquipment(picture, equipmentType, smallFrame, 25);
}

// A partner's scale comes out as 3 / 2 = 1.5 across and 2.5 / 2 = 1.25 down.
void SetShopRewardItemSize(Object& picture, ItemType itemType) {
    if (itemType == ItemType::Equipment) Apply(picture, shopFrame, tilted);
    else if (itemType == ItemType::Goods) Apply(picture, shopFrame, {20});
    else if (itemType == ItemType::Partner) Apply(picture, shopFrame, {10, 10, 0, OfPortrait({3, 2.5f, 0})});
}

// Equipment without a type is fitted as goods, 30 in a frame of 330, because
// SetRewardImageSizeVer02 has no rule for ItemType::Equipment and would leave the picture as it
// was.
void SetRewardImageSize(Object& picture, ItemType itemType, EnumEquipmentType equipmentType) {
    if (equipmentType != EnumEquipmentType::None) SetRewardImageSize(picture, equipmentType);
    else if (itemType == ItemType::Partner) SetRewardImageSize(picture, itemType);
    else if (itemType == ItemType::Skill) Apply(picture, smallFrame, {8});
    else SetRewardImageSizeVer02(picture, itemType == ItemType::Equipment ? ItemType::Goods : itemType);
}

}
