#pragma once

// What a red dot stands for. Each kind but None has a row in screens/badges/BadgeTree.cpp.
ENUM(AlarmPoint, None, CommandMenu, InvenMenu, PartnerMenu, SkillMenu, DungeonMenu, SpawnMenu, ShopMenu, PassMenu,
     MissionMenu, MenuMenu, TrainingButton, AbilButton, TreasureButton, RankButton, DiceButton, IntimacyButton,
     RankUpButton, WeaponButton, AmulletButton, RingButton, SkillActiveMenuButton, SkillPassiveMenuButton,
     SkillCollectionButton, PostMenuButton, DailyRewardMenuButton, RoulleteButton, PartnerBatchMenuButton,
     HaveFreeWeaponSpawnMenu, HaveFreeAmulletSpawnMenu, HaveFreeRingSpawnMenu, HaveFreeSkillSpawnMenu,
     HaveFreePartnerSpawnMenu, HaveFreeBraceletSpawnMenu, BraceletButton, PossibleFirstPurchase, PossibleHorseRankUp,
     EventMenuAlarm, PartnerBatchMainMenu, AchievementMenu, SkillPrayMenu, MonthRewardMenu, NewbieEquipSpawnMenu,
     PartnerSpawnEventMenu, SummerMenu, NewbieEventMenu, BookMenu);
