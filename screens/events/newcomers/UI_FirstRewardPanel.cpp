#include "screens/events/newcomers/UI_FirstRewardPanel.layout.h"

#include "core/Catalog.h"
#include "core/util/TimeText.h"
#include "records/reward/UserReward.h"
#include "screens/events/newcomers/Gifts.h"
#include "screens/events/parts/RewardTile.h"

class UI_FirstRewardPanel : public layout::UI_FirstRewardPanel {
public:
    void GetReward() {
        if (FirstPurchase::Claim()) Cheer();
    }

private:
    void Enabled() override { CountDown(); }

    Routine CountDown() {
        for (DateTime end = FirstPurchase::End();; co_await Seconds(1))
            _periodText->text = Text("첫 구매 이벤트는 <#00ff00>{0}</color> 후 종료됩니다.",
                                     Define::Util::GetRemainEventTimeString(end));
    }

    void RefreshContentUI() override {
        bool isDue = UserReward->IsPossibleGetFirstPurchaseReward(), isTaken = UserReward->IsFirstGetPurchase;
        _gifts.Fill(FirstPurchase::Gift(), [&](RewardTile& tile, auto& gift) {
            tile.ground = "SpawnEventFrame01";
            tile.Show(catalog->FindItem(gift.first).value().ItemName, gift.first, gift.second,
                      RewardTile::StateOf(isTaken, isDue));
        });
        _stateText->text =
            isDue || isTaken ? "구매해 주셔서 감사합니다!" : "유료 상품을 하나만 구매해도\n선물을 모두 드립니다.";
        _rewardButton->SetActive(!isTaken);
        _RewardLockObj->SetActive(!isDue);
        _alreadyObj->SetActive(isTaken);
    }
};
COMPONENT(UI_FirstRewardPanel);
