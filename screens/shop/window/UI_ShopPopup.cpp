#include "core/res/SoundManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/reward/UserReward.h"
#include "screens/events/Events.h"
#include "screens/quests/LivePopup.h"
#include "screens/shop/MonthProducts.h"
#include "screens/shop/window/UI_MonthShopItem.h"
#include "screens/shop/window/UI_ShopPopup.layout.h"
#include "screens/shop/window/UI_SpecialPackageItem.h"
#include "tables/events/BlossomEvent.h"

namespace {

using Menu = Chart::Shop::EnumShopMenuType;
using Stack = vector<const Products::Product*>;  // what shares a card

enum EnumShopContents { Special, Normal, Dia, Mileage, Today, Week, Month, Newbie, Chosuk };
constexpr struct {
    Menu menu;
    bool isGrouped;
    string_view text;
} tabs[] = {
    {Menu::Special, true, "천하를 도모하는 군주를 위한 특별한 꾸러미입니다."},
    {Menu::Normal, false, "열쇠와 군수품을 다이아로 살 수 있습니다."},
    {Menu::Dia, false, "큰 묶음일수록 다이아를 더 얹어 드립니다."},
    {Menu::Mileage, false, "상품을 사며 쌓은 마일리지로 살 수 있습니다."},
    {Menu::Today, false, "날마다 새로 채워지는 상품입니다."},
    {Menu::Week, true, "월요일마다 새로 채워지는 꾸러미입니다."},
    {Menu::Month, false, "그날 받지 않은 보상은 다음 날로 넘어가지 않습니다."},
    {Menu::Newbie, true, "새로 깃발을 올린 군주에게 한 번만 드리는 꾸러미입니다."},
    {Menu::Step, false, "한 단계를 마치면 다음 단계가 열립니다."},
};

vector<Stack> StacksOf(int tab) {
    vector<Stack> stacks;
    for (auto* product : Chart::Shop->GetProductsByMenuType(tabs[tab].menu)) {
        auto stack = std::ranges::find(stacks, product->ProductArrayID, [](auto& s) { return s[0]->ProductArrayID; });
        if (tabs[tab].isGrouped && stack != stacks.end()) stack->push_back(product);
        else stacks.push_back({product});
    }
    return stacks;
}

}

class UI_ShopPopup : public layout::UI_ShopPopup {
public:
    void OnTab() {
        if (isInit) SoundManager::instance->PlaySound("UI_MenuChange");
        _shelf->box.scrolled = 0;
        _tabText->text = tabs[NowContent()].text;
        _monthPanel->SetActive(NowContent() == Month);
        _shelf->SetActive(NowContent() != Month);
        StockShelf();
    }

    void RefreshUI() override {
        bool isHoliday = Products::IsOnSale(Menu::Step);
        _christmasButton->SetActive(isHoliday);
        _newbieButtonObj->SetActive(Products::IsOnSale(Menu::Newbie));
        if (NowContent() == Chosuk && !isHoliday) return _toggleButton->HandleToggle(Special);
        for (size_t tab = 0; tab < std::size(tabs); ++tab) {
            auto isDue = [](auto* product) { return Products::IsGiftDue(*product); };
            _toggleButton->object.Children()[tab]->GetBelow<UI_AlarmPoint>()->OnOffPointImage(
                Any(Chart::Shop->GetProductsByMenuType(tabs[tab].menu), isDue));
        }
        _remainText->text = RemainText();
        for (auto* card : _cards.InUse()) card->RefreshUI();
        for (auto& item : _MonthShopItems) item->RefreshUI();
    }

private:
    void Created() override {
        _MonthShopItems[0]->SetProduct(UserReward->MonthShopID01);
        _MonthShopItems[1]->SetProduct(UserReward->MonthShopID02);
        _MonthShopItems[2]->SetProduct(MonthProducts::Both);
        Products::HandleDelivered += {this, [this] { StockShelf(); }};
        bool hasStepLeft = Any(StacksOf(Chosuk), [](auto& step) { return Products::GetRemainCount(*step[0]) > 0; });
        _toggleButton->HandleToggle(hasStepLeft ? Chosuk : Special);
    }

    int NowContent() const { return _toggleButton->GetNowToggleIndex(); }

    // Packages stand side by side; many single goods lie in two rows.
    void StockShelf() {
        constexpr float height = 770, gap = 10, stepWidth = 440;
        auto stacks = NowContent() == Month ? vector<Stack>{} : StacksOf(NowContent());
        int count = int(stacks.size());
        bool isRow = NowContent() == Chosuk || (tabs[NowContent()].isGrouped && count > 3);
        bool isSmall = !isRow && count > 4;
        Box& shelf = _shelf->box;
        shelf.flow = isRow ? Box::Flow::right : Box::Flow::grid;
        shelf.columns = count <= 3 || count == 5 || count == 6 ? 3 : 4;
        _cards.Fill(stacks, [&](auto& card, auto& stack) {
            card.object.box.axes[Box::Across].size = isRow ? Box::Length::Units(stepWidth) : Box::Length{};
            card.object.box.axes[Box::Down].size = Box::Length::Units(isSmall ? (height - gap) / 2 : height);
            card.SetItems(stack, isSmall);
        });
        if (NowContent() == Chosuk) {
            auto taken = std::ranges::count_if(stacks, [](auto& step) { return !Products::GetRemainCount(*step[0]); });
            shelf.scrolled = std::max(0.f, (float(taken) - 0.5f) * (stepWidth + gap));
        }
        RefreshUI();
    }

    string RemainText() const {
        if (NowContent() == Today) return TimeToReset();
        if (NowContent() != Chosuk) return {};
        if (Events::IsFarOff(Chart::BlossomEvent->GetItem(Products::holidayEvent)->EndDate))
            return "별도 공지 시까지 판매";
        return Chart::BlossomEvent->GetRemainEventTimeString(Products::holidayEvent) + " 후 판매 종료";
    }
};
COMPONENT(UI_ShopPopup);
