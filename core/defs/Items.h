/*
 * Names the kinds of things a player can own, their grades and the menus that work on them.
 */
#pragma once

// What can be owned.
namespace Define {

ENUM(ItemType, Equipment, Goods, Partner, Skill, Array, PartnerRandom, Event, Costume, Null);
ENUM(RewardItemType, Item, Weapon);
ENUM(ItemGradeType, Normal, Advenced, Rare, Hero, Legend, Myth);
ENUM(EnumEquipmentType, Weapon, Amullet, Ring, Bracelet, None);
ENUM(DragonType, Fire, Water, Electronic, Dark, Earth, None);
ENUM(PartnerCountryType, Wee, Chok, Oh, Gun, None);
// All comes first, so each country stands one place later than in PartnerCountryType.
ENUM(PartnerRandomCountryType, All, Wee, Chok, Oh, Gun, None);
ENUM(EnumEquipMenuType, Enchant, Refine, Upgrade, Chowal, Set, Make);
ENUM(MakeItemMenuType, LuckyLeaves, GuildShop, Partner, None);
ENUM(EnhancementResult, Upgrade, Destroy);
ENUM(PartnerUIType, Enchant, Fusion, RankUp, None);

}

// The kinds of Define::EnumEquipmentType without None, as a separate type outside the namespace.
ENUM(EquipmentType, Weapon, Amullet, Ring, Bracelet);
