#include "screens/partner/brothers/UI_BrotherChangePopup.h"

#include "core/ui/UIManager.h"
#include "records/Goods.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/UI_PartnerItem.h"
#include "screens/shared/LevelUpButton.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"

COMPONENT(UI_BrotherChangePopup);

using namespace PartnerScreens;

void UI_BrotherChangePopup::SetItem(const vector<int>& candidates, int sourceID) {
    _origin->SetBrother(sourceID);
    _destOrigin->SetBrother(0);
    _uiPartnerList.Fill(candidates, [](UI_PartnerItem& card, int partnerID) { card.SetBrother(partnerID); });
    _changeButton->SetPrice(Goods::Brother, Chart::ConstValue->GetValue(Const::CONST_CHANGE_BROTHER_COST));
}

void UI_BrotherChangePopup::Choose(int targetID) {
    _destOrigin->SetBrother(targetID);
    for (auto* card : _uiPartnerList.InUse()) card->SetFocus(card->GetID() == targetID);
    _changeDetailText->text = Text(
        "<#ff0000>{0}</color>의 효과를 <#00ff00>{1}</color>에게 이전하시겠습니까?\n"
        "<size=26>(이전 시 <#ff0000>{0}</color>의 인연 레벨은 1로 초기화됩니다)</size>",
        _origin->_partnerNameText->text, _destOrigin->_partnerNameText->text);
}

Routine UI_BrotherChangePopup::OpenChangePopup() {
    if (!co_await UI->Confirm("정말 효과를 이전하겠습니까?")) co_return;
    if (!UserPartner->ChangeBrotherStat(_origin->GetID(), _destOrigin->GetID())) {
        Announce("인연 효과 이전에 실패하였습니다.");
        co_return;
    }
    Backend->UpdateAllGameData();
    Announce("인연 효과 이전을 완료하였습니다.");
    Moved();
    Dismiss();
}
