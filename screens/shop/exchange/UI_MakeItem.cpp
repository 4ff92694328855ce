#include "screens/shop/exchange/UI_MakeItem.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "records/reward/UserReward.h"
#include "screens/shop/UI_ShopRewardItem.h"
#include "server/data/Item.h"

COMPONENT(UI_MakeItem);

using Limit = Chart::Shop::EnumShopBuyLimited;

static string NameOf(int itemID) { return Chart::Item->GetItem(itemID)->ItemName; }

static string LimitText(const Exchange::Trade& trade) {
    if (trade.BuyLimited == Limit::Unlimited) return "교환 제한 없음";
    return Text("{0}{1}교환 ({2}/{3})", Exchange::GetRemainCount(trade) ? "" : "<#BC3A28>",
                trade.BuyLimited == Limit::Day    ? "일일 "
                : trade.BuyLimited == Limit::Week ? "주간 "
                                                  : "",
                UserReward->GetMakeItemCount(trade.MakeItemID), trade.BuyCount);
}

void UI_MakeItem::SetData(const Exchange::Trade& trade) {
    item = trade;
    _nowExchangeCount = 0;
    _needItem->SetUI(trade.NeedItemNum, trade.NeedItemCount);
    _getItem->SetUI(trade.GetItemNum, trade.GetItemCount);
    _nameText->text = NameOf(trade.GetItemNum);
}

void UI_MakeItem::Step(int by) {
    int most = Exchange::GetMaxCount(item);
    if (by > 0) Refuse(Exchange::GetRefusal(item, _nowExchangeCount + by), AnnounceType::Normal);
    _nowExchangeCount = std::clamp(_nowExchangeCount + by, 0, most);
    nowCountText->text = std::to_string(_nowExchangeCount);
    possibleCountText->text = LimitText(item);
    minusButton->isOff = _nowExchangeCount == 0;
    plusButton->isOff = _nowExchangeCount == most;
    button->isOff = most == 0;
    button->text = Exchange::GetRemainCount(item) ? "교환" : "교환 완료";
    if (_nowExchangeCount > 0)
        button->text += Text("\n<sprite={0}> {1}", item.NeedItemNum,
                             Extension::FormatCurrencyNumber(double(item.NeedItemCount) * _nowExchangeCount));
}

Routine UI_MakeItem::ChangeItem() {
    if (Refuse(Exchange::GetRefusal(item, _nowExchangeCount), AnnounceType::Normal)) co_return;
    if (item.BuyLimited == Limit::Unlimited) {
        string question = Text(
            "정말 <#1D6152>{0}</color>과 <#1D6152>{1}</color>를(을) 교환하겠습니까?\n"
            "<#BC3A28>(교환 시 복구가 불가능합니다.)</color>",
            NameOf(item.NeedItemNum), NameOf(item.GetItemNum));
        if (!co_await UI->Confirm(question)) co_return;
    }
    Exchange::Make(item, std::exchange(_nowExchangeCount, 0));
    Step(0);
}
