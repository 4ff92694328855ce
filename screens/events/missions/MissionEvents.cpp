#include "screens/events/missions/MissionEvents.layout.h"

#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "screens/events/Events.h"
#include "screens/shop/UI_PurchasePopup.h"
#include "tables/events/BlossomEvent.h"

class UI_EventExchangePopup;

static string ResetText() { return Text("미션 초기화까지\n{0}", Util::TimeToMidnight()); }

class UI_EventType01Panel : public layout::UI_EventType01Panel {
    void RefreshContentUI() override {
        MissionEventPanel::RefreshContentUI();
        _resetText->text = ResetText();
    }
};
COMPONENT(UI_EventType01Panel);

// The season: missions that pay its item, the exchange for that, and a package in its last days.
class UI_SummberEventPanel : public layout::UI_SummberEventPanel {
public:
    void OnExchangePopup() { UI->ShowPopupNewUI<UI_EventExchangePopup>(); }
    void OnPurchaseButton() {
        auto& package = *Chart::Shop->GetItem(PackageID);
        if (Products::CanBuy(package)) UI_PurchasePopup::Offer(package);
    }

private:
    static constexpr int PackageID = 801;

    void Created() override {
        Products::HandleDelivered += {this, [this] {
            if (IsActive()) RefreshContentUI();
        }};
    }

    void RefreshContentUI() override {
        MissionEventPanel::RefreshContentUI();
        bool isRunning = Chart::BlossomEvent->IsEventOkTime(_eventNum);
        _purse->text = Events::SeasonItemText();
        _resetText->text = isRunning ? ResetText() : "";
        DateTime end = Util::ToDateTime(Chart::BlossomEvent->GetItem(_eventNum)->ExchangeEndData);
        _overText->text =
            Chart::BlossomEvent->IsEventExchangeOkTime(_eventNum)
                ? Text("복주머니는 {0}월 {1}일 0시까지 축제 교환소에서 바꿀 수 있습니다.", end.Month(), end.Day())
                : Events::SeasonOverText();
        auto package = Chart::Shop->GetItem(PackageID);
        _head->SetActive(package && isRunning && Chart::BlossomEvent->IsOpenShopItem(_eventNum));
        if (package) SetShopItemUI(*package);
    }

    void SetShopItemUI(const Products::Product& package) {
        _packageName->text = package.UIName;
        _packageImage->sprite = {std::to_string(package.Components.at(0))};
        _shopRewardItemCount->text = Text("+{0}", Truncate<int64_t>(package.ComponentsCount.at(0)));
        _purchaseButton->text = Products::GetPriceText(package);
        if (package.BuyLimited == Chart::Shop::EnumShopBuyLimited::Account && Products::GetRemainCount(package) == 0)
            _head->SetActive(false);
    }
};
COMPONENT(UI_SummberEventPanel);
