#include "screens/shared/UI_StatChange.h"

#include "core/defs/Display.h"
#include "core/util/StatText.h"

COMPONENT(UI_StatChange);

static const Color lockedTint = Color::Hex(0xCDBFA8);

void UI_StatChange::SetStat(Define::StatType stat, float now, std::optional<float> next, int decimals) {
    auto plus = [=](float value) { return "+" + Define::Util::GetStatValueString(stat, value, decimals); };
    SetTexts(Define::StatStatTitle[stat], plus(now), next ? plus(*next) : "");
}

void UI_StatChange::SetTexts(string_view name, string_view now, string_view next) {
    _nameText->text = name;
    _nowText->text = now;
    _nextText->text = next;
    _arrow->SetActive(!next.empty());
    _nextText->SetActive(!next.empty());
    Lock("");
}

void UI_StatChange::Lock(string_view condition) {
    bool isLocked = !condition.empty();
    _conditionText->text = condition;
    _conditionText->SetActive(isLocked);
    _lockImage->SetActive(isLocked);
    object.box.tint = isLocked ? lockedTint : White;
    if (!isLocked) return;
    _arrow->SetActive(false);
    _nextText->SetActive(false);
}

void UI_StatChange::Hide(string_view condition) {
    SetTexts(Text("<#8A2318>{0}", condition), "", "");
    _lockImage->SetActive(true);
    object.box.tint = lockedTint;
}
