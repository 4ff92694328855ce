#pragma once

// What the content lock table opens as the player advances.
ENUM(ContentLockType, None, HorseStat, SkillMenu, DungeonMenu, SpawnMenu, AdsMenu, ShopMenu, PassMenu, DogamMenu,
     PartnerMenu, RechangeMenu, RoulleteMenu, QuestMenu, DG02, DG03, DG04, StageAutoButton, PartnerBatchMenu,
     ArmletMenu, DiceMenu, BrotherMenu, DG05, Amullet, Ring, MissionMenu, PostMenu, AttendMenu, RankMenu, TobalMenu,
     CouponMenu, BatchEnchantMenu, AchievementMenu, DG06, GuildMenu, AdminMenu, CostumeMenu, DG07, GameSpeed, DG08);
