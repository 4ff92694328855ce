#include "records/Rewards.h"

#include "records/Goods.h"
#include "records/Notices.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "tables/dungeons/DG01.h"
#include "tables/dungeons/DG02.h"
#include "tables/dungeons/DG03.h"

namespace Rewards {

static Map<int, float> GrantGood(int itemID, float count) {
    Map<int, float> granted;
    if (itemID != Goods::PartnerBatch) granted[itemID] = count;
    else  // each is the good of one country, by chance
        for (int left = Truncate<int>(count); left > 0; --left)
            ++granted[Random::Range(Goods::FirstCountryBatch, Goods::PartnerBatch)];
    for (auto [good, amount] : granted) UserData->AddGood(good, amount);
    return granted;
}

Map<int, float> Grant(int itemID, float count) {
    using enum Define::ItemType;
    if (!(count >= 1) || !CheckRow(Chart::Item, itemID)) return {};
    Define::ItemType type = Chart::Item->GetItem(itemID)->ItemType;
    if (itemID == ::Goods::AdFree) UserData->PurchaseAds();
    else if (type == Equipment || itemID == ::Goods::EnchantStone)
        UserEquipment->AddItem(itemID, Truncate<int64_t>(count));
    else if (type == Partner) UserPartner->AddPartner(itemID, Truncate<int64_t>(count));
    else if (type == Skill) UserSkill->AddSkill(itemID, Truncate<int>(count));
    else return type == Goods ? GrantGood(itemID, count) : Map<int, float>();
    return {{itemID, count}};
}

Map<int, float> OfDungeon(EnumDungeonType type, double level, int64_t count, int pickPartner(string_view grade)) {
    int step = Truncate<int>(level);
    switch (type) {
        case EnumDungeonType::DG01: return Chart::DG01->GetClearReward(float(level), count);
        case EnumDungeonType::DG02: return Chart::DG02->GetClearReward(level, count);
        case EnumDungeonType::DG03: return Chart::DG03->GetClearRealReward(step, count, pickPartner);
        case EnumDungeonType::DG04: return Chart::DG02->GetClearDG04Reward(float(step), count);
        case EnumDungeonType::DG05: return Chart::DG02->GetClearDG05Reward(float(step), count);
        case EnumDungeonType::DG06: return Chart::DG02->GetClearDG06Reward(float(step), count);
        case EnumDungeonType::DG07: return Chart::DG02->GetClearDG07Reward(float(step), count);
        case EnumDungeonType::DG08: return Chart::DG02->GetClearDG08Reward(float(step), count);
        default: return {};
    }
}

}
