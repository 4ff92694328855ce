#include "screens/lord/office/UI_EmperorAbilOption.h"

#include "engine/ui/screen.h"
#include "records/profile/UserData.h"
#include "records/sums/RankEmperor.h"
#include "screens/lord/office/Office.h"

COMPONENT(UI_EmperorAbilOption);

void UI_EmperorAbilOption::SetEquipAbilOptionUI() {
    int reached = Chart::RankEmperor::GetNowLevel();
    for (auto& grade : Chart::RankEmperor->List()) {
        if (grade.Level == 0) continue;
        Label& line = _lines.Add();
        line.text = Text("{0}등급 : {1} ({2}/{3})", grade.Level, Office::BonusText(grade),
                         UserData->GetRankTotalStatLevel(), grade.ChowalNeedCount);
        line.color = Color::Hex(grade.Level < reached ? 0xFFFFFF : grade.Level == reached ? 0x00FF00 : 0xFF0000);
        if (grade.Level > reached) line.object.box.tint = Color::Hex(0x505050);
    }
    if (reached > 0) Screen::Reveal(_lines[std::min<size_t>(reached, _lines.size() - 1)].object);
}
