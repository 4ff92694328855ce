#include "battle/stage/StageManager.h"
#include "core/Above.h"
#include "core/PlayerOptionManager.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "screens/lord/office/UI_RankUpAnimPopup.h"
#include "screens/offline/OfflineRewardManager.h"
#include "screens/shop/IAPManager.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "services/Community.h"
#include "social/post/Post.h"
#include "social/rank/Rank.h"
#include "tables/shop/Hotdeal.h"

namespace InGameScene {

// The root of the stage scene: brings it up.
class Managers : public Component {
    void Started() override {
        Above::ShowHorseRankUp +=
            {this, [](int rank) { UI->ShowPopupNewUI<UI_RankUpAnimPopup>()->SetHorseModel(rank); }};
        Backend->StartUpdate();
        Rank->GetRank();
        Post->PayOwedMail();
        IAPManager::instance->Init();
        OpenRankHotdeal();
        StartPlay();
    }

    static void OpenRankHotdeal() {
        if (auto deal = Chart::Hotdeal->GetItemByRank(UserData->Rank); deal && UserReward->AddHotdeal(deal->HotDealID))
            Above::CheckHotdealProgress();
    }

    static void StartPlay() {
        StageManager::instance->StageStart();
        OfflineRewardManager::instance->GetOfflineRewardFromGameStart();
        if (Chart::ConstValue->GetValue("CONST_BOARD_OPEN", 0) != 0 &&
            PlayerOptionManager::instance->GetBoardOpenOption()) {
            LogDebug("게시판 오픈");
            Community::OpenHomeBanner();
        }
    }
};

}
COMPONENT(InGameScene::Managers);
