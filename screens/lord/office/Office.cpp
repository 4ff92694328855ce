#include "screens/lord/office/Office.h"

#include "core/Above.h"
#include "core/defs/Display.h"
#include "core/util/StatText.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "tables/shop/Hotdeal.h"

bool Office::Promote() {
    int rank = UserData->Rank + 1;
    if (!UserData->IsOkCheckRankUp() || !UserData->UpdateRank(rank)) return false;
    Above::RefreshSkillSlotUIByRank();
    Above::ChangeModelByRankNum(rank);
    Above::RestartNormalStage();
    Above::UpdateUserAvatarImageAndFlagImage();
    Backend->UpdateAllGameData();
    OfferDeal();
    return true;
}

void Office::OfferDeal() {
    auto deal = Chart::Hotdeal->GetItemByRank(UserData->Rank);
    bool isOffered = deal && Chart::ConstValue->GetValue(Const::CONST_HOTDEAL_POPUP) != 0;
    if (isOffered && UserReward->AddHotdeal(deal->HotDealID)) Above::CheckHotdealProgress();
}

string Office::BonusText(const Chart::RankEmperor::Item& grade) {
    string text;
    for (auto [type, value] : AdditionsOf(grade))
        text += Text("{0}{1} +{2}", text.empty() ? "" : ", ", Define::StatStatTitle[type],
                     Define::Util::GetStatValueString(type, value));
    return text;
}
