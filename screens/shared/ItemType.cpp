#include "screens/shared/ItemType.h"

#include "records/Goods.h"

int ItemNumOf(ItemType type) {
    using namespace Goods;
    constexpr int purse[] = {Gold, Honor, Diamond, Crystal, Dice, EnchantStone};
    constexpr int others[] = {Brother,       Mile,        LuckyLeaves,    Pagi,       GuildCoin, Feather,
                              LegendPartner, BookEnchant, EvolutionStone, GrowPotion, 0};
    auto from = [=](ItemType first) { return int(type) - int(first); };
    if (type >= ItemType::BLUE_INK) return others[from(ItemType::BLUE_INK)];
    if (type >= ItemType::SOUL_STONE_WEE_D) return 6011 + from(ItemType::SOUL_STONE_WEE_D);
    if (type >= ItemType::HORSE_STONE_RED) return 0;
    if (type >= ItemType::EXP_POTION_D) return 5008 + from(ItemType::EXP_POTION_D);
    return purse[int(type)];
}
