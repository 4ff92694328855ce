#pragma once
#include "core/defs/Locks.h"
#include "core/defs/Menus.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Reward {

ENUM(MenuType, Daily, Pass, New);
using ::MainType, ::SubType;
ENUM(PassCheckCondition, Attendance, Level, Stage, Spawn, DG01, DG02, DG03, DG04, DG05, DG06, StartTime, DG07, DG08,
     None);

struct RewardItem {
    int Day, ItemNum;
    float Count;
};

ROW(Cells,
    string Reward_Step;  // the name under which claims are kept
    string Product_ID = "";  // what opens the premium track
    string UI_Name;
    string UI_Detail = "";
    string SubTitleName;
    Reward::MenuType MenuType;
    Reward::MainType MainType;
    Reward::SubType SubType;
    string PremiumConditionType;  // "None": there is no premium track
    PassCheckCondition Condition;  // what counts as progress
    int UnLockConditionNum;
    int StartConditionNum;
    int ConditionNum;
    int ItemCount;
    ContentLockType LockContentType = ContentLockType::None;
    string StartTime = "None";
    string EndTime = "None";
);
struct Item : Cells {
    vector<RewardItem> normalItems, premiumItems;  // the columns 1, 2 ... and P1, P2 ..., each "item,count"

    int64_t GetUnlockCondition(int64_t passNum) const { return StartConditionNum + passNum * ConditionNum; }
};
void Read(const Json& from, Item& to);

// The attendance tracks and the pages of the passes.
class Manager : public Base::Table<Item, &Item::Reward_Step> {
public:
    using Table::GetItem;
    Found<const Item> GetItem(MainType mainType, SubType subType) const;
    const RewardItem* GetRewardItemByDay(string_view rewardName, int64_t day, bool isPremium) const;  // may be none
    int64_t GetUnlockCondition(MainType mainType, SubType subType, int64_t passNum) const;  // unreachable without a row
};

}
namespace Chart {
inline Ref<BackendData::Chart::Reward::Manager> Reward;
}
