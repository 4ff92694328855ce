/*
 * Redraws the treasure rows and opens the result popup for a draw of ten. A row repeats its
 * refresh and shine while its button is held.
 */
#include "screens/dormant/UI_TreasureDetail.h"

#include "core/ui/UIManager.h"
#include "draws/RandomManager.h"
#include "records/profile/UserData.h"
#include "screens/summon/UI_SpawnResultPopup.h"
#include "tables/draws/TreasureRandom.h"

COMPONENT(UI_TreasureItem);
COMPONENT(UI_TreasureDetail);

void UI_TreasureItem::SetUI(int treasureID) {
    _treasureID = treasureID;
    _statTitle->text = Text("보물 {0}", treasureID);
    _levelUpButton->text = Text("강화 시도\n( {0} / {1} )", 0, GetNeedCount());
}

void UI_TreasureItem::PushLevelUpButton() {
    _isButtonClicked = true;
    // Ends the former hold first, so that quick presses don't leave two loops running.
    _hold.Stop();
    _hold = CoPushLevelUp();
}

// The first round comes at once, then one each 0.1 seconds until PointUP clears the flag; a hold
// of 0.25 seconds gives about three.
Routine UI_TreasureItem::CoPushLevelUp() {
    for (; _isButtonClicked && IsCheckOkLevelUp(); co_await Seconds(0.1f)) {
        RefreshUI();
        _shiny->Play();
    }
}

void UI_TreasureDetail::RefreshUI() {
    for (auto* row : _createdTrainingItems.InUse()) row->RefreshUI();
    _emptyText->SetActive(_createdTrainingItems.size() == 0);
    _spawnButton->isOff = Chart::TreasureRandom->List().empty();
}

// It is free: no record keeps what it draws.
void UI_TreasureDetail::SpawnTreasure() {
    if (UserData->Jewel < 0) return;
    vector<int> drawn = RandomManager::instance->GetTreasureRandomList(10);
    // With nothing drawn, no popup is opened.
    if (drawn.empty()) return;
    UI->ShowPopupUI<UI_SpawnResultPopup>()->SpawnTreasureRandomItem(std::move(drawn));
    RefreshUI();
}
