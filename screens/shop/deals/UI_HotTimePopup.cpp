/*
 * Shows the lamps, the boosts and the time left, and burns a lamp at a touch. Shown starts a
 * countdown that draws everything with SetUI at its start and again at its end, while in between
 * it renews only the clock. AddHotTime calls Shown again, which brings the new lamp count and the
 * longer time onto the screen.
 */
#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "engine/motion/particles.h"
#include "records/Goods.h"
#include "screens/shop/deals/HotTime.h"
#include "screens/shop/deals/UI_HotTimePopup.layout.h"
#include "server/data/ConstValue.h"

using HotTime::Lamp;

// Where a lamp starts the hot time, or makes it longer.
class UI_HotTimePopup : public layout::UI_HotTimePopup {
public:
    Routine AddHotTime() {
        if (!HotTime::UseLamp()) co_return;
        // If the hot time was off, the old countdown has already ended, so a new one has to be
        // started.
        Shown();
        LoadingIcon icon;  // a double touch burns no second lamp
        co_await Seconds(1);
    }

    void SetUI() override {
        double lamps = Goods::Owned(Lamp);
        bool isOn = HotTime::GetRemainSeconds() > 0;
        _light->SetActive(isOn);
        _useButton->isOff = lamps < 1;
        _nowItemCountText->text = Text("<sprite={0}> {1}{2} / 1", Lamp, lamps < 1 ? "<#FF0000>" : "<#FFFFFF>",
                                       Extension::ToMoneyStringCount(lamps));
        _detailText->text = Text("축복의 등불 사용 시 {0}시간 동안 효과가 지속됩니다 (누적 사용 가능)",
                                 Chart::ConstValue->GetValue(Const::CONST_HOTTIME_HOUR));
        // Colours a boost green while it works and grey while it does not. The table holds
        // fractions: 0.5 is shown as +50%.
        auto boost = [&](string_view name, Const::Key key) {
            return Text("{0}{1} : +{2}%", isOn ? "<#00FF00>" : "<#B4B4B4>", name,
                        ToFixed(Chart::ConstValue->GetValue(key) * 100, 0));
        };
        _goldText->text = boost("골드 획득량", Const::CONST_HOTTIME_GOLD_PER);
        _expText->text = boost("경험치 획득량", Const::CONST_HOTTIME_GOLD_PER);
        _itemText->text = boost("아이템 획득 확률", Const::CONST_HOTTIME_ITEM_PER);
    }

private:
    void Shown() override {
        // Two countdowns must not write to the same text at once, so the earlier one is stopped
        // before its handle is replaced.
        _countdown.Stop();
        _countdown = CountDown();
    }

    Routine CountDown() {
        SetUI();
        for (double left; (left = HotTime::GetRemainSeconds()) > 0; co_await RealSeconds(0.25f))
            _nowTimeText->text = "축복 유지 시간 : " + Define::Util::GetTimeToString(left, true);
        _nowTimeText->text = "축복 유지 시간 : OFF";
        // The hot time has just run out, or was off from the start; the light and the boosts must
        // show that as well.
        SetUI();
    }

    Routine _countdown;
};
COMPONENT(UI_HotTimePopup);
