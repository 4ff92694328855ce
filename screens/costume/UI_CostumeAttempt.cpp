/*
 * Holds what the windows for levelling and awakening a costume share. SetUI stores the costume and
 * the success callback, then has the derived window draw itself through RefreshUI, which uses
 * ShowLines and ShowNeed. After an attempt the derived window calls Tell for the message and
 * ShowOutcome for the redraw and the callback.
 */
#include "screens/costume/UI_CostumeAttempt.h"

#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/items/ItemCard.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "screens/shared/UI_StatChange.h"

COMPONENT(UI_CostumeAttempt);

void UI_CostumeAttempt::SetUI(int costumeID, Action<> onSuccess) {
    _costumeID = costumeID;
    _onSuccess = std::move(onSuccess);
    // Comes last because Costume() looks up _costumeID, which must already name a row of the
    // chart.
    RefreshUI();
}

void UI_CostumeAttempt::ShowLines(int moreLevels, int moreSteps) {
    int level = Wardrobe::LevelOf(Costume()), step = Wardrobe::StepOf(Costume());
    _lines.Clear();
    for (auto& line : Costume().Slots()) {
        if (line.type == Define::StatType::None) continue;
        std::optional<float> next;
        // Without a further level or step, next stays empty and only the present value is given.
        // At level 4 with moreLevels 1, the cell gets the values for levels 4 and 5.
        if (moreLevels || moreSteps) next = Wardrobe::LineValue(line, level + moreLevels, step + moreSteps);
        auto& cell = _lines.Add();
        cell.SetStat(line.type, Wardrobe::LineValue(line, level, step), next);
        if (level < line.openLevel) cell.Hide(Text("Lv.{0} 달성 시 해금", line.openLevel));
    }
}

void UI_CostumeAttempt::ShowNeed(ItemCard& card, Label& label, int itemID, double need) {
    card.SetItem(itemID);
    double owned = Goods::Owned(itemID);
    label.text = Text("{0} / {1}", Extension::ToMoneyStringCount(owned), Extension::ToMoneyStringCount(need));
    // Owning exactly the needed amount counts as enough and stays white.
    label.color = owned < need ? Red : White;
}

void UI_CostumeAttempt::Tell(bool hasSucceeded, string_view success) {
    if (!hasSucceeded) return Announce("강화에 실패했습니다.", AnnounceType::Warning);
    Announce(success, AnnounceType::Reward);
    SoundManager::instance->PlaySound("LevelUpSound");
}

void UI_CostumeAttempt::ShowOutcome(bool hasSucceeded) {
    // Redraws after a failure too, so that the owned amounts and the chance are read again. The
    // callback is kept, not consumed, since one window can see several successes.
    RefreshUI();
    if (!hasSucceeded) return;
    _shine->Play();
    _onSuccess();
}
