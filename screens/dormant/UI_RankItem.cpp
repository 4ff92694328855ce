/*
 * Writes a rank's bonuses into its row and animates the row between 80 and 200 in height.
 */
#include "screens/dormant/UI_RankItem.h"

#include "core/util/NumberToString.h"
#include "tables/growth/Rank.h"

COMPONENT(UI_RankItem);

void UI_RankItem::SetUI() {
    auto rank = Chart::Rank->GetItem(_rankID);
    _rankTitle->text = rank->RankName;
    _commandText->text = Text("+{0}", rank->CommandAbil);
    strengthText->text = Text("+{0}", rank->StrengthAbil);
    inteligentText->text = Text("+{0}", rank->IntelligentAbil);
    _politicsText->text = Text("+{0}", rank->PoliticsAbil);
    _attactText->text = Text("+{0}", rank->AttractAbil);
    _batchText->text = Text("+{0}", rank->PartnerBatch);
    _skillImage->sprite = rank->ItemSprite;
    // AbiliValue is a fraction: 0.15 is shown as 15%.
    _skillAbilText->text = Text("공격력과 체력 +{0}%", ToFixed(rank->AbiliValue * 100, 0));
    _skillPanel->SetActive(false);
}

Routine UI_RankItem::Fold(bool opens, Action<> onComplete) {
    // A call during a running fold is dropped, along with its onComplete.
    if (std::exchange(_isStartTween, true)) co_return;
    {
        // The inner block ends before onComplete runs, so the callback may already start the next
        // fold.
        AtEnd end = [this] { _isStartTween = false; };
        if (!opens) _skillPanel->SetActive(false);
        co_await Tween::To(object, object.box.axes[Box::Down].size.value, opens ? 200 : 80, 0.3f);
    }
    _isOpend = opens;
    _skillPanel->SetActive(opens);
    onComplete();
}
