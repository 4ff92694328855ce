/*
 * Draws an officer's card as one of three things: an empty place, a black shadow of an officer who
 * is not owned, or the officer in full. SetPartner sets the whole card except its focus, and with
 * it heading, mark and copies. What a caller wants to replace must therefore come after it, as
 * SetBrother does.
 */
#include "screens/partner/UI_PartnerItem.h"

#include "core/ui/widgets/UIImageAnimation.h"
#include "records/partner/UserPartner.h"

COMPONENT(UI_PartnerItem);

void UI_PartnerItem::SetPartner(int partnerID) {
    auto row = Chart::Partner->GetItem(partnerID);
    auto owned = UserPartner->GetItem(partnerID);
    // The animation is loaded only when the officer changes, so a redraw does not set it again. An
    // empty place has none to load.
    if (row && partnerID != _itemID) _partnerAnimationImage->SetSpriteImage(Text("{0}_IDLE", partnerID));
    _itemID = partnerID;

    // An empty place borrows the D card and is told apart by its tints.
    string grade = row ? row->Grade : "D";
    _cardBack->sprite = {"CardBG_" + grade};
    _cardFront->sprite = {"CardFront_" + grade};
    _cardBack->color = !row ? Color::Hex(0x6A4A38) : owned ? White : Color::Hex(0xB0B0B0);
    _cardFront->color = row ? White : Color::Hex(0xC9A060);
    _plusImage->SetActive(!row);
    _partnerImage->SetActive(row);
    _partnerImage->color = owned ? White : Color{0, 0, 0};
    _partnerNameText->SetActive(row);
    _partnerNameText->text = row ? row->PartnerName : "";
    // A card may be used again for another officer, so the old count goes; ShowCopies has to be
    // called after this.
    _partnerCountText->text.clear();
    SetMark(UserPartner->IsBatchItem(partnerID) ? "sign-formation" : "");

    if (!row || !owned) SetHeading("");
    else if (owned->PartnerLevel >= row->MaxGrade) SetHeading("<#00ff00>Lv.Max</color>");
    else SetHeading(Text("Lv.{0}", owned->PartnerLevel));
}

void UI_PartnerItem::SetBrother(int partnerID) {
    SetPartner(partnerID);
    SetMark(UserPartner->GetIsBrotherSlotEquip(partnerID) ? "sign-brothers" : "");
    int level = UserPartner->GetBrotherLevel(partnerID);
    // Level 0 means no bond yet and hides the heading.
    SetHeading(level >= UserPartner->MaxBrotherLevel ? "LV.Max" : level ? Text("LV.{0}", level) : "");
}

// Meant to follow SetPartner(0), which leaves the picture tinted black: the officer 1001 then
// shows only as an outline. The card's ID stays 0.
void UI_PartnerItem::ShowShadow() {
    _partnerAnimationImage->SetSpriteImage("1001_IDLE");
    _partnerImage->SetActive(true);
    _plusImage->SetActive(false);
}

void UI_PartnerItem::SetHeading(string_view text) {
    _levelText->text = text;
    _levelText->SetActive(!text.empty());
}

// An empty sign hides the whole mark, not just its image.
void UI_PartnerItem::SetMark(string_view sign) {
    _markImage->sprite = {string(sign)};
    _mark->SetActive(!sign.empty());
}

// Counts for the officer of the last SetPartner, and shows nothing when he is not owned.
void UI_PartnerItem::ShowCopies() {
    auto owned = UserPartner->GetItem(_itemID);
    _partnerCountText->text = owned ? std::to_string(owned->PartnerCount) : "";
}
