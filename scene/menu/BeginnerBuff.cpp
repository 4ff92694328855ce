/*
 * Shows the beginner's buff on a panel and in a popup. The panel reads UserData->IsChoboBuff() at
 * its start and at each Above::CheckChoboPanel, and is active only while that holds. Its button
 * opens the popup, which fills its lines from the constants table when shown.
 */
#include "scene/menu/BeginnerBuff.h"

#include "core/Above.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"
#include "server/data/ConstValue.h"

// What a beginner gains on top, and for how long.
class UI_ChoboBuffPopup : public layout::UI_ChoboBuffPopup {
    void Shown() override { SetUI(); }

    void SetUI() override {
        auto line = [](string_view gain, Const::Key ratio) {
            // The constant is a share, shown as a percent with at most two decimals: 0.12345
            // becomes 1234.5, rounds to 1235 and reads 12.35%.
            return Text("+{0}\n<#00ff00>{1}%</color>", gain,
                        std::round(Chart::ConstValue->GetValue(ratio) * 1e4) / 100);
        };
        _goldRatioText->text = line("골드 획득량", Const::CONST_CHOBO_GOLD_RATIO);
        _itemRatioText->text = line("아이템 획득 확률", Const::CONST_CHOBO_ITEM_RATIO);
        _expRatioText->text = line("경험치 획득량", Const::CONST_CHOBO_EXP_RATIO);
        _endConditionText->text =
            Text("<#F4FF00>초심자 버프는 </color><#00ff00>{0}</color><#F4FF00>레벨 달성 시 효과가 종료됩니다.</color>",
                 Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_CHOBO_END_LEVEL)));
    }
};
COMPONENT(UI_ChoboBuffPopup);
COMPONENT(UI_SpeedUpPanel);

void UI_SpeedUpPanel::OpenHotTimePopup() { UI->ShowPopupNewUI<UI_ChoboBuffPopup>(); }
void UI_SpeedUpPanel::ReadRemainTime() { SetActive(UserData->IsChoboBuff()); }

void UI_SpeedUpPanel::Started() {
    Above::CheckChoboPanel += {this, &UI_SpeedUpPanel::ReadRemainTime};
    ReadRemainTime();
}
