#include "screens/lord/office/UI_EmperorAbilOption.layout.h"

#include "engine/ui/screen.h"
#include "records/profile/UserData.h"
#include "records/sums/RankEmperor.h"
#include "screens/lord/office/Office.h"

// All grades of an emperor: those passed, the one in force, and those ahead.
class UI_EmperorAbilOption : public layout::UI_EmperorAbilOption {
    void Init() override {
        int reached = Chart::RankEmperor::GetNowLevel();
        for (auto& grade : Chart::RankEmperor->List()) {
            if (grade.Level == 0) continue;
            Label& line = _lines.Add();
            line.text = Text("{0}등급 : {1} ({2}/{3})", grade.Level, Office::BonusText(grade),
                             UserData->GetRankTotalStatLevel(), grade.ChowalNeedCount);
            if (grade.Level == reached) line.color = Color::Hex(0x17705A);
            if (grade.Level <= reached) continue;
            line.color = Color::Hex(0x8A2318);
            line.object.box.tint = Color::Hex(0xD8CCB8);
        }
        if (reached > 0) Screen::Reveal(_lines[std::min<size_t>(reached, _lines.size() - 1)].object);
    }
};
COMPONENT(UI_EmperorAbilOption);
