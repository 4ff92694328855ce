#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::GuildContent {

ROW(Item,
    ENUM(EnumGuildContent, Attend, Dona01, Dona02, Dona03, GuildDG, ExitGuild, SkillRefresh);
    ENUM(EnumDoLimited, Day, Week, Month, Unlimited);
    EnumGuildContent ContentName;
    EnumDoLimited DoLimited;
    int DoCount;
    int NeedItem;
    float NeedCount;
    int GetItem;
    float GetCount;
    int GoodsCount;  // added to the guild's goods
    string RankUID;  // a ranking's id; for Attend, the date from which accounts may use community coupons
);

// What a member may do, how often, and what it costs and pays.
class Manager : public Base::Table<Item, &Item::ContentName> {};

}
namespace Chart {
inline Ref<BackendData::Chart::GuildContent::Manager> GuildContent;
}
