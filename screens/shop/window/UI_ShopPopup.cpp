#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/shop/window/SalePanels.h"
#include "screens/shop/window/UI_MonthPanel.h"
#include "screens/shop/window/UI_NormalPackageItem.h"
#include "screens/shop/window/UI_ShopPopup.layout.h"
#include "screens/shop/window/UI_SpecialPackageItem.h"

namespace {

using Menu = Chart::Shop::EnumShopMenuType;

ENUM(EnumShopContents, Special, Normal, Dia, Mileage, Today, Week, Month, Newbie, Chosuk, None);
using enum EnumShopContents;
constexpr struct {
    Menu menu;
    string_view text;
} tabs[] = {
    {Menu::Special, "천하를 도모하는 군주를 위한 특별한 꾸러미입니다."},
    {Menu::Normal, "열쇠와 군수품을 다이아로 살 수 있습니다."},
    {Menu::Dia, "큰 묶음일수록 다이아를 더 얹어 드립니다."},
    {Menu::Mileage, "상품을 사며 쌓은 마일리지로 살 수 있습니다."},
    {Menu::Today, "날마다 새로 채워지는 상품입니다."},
    {Menu::Week, "월요일마다 새로 채워지는 꾸러미입니다."},
    {Menu::Month, "그날 받지 않은 보상은 다음 날로 넘어가지 않습니다."},
    {Menu::Newbie, "새로 깃발을 올린 군주에게 한 번만 드리는 꾸러미입니다."},
    {Menu::Step, "한 단계를 마치면 다음 단계가 열립니다."},
};

bool IsLeftForAnAd(const Products::Product* product) {
    return product->PriceUnit == Chart::Shop::EnumShopPriceUnit::Ads && !Products::IsSoldOut(*product);
}

}

class UI_ShopPopup : public layout::UI_ShopPopup {
public:
    void OnTab() {
        _specialPane->box.scrolled = _newbiePanel->box.scrolled = _normalPanel->box.scrolled = 0;
        SetToggleContents(_toggleButton->Value<EnumShopContents>());
    }

    void SetToggleContents(EnumShopContents menuContents) {
        nowContent = menuContents;
        if (nowContent == None) return;
        _tabText->text = tabs[int(nowContent)].text;
        switch (nowContent) {
            case Special:
            case Week: StockBundles(*_specialPane, uiSpecialPackageItems); break;
            case Newbie: StockBundles(*_newbiePanel, uiNewbiePackageItems); break;
            case Month: _monthPanel->SetUI(); break;
            case Chosuk: _chosukPanel->SetUI(); break;
            default: StockGoods();
        }
        SetStepMenuButtonItem();
        _giftDot->OnOffPointImage(Any(Chart::Shop->GetProductsByMenuType(Menu::Today), IsLeftForAnAd));
    }

    void RefreshUI() override { SetToggleContents(nowContent); }
    void DiaShopUI() {}
    void MileageShopUI() {}

    bool SetStepMenuButtonItem() {
        bool isOffered = Products::IsOnSale(Menu::Step);
        _christmasButton->SetActive(isOffered);
        return isOffered;
    }
    void SetNewbieMenuButtonItem() { _newbieButtonObj->SetActive(Products::IsOnSale(Menu::Newbie)); }

private:
    void Created() override {
        Products::HandleDelivered += {this, [this] {
            if (IsActive()) RefreshUI();
        }};
        _toggleButton->Choose(SetStepMenuButtonItem() ? Chosuk : Special);
    }

    void Shown() override { SetNewbieMenuButtonItem(); }

    vector<const Products::Product*> Rows() const {
        return Chart::Shop->GetProductsByMenuType(tabs[int(nowContent)].menu);
    }

    // Single goods lie in two rows.
    void StockGoods() {
        auto rows = Rows();
        _normalPanel->box.columns = std::clamp((int(rows.size()) + 1) / 2, 2, 4);
        uiNormalPackageItems.Fill(rows, [](auto& card, auto* product) { card.SetProduct(product->ShopID); });
    }

    // The special and the weekly tab share their cards.
    void StockBundles(Object& shelf, Cells<UI_SpecialPackageItem>& cards) {
        for (auto* card : cards.InUse()) card->SetActive(false);
        vector<UI_SpecialPackageItem*> shown;
        for (auto* product : Rows()) {
            auto& card = CardOf(cards, product->ProductArrayID);
            card.AddItem(*product);
            if (!std::ranges::count(shown, &card)) shown.push_back(&card);
        }
        for (auto* card : shown) {
            card->SetActive(true);
            card->SetNowFocusUI();
        }
        shelf.box.columns = shown.size() > 3 ? 4 : 3;
    }

    static UI_SpecialPackageItem& CardOf(Cells<UI_SpecialPackageItem>& cards, int productArrayID) {
        for (auto* card : cards.InUse())
            if (card->ProductArrayID() == productArrayID) return *card;
        auto& card = cards.Add();
        card.SetProductArrayID(productArrayID);
        return card;
    }

    EnumShopContents nowContent = None;
};
COMPONENT(UI_ShopPopup);
