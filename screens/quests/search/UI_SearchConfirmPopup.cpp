#include "screens/quests/search/UI_SearchConfirmPopup.h"

#include "core/ui/items/UI_ItemItem.h"
#include "screens/ads/RewardedAdManager.h"

COMPONENT(UI_SearchConfirmPopup);

void UI_SearchConfirmPopup::Show(SearchQuestManager board, int slot) {
    auto quest = board.Quest(slot);
    _board = board;
    _slot = slot;
    _questID = quest->SearchQuestID;
    _nameText->text = quest->QuestName;
    _reward->SetItem(quest->RewardItemNum, double(quest->RewardItemCount));
    finishButton->text = RewardedAdManager::Sign() + "바로 완료";
}

void UI_SearchConfirmPopup::OnFinish() {
    if (!_board.CanFinishEarly(_slot)) return Dismiss();  // its time has ended meanwhile
    auto finish = [this] {
        Dismiss();
        _board.FinishEarly(_slot, _questID);
    };
    RewardedAdManager::instance->ShowAds("파견 ", {this, finish});
}
