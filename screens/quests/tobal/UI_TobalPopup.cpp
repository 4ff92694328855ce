#include "core/defs/Constants.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/util/NumberToString.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/offline/Spoils.h"
#include "screens/quests/guide/Waiting.h"
#include "screens/quests/tobal/Tobal.h"
#include "screens/quests/tobal/UI_TobalPopup.layout.h"
#include "tables/stages/Stage.h"

using Tobal::Payment;

// What a quick subjugation would bring, and the three ways to pay for it.
class UI_TobalPopup : public layout::UI_TobalPopup {
public:
    void OnGo(int way) {
        auto payment = Payment(way);
        if (auto refusal = Tobal::Refusal(payment); !refusal.empty()) return Announce(refusal);
        if (payment != Payment::Ad) return Go(payment);
        RewardedAdManager::instance->ShowAds(RewardTypeString::AdsTobalContentString,
                                             {this, [this] { Go(Payment::Ad); }});
    }

    void RefreshUI() override {
        float kills = Tobal::Kills();
        _timeText->text = Text("{0}시간 분량", Tobal::Hours);
        _killsText->text = Text("몬스터 {0}마리 처치", Extension::FormatCurrencyNumber(kills));
        _resetText->text = TimeToReset();
        _stageText->text = Chart::Stage->GetFullStageRankName(Spoils::StageLevel());
        _items.Fill(Spoils::Expected(kills), [](auto& card, auto& item) { card.SetItem(item.first, item.second); });
        adButton->text = Text("토벌 ({0}/{1})\n{2}무료", Left(Payment::Ad), Tobal::AdsADay, RewardedAdManager::Sign());
        diamondButton->text =
            Text("토벌 ({0}/{1})\n<sprite=5002> {2}", Left(Payment::Diamonds), Tobal::PaidADay, Tobal::Price);
        ticketButton->text =
            Text("토벌권 사용\n<sprite=5031> {0} / 1", Extension::ToMoneyStringCount(Left(Payment::Ticket)));
        adButton->isOff = !Refusal(Payment::Ad).empty();
        diamondButton->isOff = !Refusal(Payment::Diamonds).empty();
        ticketButton->isOff = !Refusal(Payment::Ticket).empty();
    }

private:
    void Clear() override { Waiting::MarkSeen("UI_TobalPopup"); }

    void Go(Payment payment) {
        Tobal::Go(payment);
        RefreshUI();
    }
};
COMPONENT(UI_TobalPopup);
