#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/ui/widgets/UI_MenuButton.h"
#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "records/reward/UserReward.h"
#include "records/sums/Reward.h"
#include "screens/badges/UI_AlarmPointManager.h"
#include "screens/shop/UI_PurchasePopup.h"
#include "screens/shop/UI_ShopRewardItem.h"
#include "screens/shop/passes/UI_PassItem.h"
#include "screens/shop/passes/UI_PassPopup.layout.h"

using namespace BackendData::Chart::Reward;
using Passes::Page;

static std::pair<string, string> SignAndNameOf(PassCheckCondition progress) {
    switch (progress) {
        case PassCheckCondition::Attendance:
        case PassCheckCondition::StartTime: return {"sign-attend", "지나온 날"};
        case PassCheckCondition::Level: return {"sign-lord", "군주 레벨"};
        case PassCheckCondition::Stage: return {"sign-map", "넘은 스테이지"};
        default: return {"sign-dungeon", "클리어 횟수"};
    }
}

class UI_PassPopup : public layout::UI_PassPopup {
public:
    void SelectMenuButton(int index) {
        MainType menu = nowMainType = menuButtons[index].GetMainType();
        auto pages = Where(Chart::Reward->List(), [=](const Page& page) { return page.MainType == menu; });
        subMenuButtons.Fill(pages, [](auto& button, const Page* page) {
            button.SetMainType(page->MainType);
            button.SetSubType(page->SubType);
            button.SetText(page->SubTitleName);
            button.SetContentLock(page->LockContentType);
        });
        if (!Turn(*Passes::GetFirstPage(menu))) PlayTabSound();
    }

    void SelectSubMenu(int index) { Turn(*Chart::Reward->GetItem(nowMainType, subMenuButtons[index].GetSubType())); }

    void PurchasePassItem() {
        if (!_nowPassItem || !Product()) return Announce("상품 정보가 비정상입니다.", AnnounceType::Warning);
        if (std::ranges::count(UserReward->PassPurchaseList, _nowPassItem->Reward_Step))
            return Announce("이미 구매한 패스입니다.");
        UI_PurchasePopup::Offer(*Product());
    }

    void AllGetItem() {
        if (!_nowPassItem) return;
        if (!Passes::ClaimAll(*_nowPassItem)) return Announce("수령할 보상이 없습니다.", AnnounceType::Warning);
        ScrollToNextStep(*_nowPassItem);
        RefreshUI();
    }

    void RefreshUI() override {
        RefreshTabs();
        if (!_nowPassItem) return;
        PlayTabSound();
        const Page& page = *_nowPassItem;
        for (auto* item : passItems.InUse()) item->RefreshUI();
        _progressText->text = Extension::FormatCurrencyNumber(GetProgress(page));
        passDetailText->text = page.UI_Detail;
        if (page.EndTime != "None") {
            DateTime end = Util::ToDateTime(page.EndTime);
            passDetailText->text +=
                Text("\n ({0})", Define::Util::GetRemainEventTimeString(end, " 후 보상 및 판매 종료"));
        }
        bool isBought = IsPremiumBought(page), isOn = IsInPeriod(page);
        _premiumText->text = isBought ? "프리미엄 적용 중 · 이 권의 프리미엄 보상" : "끝까지 가면 받는 프리미엄 보상";
        purchaseButton->SetActive(!isBought && isOn);
        allGetItemButton->isOff = !isOn || !IsGetPassItemBySubType(page.MainType, page.SubType);
        _getAllButtonAlarm->OnOffPointImage(!allGetItemButton->isOff);
    }

private:
    static void PlayTabSound() { SoundManager::instance->PlaySound("UI_MenuChange"); }

    void Created() override {
        InitMenu();
        Products::HandleDelivered += {this, [this] {
            if (IsActive()) RefreshUI();
        }};
        SelectMenuButton(0);
    }

    void InitMenu() {
        vector<MainType> menus;
        for (auto& page : Chart::Reward->List()) {
            if (page.MenuType != MenuType::Pass || std::ranges::count(menus, page.MainType)) continue;
            menus.push_back(page.MainType);
            auto& button = menuButtons.Add();
            button.SetMainType(page.MainType);
            button.SetText(page.UI_Name);
            button.GetAlarmPoint().AddParentAlarmPoint(
                UI_AlarmPointManager::instance->GetAlarmPoint(AlarmPoint::PassMenu));
        }
    }

    Found<const Products::Product> Product() const { return Chart::Shop->GetItemByProductID(_nowPassItem->Product_ID); }

    // A page that is not open leaves the last one on the screen.
    bool Turn(const Page& page) {
        if (!IsGetPassOpen(page.MainType, page.SubType)) {
            Refuse("이전 패스를 모두 클리어 후 가능합니다.");
            RefreshTabs();
            return false;
        }
        SetPassItem(page);
        if (isInit) RefreshUI();  // at first the window does it, with the tab's sound
        return true;
    }

    void SetPassItem(const Page& page) {
        _nowPassItem = page;
        auto [sign, name] = SignAndNameOf(page.Condition);
        _signImage->sprite = {sign};
        _progressNameText->text = name;
        _premiumImage->sprite = {Product()->UIIconName};
        purchaseButton->text = "프리미엄 열기\n" + Products::GetPriceText(*Product());
        _premiumSum.Fill(Passes::Sum(page, Passes::Premium),
                         [](auto& card, auto& reward) { card.SetUI(reward.first, reward.second); });
        passItems.FillSome(page.ItemCount, [&](auto& item, int i) { item.SetPassItem(page, i + 1); });
        ScrollToNextStep(page);
    }

    void ScrollToNextStep(const Page& page) {
        int done = 0;
        while (done < page.ItemCount && Passes::IsClaimed(page, Passes::Normal, done + 1) &&
               !Passes::IsDue(page, Passes::Premium, done + 1))
            ++done;
        _passGroup->box.scrolled = float(std::max(0, done - 1)) * passItems[0].object.box.axes[Box::Across].size.value;
    }

    void RefreshTabs() {
        for (auto* button : menuButtons.InUse()) {
            button->Turn(button->GetMainType() == nowMainType);
            button->SetAlarmButton(IsGetPassItemByMainType(button->GetMainType()));
        }
        for (auto* button : subMenuButtons.InUse()) {
            button->SetActive(IsInPeriod(*Chart::Reward->GetItem(nowMainType, button->GetSubType())));
            button->Turn(_nowPassItem && _nowPassItem->MainType == nowMainType &&
                         _nowPassItem->SubType == button->GetSubType());
            button->object.box.isGrey = !IsGetPassOpen(nowMainType, button->GetSubType());
            button->SetAlarmButton(IsGetPassItemBySubType(nowMainType, button->GetSubType()));
        }
    }

    MainType nowMainType = MainType::None;
    std::optional<Page> _nowPassItem;
};
COMPONENT(UI_PassPopup);
