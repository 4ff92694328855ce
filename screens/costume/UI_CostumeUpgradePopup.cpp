/*
 * Offers a costume's next awakening step and carries out the attempt. RefreshUI compares the
 * present step with the next and shows chance and cost; OnUpgrade asks, lets Wardrobe::Awaken
 * decide, reports the result and redraws once the backend update is over.
 */
#include "screens/costume/UI_CostumeUpgradePopup.h"
#include "core/ui/AlarmManager.h"

#include "core/defs/Constants.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/ItemCard.h"
#include "records/Goods.h"
#include "screens/costume/CostumeStars.h"
#include "server/BackendManager.h"

COMPONENT(UI_CostumeUpgradePopup);

void UI_CostumeUpgradePopup::RefreshUI() {
    int step = Wardrobe::StepOf(Costume());
    bool isMax = step >= Constants::CostumeUpgradeMaxLevel;
    ShowLines(0, !isMax);
    _card->SetItem(_costumeID);
    _titleText->text = Text("<#00ff00>{0}</color> {1}", Costume().CostumeName, isMax ? "각성 완료" : "각성 도전");
    _leftImages->Show(step);
    // At step 2 the left side shows two stars and the right three; at the last step the right side
    // is hidden.
    _rightImages->Show(step + 1);
    _rightImages->SetActive(!isMax);
    _arrowImage->SetActive(!isMax);
    _attemptPanel->SetActive(!isMax);
    // There is no next step to price, so AwakenAttempt is not asked and the hidden panel keeps its
    // old texts.
    if (isMax) return;

    auto attempt = Wardrobe::AwakenAttempt(Costume());
    _rateCountText->text = Text("성공 확률 : {0:g}%", attempt.chance);
    ShowNeed(*_needItemFrame01, *_needItemCountText01, Goods::Feather, attempt.feathers);
    ShowNeed(*_needItemFrame02, *_needItemCountText02, Goods::Dye, attempt.extra);
    _upgradeButton->isOff = !Wardrobe::AwakenRefusal(Costume()).empty();
}

Routine UI_CostumeUpgradePopup::OnUpgrade() {
    if (Refuse(Wardrobe::AwakenRefusal(Costume()), AnnounceType::Normal)) co_return;
    if (!co_await UI->Confirm("의상 각성을 도전하시겠습니까?", "의상 각성")) co_return;
    auto hasSucceeded = Wardrobe::Awaken(Costume());
    // An empty result means no attempt was made, which differs from a false one: that is a failed
    // attempt and still goes through the steps below.
    if (!hasSucceeded) co_return;
    Tell(*hasSucceeded, "각성에 성공했습니다.");
    // A local of the coroutine, so the icon lives through the wait and goes when the routine ends.
    // The message is already out by then, while the redraw and the callback wait for the update.
    LoadingIcon icon;
    co_await Backend->UpdateAllGameData();
    ShowOutcome(*hasSucceeded);
}
