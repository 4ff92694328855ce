#pragma once

// What a red dot stands for. None is switched by its window, OwnButton is lit while the button it lies on is not
// grey, and each of the others has a row in screens/badges/BadgeTree.cpp.
ENUM(AlarmPoint, None, OwnButton,
     // the lord
     CommandMenu, TrainingButton, AbilButton, HorseMenu, HorseStatButton, HorseAwakeButton, PossibleHorseRankUp,
     RankButton, RankUpButton, DiceButton, IntimacyButton, PagiMenu, BookMenu,
     // what he owns
     InvenMenu, WeaponButton, AmulletButton, RingButton, BraceletButton, PartnerMenu, PartnerEnchantButton,
     PartnerFusionButton, PartnerRankUpButton, PartnerBatchMainMenu, PartnerBatchMenuButton, PartnerBatchEnchantButton,
     SkillMenu, SkillActiveMenuButton, SkillPassiveMenuButton, SkillCollectionButton, SkillPrayMenu,
     // summons
     SpawnMenu, HaveFreeWeaponSpawnMenu, HaveFreeAmulletSpawnMenu, HaveFreeRingSpawnMenu, HaveFreeSkillSpawnMenu,
     HaveFreePartnerSpawnMenu, HaveFreeBraceletSpawnMenu,
     // rewards
     DungeonMenu, TobalButton, GuildMenu, ShopMenu, MonthRewardMenu, PassMenu, MissionMenu, PostMenuButton,
     DailyRewardMenuButton,  PossibleFirstPurchase, NewbieEventMenu, MenuMenu, AchievementMenu, RoulleteButton, SearchMenu, AdminMenu,
     AppointmentButton, TrainingSchoolButton);
