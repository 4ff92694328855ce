#include "screens/events/missions/UI_EventExchangePopup.layout.h"

#include "core/ui/items/UI_ItemItem.h"
#include "core/util/TimeText.h"
#include "records/event/UserFamiliyEvent.h"
#include "screens/events/Events.h"
#include "server/BackendManager.h"
#include "tables/events/BlossomEvent.h"
#include "tables/events/BlossomEventReward.h"

class UI_EventExchangeItem : public layout::UI_EventExchangeItem {
public:
    Event<> exchanged;

    void SetUI(const Chart::BlossomEventReward::Item& offer) {
        _offer = offer;
        _card->SetItem(offer.RewardItemNum, offer.RewardItemCount);
        _titleText->text =
            Text("{0} x{1}", catalog->FindItem(offer.RewardItemNum).value().ItemName, offer.RewardItemCount);
        _limitText->SetActive(offer.ExchangeCount > 0);
        _limitText->text = Text("최대 교환 횟수 : {0} / {1}", Made(), offer.ExchangeCount);
        _stepper->SetActive(Left() > 0);
        exchangeButton->SetActive(Left() > 0);
        SetNeedItemCount();
    }

    void OnMinusButton() {
        if (_count > 1) --_count;
        SetNeedItemCount();
    }

    void OnPlusButton() {
        if (_count < Left()) ++_count;
        SetNeedItemCount();
    }

    void OnExchangeButton() {
        if (!CanPay()) return Events::Tell("교환에 필요한 재화가 부족합니다.");
        if (_count > Left()) return Events::Tell("최대 교환 횟수를 초과합니다.");
        UserFamiliyEvent->AddEventExchangeGetCount(_offer.RewardID, std::exchange(_count, 1));
        Backend->UpdateAllGameData();
        exchanged();
    }

private:
    void SetNeedItemCount() {
        _countText->text = std::to_string(_count);
        exchangeButton->text =
            Text("교환\n<sprite={0}> <#{1}>{2}</color>", _offer.NeedItem, CanPay() ? "FFFFFF" : "FF0000", Price());
    }

    int Made() const { return UserFamiliyEvent->GetEventItemExchangeCount(_offer.RewardID); }
    int Left() const { return _offer.ExchangeCount > 0 ? _offer.ExchangeCount - Made() : INT32_MAX; }
    int64_t Price() const { return int64_t(_count) * _offer.NeedItemCount; }
    bool CanPay() const { return UserFamiliyEvent->EventItemCount >= Price(); }

    Chart::BlossomEventReward::Item _offer{};
    int _count = 1;
};
COMPONENT(UI_EventExchangeItem);

// Trades the season's item for rewards.
class UI_EventExchangePopup : public layout::UI_EventExchangePopup {
public:
    void RefreshUI() override {
        auto season = Chart::BlossomEvent->GetItem(Events::Season);
        DateTime end = Util::ToDateTime(season->ExchangeEndData);
        _timeText->text = Text("물품 교환은 {0}년 {1}월 {2}일 00시까지 가능합니다", end.Year(), end.Month(), end.Day());
        _purse->text = Events::SeasonItemText();
        _items.Fill(Chart::BlossomEventReward->List(), [](auto& item, auto& offer) { item.SetUI(offer); });
    }

private:
    void Init() override { RefreshUI(); }
};
COMPONENT(UI_EventExchangePopup);
