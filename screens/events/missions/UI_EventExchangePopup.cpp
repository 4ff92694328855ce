#include "screens/events/missions/UI_EventExchangePopup.layout.h"

#include "core/ui/items/UI_ItemItem.h"
#include "core/util/NumberToString.h"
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
        Step(0);
    }

    void Step(int by) {
        _count = std::clamp(_count + by, 1, std::max(Left(), 1));
        _countText->text = std::to_string(_count);
        _stepper->SetActive(Left() > 0);
        exchangeButton->isOff = Left() <= 0 || !CanPay();
        exchangeButton->text = Left() <= 0
                                   ? "교환 완료"
                                   : Text("교환\n<sprite={0}> <#{1}>{2}</color>", _offer.NeedItem,
                                          CanPay() ? "FFFFFF" : "FF7A66", Extension::FormatCurrencyNumber(Price()));
    }

    void OnExchangeButton() {
        if (!Events::IsExchangeOpen()) return;
        if (_count > Left()) return Events::Tell("최대 교환 횟수를 초과합니다.");
        bool canPay = CanPay();
        UserFamiliyEvent->AddEventExchangeGetCount(_offer.RewardID, _count);  // it tells what is lacking
        if (!canPay) return;
        Backend->UpdateAllGameData();
        _count = 1;
        exchanged();
    }

private:
    int Made() const { return UserFamiliyEvent->GetEventItemExchangeCount(_offer.RewardID); }
    int Left() const { return _offer.ExchangeCount > 0 ? _offer.ExchangeCount - Made() : INT32_MAX; }
    double Price() const { return double(_count) * _offer.NeedItemCount; }
    bool CanPay() const { return UserFamiliyEvent->EventItemCount >= Price(); }

    Chart::BlossomEventReward::Item _offer{};
    int _count = 1;
};
COMPONENT(UI_EventExchangeItem);

// Trades the season's item for rewards. It closes when the exchange does.
class UI_EventExchangePopup : public layout::UI_EventExchangePopup {
public:
    void RefreshUI() override {
        if (!Events::IsExchangeOpen()) return Dismiss();
        auto season = Chart::BlossomEvent->GetItem(Events::Season);
        DateTime end = Util::ToDateTime(season->ExchangeEndData);
        _timeText->text =
            Events::IsFarOff(season->ExchangeEndData)
                ? "물품 교환은 별도 공지 시까지 가능합니다"
                : Text("물품 교환은 {0}년 {1}월 {2}일 00시까지 가능합니다", end.Year(), end.Month(), end.Day());
        _purse->text = Events::SeasonItemText();
        _items.Fill(Chart::BlossomEventReward->List(), [](auto& item, auto& offer) { item.SetUI(offer); });
    }
};
COMPONENT(UI_EventExchangePopup);
