#include "screens/shared/UI_FusionResultCard.h"

#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/items/ItemCard.h"
#include "core/ui/widgets/UIImageAnimation.h"
#include "core/ui/widgets/UI_DragImage.h"
#include "tables/partners/Partner.h"

COMPONENT(UI_FusionResultCard);

void UI_FusionResultCard::SetPartnerID(int partnerID, int64_t count, string_view grade, bool isForceFX) {
    auto row = Chart::Partner->GetItem(partnerID);
    HideCard(grade, row->Grade, row->PartnerName);
    Define::Util::SetRewardImageSize(_picture->object, Define::ItemType::Partner);
    iImageAnimation->SetSpriteImage(Text("{0}_IDLE", partnerID));
    cardCount->text = Text("x {0}", count);
    _effectName = isForceFX || row->Grade != grade ? "PartnerAppearFX_" + row->Grade : "";
}

void UI_FusionResultCard::SetEquipmentID(int itemID, string_view grade) {
    auto item = catalog->FindItem(itemID).value_or(Catalog::Item{});
    HideCard(grade, grade, item.ItemName);
    Define::Util::SetRewardImageSize(_picture->object, item.ItemType, item.EquipmentType);
    iImageAnimation->Stop();
    _picture->sprite = {std::to_string(itemID)};
    cardCount->text.clear();
    _effectName = "PartnerAppearFX_SS";
}

void UI_FusionResultCard::HideCard(string_view coverGrade, string_view grade, string_view name) {
    isOpend = false;
    if (_effect) _effect->Destroy();
    Tween::Stop(cardImage->object);
    cardImage->object.box.frame = {Text("CardBack_{0}", coverGrade)};
    cardImage->object.position.y = 0;
    cardImage->SetActive(true);
    cardBackImage->sprite = {Text("CardBG_{0}", grade)};
    frontCardImage->sprite = {Text("CardFront_{0}", grade)};
    _picture->color = {0, 0, 0};
    nameText->text = name;
    nameText->gradient = grade == "SSSS" ? "SSSSGrade" : "";
    nameText->color = grade == "SSSS" ? White : Define::GradeNameColorDict[grade];
    nameText->SetActive(false);
}

void UI_FusionResultCard::PlaySound(bool isPlain) {
    SoundManager::instance->PlaySound(isPlain ? "UI_DiceChange" : "UpgradeEnchantSound");
}

void UI_FusionResultCard::ShowCard() {
    if (isOpend) return;
    cardImage->object.position.y = cardImage->threshold;
    PlaySound(IsPlain());
    MoveUp();
}

Routine UI_FusionResultCard::MoveUp() {
    if (std::exchange(isOpend, true)) co_return;
    co_await Tween::Move(cardImage->object, {0, 190, 0}, 0.1f, {.realTime = true});
    cardImage->SetActive(false);
    nameText->SetActive(true);
    _picture->color = White;
    if (!IsPlain()) _effect = &Make(_effectName, &object);
    CompleteShow();
}
