/*
 * Checks a coupon code on the device before the service is asked. A code that contains one of
 * three markers needs an account created in the allowed time and a certain stage cleared; other
 * codes pass with an empty answer.
 */
#include "scene/options/Coupons.h"

#include "core/util/TimeText.h"
#include "records/profile/UserData.h"
#include "server/data/ConstValue.h"
#include "tables/guild/GuildContent.h"
#include "tables/stages/Stage.h"

string CouponRefusal(string_view code) {
    static constexpr std::pair<string_view, Const::Key> stageByMarker[] = {{"plum71", Const::CONST_EVENT_COUPON_01},
                                                                           {"plum72", Const::CONST_EVENT_COUPON_02},
                                                                           {"plum73", Const::CONST_EVENT_COUPON_03}};
    for (auto [marker, constant] : stageByMarker) {
        // The marker may stand anywhere in the code, in capitals or not.
        if (!Contains(Lower(code), marker)) continue;
        auto& cutOff = Chart::GuildContent->GetItem(Chart::GuildContent::Item::EnumGuildContent::Attend)->RankUID;
        if (!Define::Util::IsEventCreateTime(cutOff, UserData->CreateTime))
            return Text("해당 쿠폰은 {0} 이후 생성된 계정만 사용 가능합니다.", cutOff);
        // The stage itself must be cleared: with a constant of 50, a ClearStage of 49 is refused
        // and 50 passes.
        if (float stage = Chart::ConstValue->GetValue(constant); stage > float(UserData->ClearStage))
            return Text("{0} <#ff0000>스테이지 클리어 후 해당 쿠폰을 사용할 수 있습니다.</color>",
                        Chart::Stage->GetFullStageName(Truncate<int>(stage)));
    }
    return {};
}
