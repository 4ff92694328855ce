/*
 * Shows one trade and lets the player choose how often to make it. SetData copies the trade and
 * sets the count to 0; plus and minus change the count, and RefreshUI derives the button, the
 * gleams and the limit text from it and from the rules in Exchange. ChangeItem checks, asks where
 * needed, makes the exchange and starts again from 0.
 */
#include "screens/shop/exchange/UI_MakeItem.h"

#include "core/ui/UIManager.h"
#include "core/util/KoreanParticles.h"
#include "records/reward/UserReward.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/shop/UI_ShopRewardItem.h"
#include "server/data/Item.h"

COMPONENT(UI_MakeItem);

using Limit = Chart::Shop::EnumShopBuyLimited;

static string NameOf(int itemID) { return Chart::Item->GetItem(itemID)->ItemName; }

static string LimitText(const Exchange::Trade& trade) {
    int made = UserReward->GetMakeItemCount(trade.MakeItemID);
    switch (trade.BuyLimited) {
        case Limit::Day: return Text("일일 교환 ({0}/{1})", made, trade.BuyCount);
        case Limit::Week: return Text("주간 교환 ({0}/{1})", made, trade.BuyCount);
        case Limit::Unlimited: return "교환 제한 없음";
        // The empty text also serves as a sign: RefreshUI hides the line for it and judges the
        // button by the purse.
        default: return {};
    }
}

void UI_MakeItem::SetData(const Exchange::Trade& trade) {
    item = trade;
    _nowExchangeCount = 0;
    _needItem->SetUI(trade.NeedItemNum, trade.NeedItemCount);
    _getItem->SetUI(trade.GetItemNum, trade.GetItemCount);
    _nameText->text = NameOf(trade.GetItemNum);
    if (Chart::Item->GetItem(trade.GetItemNum)->ItemType == Define::ItemType::Partner)
        _getItem->_itemCountText->text = _nameText->text;
    RefreshUI();
}

void UI_MakeItem::OnMinusButton() {
    // 0 is allowed, as the state in which nothing is chosen yet; MayMake refuses it.
    if (_nowExchangeCount > 0) --_nowExchangeCount;
    RefreshUI();
}

void UI_MakeItem::OnPlusButton() {
    if (Exchange::CanChoose(item, _nowExchangeCount + 1)) ++_nowExchangeCount;
    RefreshUI();
}

void UI_MakeItem::RefreshUI() {
    string limit = LimitText(item);
    nowCountText->text = std::to_string(_nowExchangeCount);
    // With a limit text the button goes off only when the limit is used up, so a purse that is too
    // small can still be touched and gets the toast from MayMake.
    button->isOff = limit.empty() ? !Exchange::CanPay(item, 1) : Exchange::GetRemainCount(item) == 0;
    // The gleam leads the player by the hand: first to plus while a payable summon ticket waits,
    // then, once a count is chosen, on to the exchange.
    _plusGleam->Show(_nowExchangeCount == 0 && Exchange::IsTicketDue(item));
    _gleam->Show(_nowExchangeCount > 0);
    possibleCountText->SetActive(!limit.empty());
    possibleCountText->text = (button->isOff ? "<#FF0000>" : "<#FFFFFF>") + limit;
}

Routine UI_MakeItem::ChangeItem() {
    // Checked before the question, so that nobody confirms an exchange that would then be refused.
    if (!Exchange::MayMake(item, _nowExchangeCount)) co_return;
    // Only an exchange without a limit asks first, as nothing else would stop a player from giving
    // away too much.
    if (item.BuyLimited == Limit::Unlimited) {
        string got = NameOf(item.GetItemNum);
        string question = Text(
            "정말 <#00ff00>{0}</color>과 <#00ff00>{1}</color>{2} 교환하겠습니까?\n"
            "<#ff0000>(교환 시 복구가 불가능합니다.)</color>",
            NameOf(item.NeedItemNum), got, Define::Util::ChooseEulReul(got));
        if (!co_await UI->Confirm(question)) co_return;
    }
    // Make receives the chosen count while the field goes back to 0, whether or not the exchange
    // succeeds. Make checks the rules again, since time may have passed during the question.
    Exchange::Make(item, std::exchange(_nowExchangeCount, 0));
    RefreshUI();
}
