#include "screens/shared/UI_FusionResultPopup.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/UI_WhiteFadePopup.h"
#include "screens/shared/UI_FusionResultCard.h"

COMPONENT(UI_FusionResultPopup);

void UI_FusionResultPopup::OpenAfterFlash(float seconds, Action<UI_FusionResultPopup&> fill) {
    auto flash = UI->ShowPopupNewUI<UI_WhiteFadePopup>();
    auto open = [flash, fill] {
        flash->ClosePopupUI();
        if (fill) fill(*UI->ShowPopupUI<UI_FusionResultPopup>());
    };
    flash->FadeOut(seconds, {flash, open});
}

void UI_FusionResultPopup::CreateItem(string_view grade, const Map<int, int64_t>& copies, bool isForceFX) {
    vector<std::pair<int, int64_t>> cards(copies.begin(), copies.end());
    for (int left = int(cards.size()); left > 1; --left) std::swap(cards[Random::Range(0, left)], cards[left - 1]);
    cardLists.Fill(cards,
                   [&](auto& card, auto& drawn) { card.SetPartnerID(drawn.first, drawn.second, grade, isForceFX); });
    LayOut();
}

void UI_FusionResultPopup::CreateEquipmentItem(string_view grade, const vector<int>& itemIDs) {
    cardLists.Fill(itemIDs, [&](auto& card, int itemID) { card.SetEquipmentID(itemID, grade); });
    LayOut();
}

void UI_FusionResultPopup::LayOut() {
    float width = cardLists.size() <= 3 ? 300 : 210;
    for (auto* card : cardLists.InUse()) card->object.box.axes[Box::Across].size = Box::Length::Units(width);
    _view->box.scroll = cardLists.size() > 10;  // which cuts off the glow at its edges
    _view->box.scrolled = 0;
    CheckAllShow();
}

void UI_FusionResultPopup::AllShowCard() {
    for (auto* card : cardLists.InUse()) card->MoveUp();
    UI_FusionResultCard::PlaySound(All(cardLists.InUse(), [](auto* card) { return card->IsPlain(); }));
}

void UI_FusionResultPopup::CheckAllShow() {
    bool isAllShown = All(cardLists.InUse(), [](auto* card) { return card->isOpend; });
    _doneButton->SetActive(isAllShown);
    allShowButton->SetActive(!isAllShown);
    _hintText->text = isAllShown ? "" : "카드를 위로 밀어 한 장씩 열어 보세요.";
}
