#include "screens/events/missions/UI_EventExchangePopup.layout.h"

#include "core/ui/items/UI_ItemItem.h"
#include "core/util/TimeText.h"
#include "records/event/UserFamiliyEvent.h"
#include "screens/events/Events.h"
#include "screens/events/missions/SeasonExchange.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/shared/Attention.h"
#include "server/BackendManager.h"
#include "tables/events/BlossomEvent.h"

class UI_EventExchangeItem : public layout::UI_EventExchangeItem {
public:
    Event<> exchanged;

    void SetUI(const SeasonExchange::Offer& offer, bool isDue) {
        _offer = offer;
        _gleam->Show(isDue);
        _card->SetItem(offer.RewardItemNum, offer.RewardItemCount);
        _titleText->text =
            Text("{0} x{1}", catalog->FindItem(offer.RewardItemNum).value().ItemName, offer.RewardItemCount);
        _limitText->SetActive(offer.ExchangeCount > 0);
        _limitText->text = Text("최대 교환 횟수 : {0} / {1}", SeasonExchange::Made(offer), offer.ExchangeCount);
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

    int Left() const { return SeasonExchange::Left(_offer); }
    int64_t Price() const { return int64_t(_count) * _offer.NeedItemCount; }
    bool CanPay() const { return SeasonExchange::CanPay(_offer, _count); }

    SeasonExchange::Offer _offer{};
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
        auto* due = SeasonExchange::FirstDue();
        _items.Fill(Chart::BlossomEventReward->List(),
                    [due](auto& item, auto& offer) { item.SetUI(offer, &offer == due); });
    }

private:
    void Init() override {
        RefreshUI();
        RevealFirstDot(*_list);
    }
};
COMPONENT(UI_EventExchangePopup);
