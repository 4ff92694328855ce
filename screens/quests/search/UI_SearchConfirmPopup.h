#pragma once
#include "screens/quests/search/SearchQuestManager.h"
#include "screens/quests/search/UI_SearchConfirmPopup.layout.h"

// Asks before a dispatch is finished by an ad.
class UI_SearchConfirmPopup : public layout::UI_SearchConfirmPopup {
public:
    void Show(SearchQuestManager board, int slot);
    void OnFinish();

private:
    SearchQuestManager _board{SearchQuestManager::Type::Equipment};
    int _slot = 0, _questID = 0;
};
