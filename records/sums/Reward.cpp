#include "records/sums/Reward.h"

#include "core/util/TimeText.h"
#include "records/profile/UserData.h"

namespace BackendData::Chart::Reward {

static int64_t DayNumberSince(const string& time) {
    return Truncate<int64_t>(std::abs(Clock::KoreaNow() - Util::ToDateTime(time)) / 86400) + 1;
}

int64_t GetProgress(const Item& page) {
    switch (page.Condition) {
        case PassCheckCondition::Attendance: return DayNumberSince(UserData->CreateTime);
        case PassCheckCondition::StartTime: return page.StartTime == "None" ? 0 : DayNumberSince(page.StartTime);
        case PassCheckCondition::Level: return UserData->Level;
        case PassCheckCondition::Stage: return UserData->ClearStage;
        case PassCheckCondition::Spawn:
        case PassCheckCondition::None: return 0;
        default: break;  // the others bear a dungeon's name
    }
    EnumDungeonType dungeon;
    Parse(ToText(page.Condition), dungeon);
    return UserData->DungeonClearCount.Get(dungeon);
}

bool IsGetPassOpen(MainType mainType, SubType subType) {
    auto page = Chart::Reward->GetItem(mainType, subType);
    return page && GetProgress(*page) >= page->UnLockConditionNum;
}

bool IsGetPassItem(MainType mainType, SubType subType, int64_t passNum) {
    auto page = Chart::Reward->GetItem(mainType, subType);
    return page && GetProgress(*page) >= page->GetUnlockCondition(passNum);
}

bool IsGetAllPassItemBySubType(MainType mainType, SubType subType) {
    auto page = Chart::Reward->GetItem(mainType, subType);
    return page && IsGetPassItem(mainType, subType, page->ItemCount);
}

}
