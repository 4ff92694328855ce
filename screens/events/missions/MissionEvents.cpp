#include "screens/events/missions/MissionEvents.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "screens/events/Events.h"
#include "screens/shop/UI_PurchasePopup.h"
#include "tables/events/BlossomEvent.h"

class UI_EventExchangePopup;

static string ResetText() { return Text("미션 초기화까지\n{0}", Events::TimeToMidnight()); }

class UI_EventType01Panel : public layout::UI_EventType01Panel {
    void Redraw() override {
        MissionEventPanel::Redraw();
        _resetText->text = ResetText();
    }
};
COMPONENT(UI_EventType01Panel);

// The season: missions that pay its item, the exchange for that, and a package in its last days.
class UI_SummberEventPanel : public layout::UI_SummberEventPanel {
public:
    void OnExchangePopup() { UI->ShowPopupNewUI<UI_EventExchangePopup>(); }
    void OnPurchaseButton() {
        if (IsPackageOnSale()) UI->ShowPopupUI<UI_PurchasePopup>()->SetProductID(*Chart::Shop->GetItem(PackageID));
    }

private:
    static constexpr int PackageID = 801;

    bool IsPackageOnSale() const {
        auto package = Chart::Shop->GetItem(PackageID);
        return package && Events::IsRunning(_eventNum) && Chart::BlossomEvent->IsOpenShopItem(_eventNum) &&
               Products::GetRefusal(*package).empty();
    }

    void Redraw() override {
        MissionEventPanel::Redraw();
        _purse->text = Events::SeasonItemText();
        _resetText->text = Events::IsRunning(_eventNum) ? ResetText() : "";
        _head->SetActive(IsPackageOnSale());
        if (_head->IsActiveSelf()) ShowPackage(*Chart::Shop->GetItem(PackageID));
    }

    void ShowPackage(const Products::Product& package) {
        bool isLimited = package.BuyLimited != Chart::Shop::EnumShopBuyLimited::Unlimited;
        _packageName->text = package.UIName;
        _packageLimit->text = isLimited ? Text("{0}회 구매 가능", Products::GetRemainCount(package)) : "";
        _packageGoods.Fill(Products::GetGoods(package),
                           [](auto& card, auto& good) { card.SetItem(good.first, good.second); });
        packageButton->text = Products::GetPriceText(package);
    }
};
COMPONENT(UI_SummberEventPanel);
