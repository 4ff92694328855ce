/*
 * Builds a spirit skill's description by replacing the marker words in its text with coloured
 * numbers.
 */
#include "tables/skills/PagiSkill.h"

#include "core/util/NumberToString.h"

namespace BackendData::Chart::PagiSkill {

string Manager::GetSkillDetailText(int id) const {
    auto item = GetItem(id);
    if (!item) return {};
    // PlusMonster shows its value as it is; the other types hold fractions, so 0.25 is shown as
    // 25.
    float value = item->PagiSkillType == Define::PagiSkillType::PlusMonster ? item->AbilValue : item->AbilValue * 100;
    string text =
        Replace(item->SkillDetail, ToText(SkillDetailType::_VALUE_), Text("<#00FF00>{0}</color>", ToFixed(value, 0)));
    text = Replace(text, ToText(SkillDetailType::_PER_), Text("<#FFff00>{0}</color>", ToFixed(item->PerValue, 1)));
    return Replace(text, ToText(SkillDetailType::_TIME_), Text("<#00FF00>{0:.7g}</color>", item->AbilValue));
}

}
