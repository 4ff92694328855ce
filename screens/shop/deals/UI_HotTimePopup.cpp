#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "engine/motion/particles.h"
#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/quests/LivePopup.h"
#include "screens/shop/deals/UI_HotTimePopup.layout.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"

constexpr int lamp = 5027;

// Where a lamp starts the hot time, or makes it longer.
class UI_HotTimePopup : public layout::UI_HotTimePopup {
public:
    Routine AddHotTime() {
        if (Refuse(Goods::Pay(lamp, 1) ? "" : "축복의 등불이 없습니다. 상점에서 살 수 있습니다.")) co_return;
        UserReward->AddHotTime();
        Backend->UpdateAllGameData();
        RefreshUI();
        LoadingIcon icon;  // a double touch burns no second lamp
        co_await RealSeconds(1);
    }

    void RefreshUI() override {
        double left = UserReward->GetNowHotTime() - Clock::KoreaNow(), lamps = Goods::Owned(lamp);
        bool isOn = left > 0;
        _nowTimeText->text = "축복 유지 시간 : " + (isOn ? Define::Util::GetTimeToString(left, true) : "OFF");
        _light->SetActive(isOn);
        _useButton->isOff = lamps < 1;
        _nowItemCountText->text =
            Text("<sprite={0}> {1}{2} / 1", lamp, lamps < 1 ? "<#FF8A78>" : "", Extension::ToMoneyStringCount(lamps));
        _detailText->text = Text("축복의 등불 사용 시 {0}시간 동안 효과가 지속됩니다 (누적 사용 가능)",
                                 Chart::ConstValue->GetValue(Const::CONST_HOTTIME_HOUR));
        auto boost = [&](string_view name, Const::Key key) {
            return Text("{0}{1} : +{2}%", isOn ? "<#1D7A5E>" : "<#7B5A3C>", name,
                        ToFixed(Chart::ConstValue->GetValue(key) * 100, 0));
        };
        _goldText->text = boost("골드 획득량", Const::CONST_HOTTIME_GOLD_PER);
        _expText->text = boost("경험치 획득량", Const::CONST_HOTTIME_GOLD_PER);
        _itemText->text = boost("아이템 획득 확률", Const::CONST_HOTTIME_ITEM_PER);
    }
};
COMPONENT(UI_HotTimePopup);
