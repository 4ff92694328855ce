#include <thread>

#include "core/ui/ContentLock.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "draws/GachaManager.h"
#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/guild/MyGuild.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"
#include "records/sums/Achievement.h"
#include "records/sums/NewbieEventMission.h"
#include "records/sums/RankStat.h"
#include "records/sums/Reward.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/badges/BadgeTree.h"
#include "screens/badges/UI_AlarmPointManager.h"
#include "screens/events/games/Bingo.h"
#include "screens/events/games/EventRoulette.h"
#include "screens/events/games/Puzzle.h"
#include "screens/partner/affairs/Affairs.h"
#include "screens/quests/achievements/Achievements.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/quests/missions/MissionManager.h"
#include "screens/quests/search/SearchQuestManager.h"
#include "screens/rewards/RewardManager.h"
#include "screens/shared/options/OptionSets.h"
#include "services/Guilds.h"
#include "social/guild/GuildManager.h"
#include "social/post/Post.h"
#include "tables/events/BlossomEventMission.h"
#include "tables/growth/Rank.h"
#include "tables/skills/PlayerSkill.h"
#include "tests/app/Walking.h"

static void Give(int itemNum, float count) { RewardManager::instance->GetRewardItem(itemNum, count, false); }

class Badges : public Walking {
protected:
    static void OpenAllContents() {
        UserQuest->QuestID = 105;
        UserData->ClearStage = 240;
        ContentLockManager::instance->CheckContentObjects();
        UserData->HandleChangeStageLevelUp();
        Wait();
    }
    static UI_AlarmPoint& NewDot(AlarmPoint kind = AlarmPoint::None, UI_AlarmPoint* parent = nullptr) {
        auto& dot = *Make("UI_AlarmPoint", &SceneRoot()).Get<UI_AlarmPoint>();
        dot.AddParentAlarmPoint(parent);
        dot.SetKind(kind);
        return dot;
    }
    static void FoundGuild() {
        EXPECT_TRUE(Service::CreateGuild("도원", 9, Json::Record()).Blocking().IsSuccess());
        MyGuild->GetMyGuildItem();
        Pass(1);
    }
    static void NextFrame() { Game::Frame(0.001f); }
    static inline auto& registry = UI_AlarmPointManager::instance;

    static Object& MenuButton(string_view name) {
        if (!Find(name)) Tap("menu");
        Wait();
        return *Find(name);
    }
    static bool IsLit(Object& button) { return button.GetBelow<UI_AlarmPoint>()->IsOnPoint(); }

    // The last lit button of the top window; a tab only when there is none.
    static Object* NextDot() {
        Object *deed = nullptr, *tab = nullptr;
        for (auto* dot : UI->Top()->object.GetAllBelow<UI_AlarmPoint>(false)) {
            auto* button = dot->object.GetAbove<Button>();
            if (!dot->IsOnPoint() || !button || button->isOn) continue;
            (button->object.Parent()->Get<ToggleButton>() ? tab : deed) = &button->object;
        }
        return deed ? deed : tab;
    }

    // Touches dots until that of the menu is out. Answers the way.
    static string FollowDots(Object& entry) {
        string way;
        for (int touches = 0; touches < 120 && IsLit(entry); ++touches, Wait(), WatchAd()) {
            Object* target = UI->Top() ? NextDot() : &entry;
            if (!target) target = Find("confirmButton");
            if (!target) target = Find("_purchaseButton");
            if (!target) target = Find("_spawn11Button");  // a ticket lights only its tab
            if (target) Screen::Reveal(*target), Touch(*target);
            else UI->BackKey();
            way += " " + (target ? target->name : "back");
        }
        return way;
    }
};

TEST_F(Badges, ADotLeadsFromTheMenuToItsDeedAndGoesOut) {
    OpenAllContents();
    struct Case {
        string_view entry;
        void (*cause)();  // none: it is lit from the start
    };
    const Case cases[] = {
        {"inven", [] { Give(UserEquipment->StartWeaponID, 5); }},
        {"inven", [] { Give(403, 1); }},
        {"batch", [] { Give(3002, 1); }},
        {"spawn", [] { Give(5074, 1); }},
        {"mission", [] { Above::AddMission(Define::MissionContentType::MonsterDefeat, 12000); }},
        {"pass", nullptr},
        {"post", nullptr},
        {"pass", [] { UserData->UpdateUserClearStage(250); }},
        {"achieveButton", nullptr},
    };
    for (auto [name, cause] : cases) {
        SCOPED_TRACE(name);
        Object& entry = MenuButton(name);
        if (cause) cause(), Wait();
        EXPECT_TRUE(IsLit(entry));
        string way = FollowDots(entry);
        EXPECT_FALSE(IsLit(entry)) << way;
        ReturnToTheField();
    }
}

namespace {

using enum AlarmPoint;

// After `prepare` the dots of these kinds are the other way round than in the frame of `change`.
struct Turn {
    string_view name;
    vector<AlarmPoint> kinds;
    bool lights;
    void (*change)();
    void (*prepare)() = [] {};
    bool isTold = true;  // or the dot finds out only when it is shown again
};
void PrintTo(const Turn& turn, std::ostream* out) { *out << turn.name; }

void TakeFeathers() { UserReward->GetAddBookFeatherReward(); }
void TakeCalendars() {
    for (auto* name : {RewardTypeString::DAILY_REWARD_NAME_01, RewardTypeString::NEW_REWARD_NAME_01})
        UserReward->LastRewardGetTimes[name] = Clock::KoreaNow().ToString();
}
void TakeAchievements() {
    for (auto& row : Chart::Achievement->List()) UserReward->GetAchievementReward(row.AchievementID);
}
void FinishMissionOf(int eventNum) {
    auto& mission = *Where(Chart::BlossomEventMission->List(), [=](auto& row) { return row.EventNum == eventNum; })[0];
    UserFamiliyEvent->AddEventMission(mission.MissionID, int(mission.RequestCount));
}
void LearnASkillToTheEnd() {
    Give(50001, 1);
    for (auto& skill : UserSkill->SkillList) skill.SkillLevel = Chart::PlayerSkill->GetItem(skill.SkillID)->MaxLevel;
}
template <int item, int count = 1> void Get() { Give(item, count); }

const Turn turns[] = {
    {"Gold", {TrainingButton, CommandMenu}, true, Get<Goods::Gold, 1000>, [] { TakeFeathers(), UserData->Money = 0; }},
    {"StatPoint",
     {AbilButton, CommandMenu},
     true,
     [] { UserData->UpdateUserData(0, UserData->MaxExp + 1); },
     [] { TakeFeathers(), UserData->Money = 0; }},
    {"GivenStatPoint", {AbilButton}, true, Get<Goods::Honor>},
    {"Crystals", {RankButton, CommandMenu}, true, Get<Goods::Crystal, 30>, [] { TakeFeathers(), UserData->Money = 0; }},
    {"OfficeEarned",
     {RankUpButton, RankButton},
     true,
     [] {
    for (auto& row : Chart::RankStat->List())
        for (int level = 0; level < Chart::Rank->GetItem(1)->UnlockLevel; ++level)
            UserData->UpdateUserRankStat(row.RankStatID);
}},
    {"EmptyDieWithoutDice",
     {DiceButton, CommandMenu},
     true,
     [] { UserData->UpdateRank(1); },
     [] { TakeFeathers(), UserData->Money = 0; }},
    {"Friendship",
     {IntimacyButton},
     true,
     [] { UserPartner->UpdateMonsterKill(100000); },
     [] { Give(3002, 1), UserPartner->UpdatePartnerBatchNum(3002, 1); }},
    {"Feathers", {BookMenu}, false, TakeFeathers},
    {"FirstHorse", {PossibleHorseRankUp}, false, [] { UserData->TryHorseRankUp(); }},
    {"Weapons", {WeaponButton, InvenMenu}, true, [] { Give(UserEquipment->StartWeaponID, 6); }},
    {"PutOn", {InvenMenu}, false, [] { UserEquipment->EquipItem(5, Define::EnumEquipmentType::Weapon); }, Get<5>},
    {"Amulet", {AmulletButton, InvenMenu}, true, Get<203>},
    {"Ring", {RingButton, InvenMenu}, true, Get<403>},
    {"Bracelet", {BraceletButton, InvenMenu}, true, Get<603>},
    {"ActiveSkill", {SkillActiveMenuButton, SkillMenu}, true, Get<50001, 500>},
    {"PassiveSkill", {SkillPassiveMenuButton, SkillMenu}, true, Get<60001, 500>},
    {"Collection",
     {SkillCollectionButton, SkillMenu},
     true,
     [] {
    for (int skillID : Chart::PlayerSkillCollection->List()[0].NeedSkillID) Give(skillID, 1);
}},
    {"Offering", {SkillPrayMenu, SkillMenu}, true, Get<50001, 500>, LearnASkillToTheEnd},
    {"LastOffering",
     {SkillPrayMenu, SkillMenu},
     false,
     [] { UserSkill->NowPrayPoint = 1e9, Give(50001, 1); },
     [] { LearnASkillToTheEnd(), Give(50001, 500); }},
    {"Officer", {PartnerBatchMenuButton, PartnerBatchMainMenu}, true, Get<3002>},
    {"TroopGoods", {PartnerBatchMainMenu}, true, Get<Goods::PartnerBatch, 4000>},
    {"WeaponTicket", {HaveFreeWeaponSpawnMenu, AlarmPoint::SpawnMenu}, true, Get<5070>},
    {"AmuletTicket", {HaveFreeAmulletSpawnMenu, AlarmPoint::SpawnMenu}, true, Get<5073>},
    {"RingTicket", {HaveFreeRingSpawnMenu, AlarmPoint::SpawnMenu}, true, Get<5074>},
    {"SkillTicket", {HaveFreeSkillSpawnMenu, AlarmPoint::SpawnMenu}, true, Get<5077>},
    {"OfficerTicket", {HaveFreePartnerSpawnMenu, AlarmPoint::SpawnMenu}, true, Get<5078>},
    {"BraceletTicket", {HaveFreeBraceletSpawnMenu, AlarmPoint::SpawnMenu}, true, Get<5081>},
    {"ShopSoldOut",
     {ShopMenu},
     false,
     [] { UserReward->PurchaseInAppProduct(501, 1); }},  // the day's gift; the others lie behind paid steps
    {"MonthProduct", {MonthRewardMenu}, true, [] { UserReward->PurchaseMonthShopItem(UserReward->MonthShopID01); }},
    {"MonthProductEnds",
     {MonthRewardMenu},
     false,
     [] { Clock::Set(Clock::TrueUtcNow().AddDays(30)), UserReward->RefreshOtherDay(); },
     [] { UserReward->PurchaseMonthShopItem(UserReward->MonthShopID01); }},
    {"Pass",
     {PassMenu},
     true,
     [] { UserData->UpdateUserData(0, 1e9); },
     [] {
    for (auto& page : Chart::Reward->List())
        if (page.Condition != BackendData::Chart::Reward::PassCheckCondition::Level)
            for (bool isNormal : {true, false}) UserReward->UpdateRewardStep(page.Reward_Step, 1000, isNormal);
}},
    {"Mission",
     {MissionMenu},
     true,
     [] { Above::AddMission(Define::MissionContentType::MonsterDefeat, 12000); },
     [] {
    for (auto& mission : Chart::Mission->List()) MissionManager::Claim({mission.MissionID});
}},
    {"Achievement",
     {AchievementMenu, MenuMenu},
     false,
     [] {
    for (auto& row : Chart::Achievement->List()) Achievements::Claim({row.AchievementID});
},
     TakeCalendars},
    {"Attendance", {DailyRewardMenuButton}, false, [] { TakeCalendars(), UserReward->OnChangeDailyRewardState(); }},
    {"EventMission",
     {EventMenuAlarm, DailyRewardMenuButton, MenuMenu},
     true,
     [] { FinishMissionOf(1); },
     [] { TakeCalendars(), TakeAchievements(); }},
    {"SeasonMission",
     {SummerMenu, DailyRewardMenuButton, MenuMenu},
     true,
     [] { FinishMissionOf(5); },
     [] { TakeCalendars(), TakeAchievements(); }},
    {"GearSummons", {NewbieEquipSpawnMenu}, true, [] { UserEquipment->ChangeSpawnCount(30, 0, 0); }},
    {"OfficerSummons", {PartnerSpawnEventMenu}, true, [] { UserFamiliyEvent->AddPartnerSpawnEventCount(100000); }},
    {"Newcomer",
     {NewbieEventMenu},
     false,
     [] {
    for (int id : Chart::NewbieEventMission::GetAllReward()) UserReward->GetNewbieEventReward(id);
}},
    {"FirstPurchase",
     {PossibleFirstPurchase},
     true,
     [] { UserReward->PurchaseInAppProduct(UserReward->MonthShopID01, 1); },
     [] {},
     false},
    {"FirstPurchaseTooLate",
     {PossibleFirstPurchase},
     false,
     [] { Clock::Set(Clock::TrueUtcNow().AddDays(6)); },
     [] { UserReward->PurchaseInAppProduct(UserReward->MonthShopID01, 1); },
     false},
    {"Mail",
     {PostMenuButton},
     true,
     [] { Post->isNewPostAlamr = true; },
     [] {
    Post->ReceiveAll();
    for (int frame = 0; frame < 20; ++frame) Game::Frame(0.1f);
},
     false},
};

}

class BadgeTurns : public Badges, public testing::WithParamInterface<Turn> {};
INSTANTIATE_TEST_SUITE_P(Each, BadgeTurns, testing::ValuesIn(turns), testing::PrintToStringParamName());

TEST_P(BadgeTurns, ComeInTheFrameOfTheChange) {
    auto& turn = GetParam();
    OpenAllContents();
    turn.prepare();
    vector<UI_AlarmPoint*> dots;
    for (AlarmPoint kind : turn.kinds) dots.push_back(&NewDot(kind, &NewDot()));
    for (auto* dot : dots) EXPECT_EQ(dot->IsOnPoint(), !turn.lights) << ToText(dot->_alarmPoint) << " before";
    turn.change();
    NextFrame();
    for (auto* dot : dots) {
        if (!turn.isTold) dot->SetActive(false), dot->SetActive(true);
        EXPECT_EQ(dot->IsOnPoint(), turn.lights) << ToText(dot->_alarmPoint);
    }
}

TEST_F(Badges, EveryKindHasOneRowAndEveryRuleATurn) {
    EXPECT_EQ(int(BookMenu), 46);
    for (int value = 1; value <= int(BookMenu); ++value) {
        auto kind = AlarmPoint(value);
        ASSERT_EQ(std::ranges::count(BadgeTree::Nodes(), kind, &BadgeTree::Node::kind), 1) << ToText(kind);
        EXPECT_EQ(Any(turns, [=](auto& turn) { return std::ranges::count(turn.kinds, kind) > 0; }),
                  bool(BadgeTree::NodeOf(kind)->rule))
            << ToText(kind);
    }
}

TEST_F(Badges, ANewDayLightsTheMenuOfAPlayerWhoOnlyWatches) {
    OpenAllContents();
    TakeCalendars(), TakeAchievements();
    auto& menu = *registry->GetAlarmPoint(MenuMenu);
    menu.CheckAalarmPoint();
    EXPECT_FALSE(menu.IsOnPoint());
    KeepPeace();
    MoveClock(24 * 3600);
    Pass(65);
    EXPECT_TRUE(menu.IsOnPoint());
}

TEST_F(Badges, TheMenuTellsOfKeysAndPotionsWhoseWindowsWereNeverOpened) {
    OpenAllContents();
    Object &dungeon = MenuButton("dungeon"), &partner = MenuButton("partner");
    Give(3002, 1);
    Give(5042, 1);
    Give(6021, 100);
    Pass(2);
    EXPECT_TRUE(IsLit(dungeon));
    EXPECT_FALSE(IsLit(partner));  // nobody who fights could drink them
    UserPartner->UpdatePartnerBatchNum(3002, 1);
    UserData->RemoveGood(5042, 1);
    Pass(2);
    EXPECT_FALSE(IsLit(dungeon));
    EXPECT_TRUE(IsLit(partner));
}

TEST_F(Badges, APadlockHidesADotWhichComesWithTheOpening) {
    FinishMissionOf(1);
    Give(3002, 1);
    Object &menu = *Find("menu"), &daily = MenuButton("daily"), &batch = MenuButton("batch");
    for (Object* button : {&menu, &daily, &batch}) EXPECT_FALSE(IsLit(*button)) << button->name;
    UserQuest->QuestID = 105;
    ContentLockManager::instance->CheckContentObjects();
    Wait();
    for (Object* button : {&menu, &daily, &batch}) EXPECT_TRUE(IsLit(*button)) << button->name;
}

TEST_F(Badges, ASignGleamsUntilTheLastFreeSummonOrALookAtThem) {
    OpenAllContents();
    auto& gleam = *MenuButton("spawn").GetBelow<Gleam>();
    Pass(2);
    EXPECT_TRUE(gleam.IsOn());
    Tap("spawn");
    UI->BackKey();
    Pass(2);
    EXPECT_FALSE(gleam.IsOn());
    for (int requests = 0; requests < 2; ++requests) RewardedAdManager::instance->ShowAds("", {}), Pass(6);
    Press("adCloseButton");
    Pass(2);
    EXPECT_TRUE(gleam.IsOn()) << "who watches ads wants to know of them";
    Tap("spawn");
    UI->BackKey();
    MoveClock(24 * 3600);
    Pass(2);
    EXPECT_TRUE(gleam.IsOn());
    for (int menu = 0; menu < int(::SpawnMenu::None); ++menu)
        while (GachaManager::GetAdsLeft(::SpawnMenu(menu)) > 0) GachaManager::SpawnAdsReward(::SpawnMenu(menu));
    Pass(2);
    EXPECT_FALSE(gleam.IsOn());
}

TEST_F(Badges, ALightGoesOutWithItsDeedOrMeans) {
    OpenAllContents();
    while (UserData->TryHorseRankUp());
    UserSkill->SetPagiSkill(1, 1);
    constexpr int officer = 3002, legend = 1025;
    UserData->AttackAdsCount = UserData->HpAdsCount = UserData->GoldAdsCount = UserData->ExpAdsCount = 3;
    UserFamiliyEvent->TodayRoulletCount = 3;
    UserReward->GetBingoReward(), UserReward->GetPuzzleReward();
    UserServerData->AddGuildContentsCount(GuildManager::Content::Attend), UserServerData->RefreshGuildDGTime();
    struct Case {
        Waiting::Thing thing;
        void (*cause)(), (*end)();
    };
    const Case cases[] = {
        {Waiting::Thing::AdBuff, [] { UserData->GoldAdsCount = 0; }, [] { UserData->UpdateAdsOn(AdsType::GOLD); }},
        {Waiting::Thing::Spirit, [] { Give(5028, 10); }, [] { UserData->RemoveGood(5028, 1); }},
        {Waiting::Thing::Horse, [] { Give(5007, 10); }, [] { UserData->RemoveGood(5007, 10); }},
        {Waiting::Thing::Brother, [] { Give(officer, 1); }, [] { UserPartner->EquipBrotherSlot(officer); }},
        {Waiting::Thing::Awakening, [] { Give(officer, 5); }, [] { UserPartner->TryRankUp(officer); }},
        {Waiting::Thing::Fusion, [] { Give(officer, 4); }, [] { UserPartner->AddPartner(officer, -1); }},
        {Waiting::Thing::School, [] { UserPartner->GetItem(officer)->PartnerLevel = 10; },
         [] { Affairs::School{Define::PartnerCountryType::Oh}.Train(); }},
        {Waiting::Thing::Post, [] { UserData->Rank = 3, Give(legend, 1); },
         [] { UserPartner->StartBatchAppointment(1, legend); }},
        {Waiting::Thing::AffairsDraw, [] { Give(Goods::AdminPoint, 100); }, [] { Affairs::Draw(); }},
        {Waiting::Thing::SpiritSkill, [] { UserSkill->SetPagiSkillReset(); }, [] { UserSkill->SetPagiSkill(1, 1); }},
        {Waiting::Thing::HorseAwakening, [] { UserData->HorseRank = 4, Give(5007, 66); },
         [] { UserData->RemoveGood(5007, 1); }},
        {Waiting::Thing::Dragon, [] { Give(Goods::EvolutionStone, 1); },
         [] { UserData->RemoveGood(Goods::EvolutionStone, 1); }},
        {Waiting::Thing::Festival, [] { UserFamiliyEvent->EventItemCount = 500; },
         [] { UserFamiliyEvent->EventItemCount = 0; }},
        {Waiting::Thing::EventWheel, [] { UserFamiliyEvent->AppendRoulletCount = 3; }, [] { EventRoulette::Claim(1); }},
        {Waiting::Thing::Bingo, [] { UserFamiliyEvent->BingoTicketCount = 1; }, [] { Bingo::OpenCell(); }},
        {Waiting::Thing::Puzzle, [] { UserFamiliyEvent->PuzzleTicketCount = 1; }, [] { Puzzle::Reset(); }},
        {Waiting::Thing::OfficerDispatch,
         [] { Give(3006, 1), UserQuest->SetSearchQuestList(SearchQuestManager::Type::Partner, {5, 5, 5, 5}); },
         [] { SearchQuestManager(SearchQuestManager::Type::Partner).StartBatch(0); }},
        {Waiting::Thing::LeafExchange, [] { Give(5008, 40); }, [] { UserData->RemoveGood(5008, 1); }},
        {Waiting::Thing::GuildExchange, [] { Give(5029, 200); }, [] { UserData->RemoveGood(5029, 1); }},
        {Waiting::Thing::HuntTicket, [] { Give(Goods::TobalTicket, 1); },
         [] { UserData->RemoveGood(Goods::TobalTicket, 1); }},
        {Waiting::Thing::Weapon, [] { Give(36, 2); }, [] { UserEquipment->UpdateChowalLevelItem(36); }},
        {Waiting::Thing::Weapon, [] { Give(Goods::Dice, 10); }, [] { EquipOptions(1).Roll(false); }},
        {Waiting::Thing::GuildSkill, FoundGuild, [] { MyGuild->SetSkills({{1, 1}}); }},
        {Waiting::Thing::GuildAttendance, [] { UserServerData->GuildContents = {}; },
         [] { GuildManager::instance->Attend(), Pass(1); }},
        {Waiting::Thing::GuildRaid, [] { UserServerData->GuildDG01Time = ""; },
         [] { UserServerData->RefreshGuildDGTime(); }},
    };
    for (auto& [thing, cause, end] : cases) {
        SCOPED_TRACE(ToText(thing));
        EXPECT_FALSE(Waiting::Is(thing));
        cause();
        EXPECT_TRUE(Waiting::Is(thing));
        end();
        EXPECT_FALSE(Waiting::Is(thing));
    }
}

TEST_F(Badges, AKindWithoutARuleShowsItsChildren) {
    for (AlarmPoint kind : {PartnerMenu, DungeonMenu, TreasureButton, RoulleteButton}) {
        auto &top = NewDot(), &middle = NewDot(kind, &top), &one = NewDot(None, &middle), &two = NewDot(None, &middle);
        one.OnOffPointImage(true), two.OnOffPointImage(true), one.OnOffPointImage(false);
        EXPECT_TRUE(top.IsOnPoint());
        two.OnOffPointImage(false);
        EXPECT_FALSE(top.IsOnPoint());
    }
}

TEST_F(Badges, APlainDotFollowsItsButtonWhileItIsShown) {
    auto& button = *Make("gold", &SceneRoot()).Get<Button>();
    auto& dot = *Make("badge", &button.object).Get<UI_AlarmPoint>();
    EXPECT_TRUE(dot.IsOnPoint());
    button.isOff = true;
    EXPECT_FALSE(dot.IsOnPoint());
    button.SetActive(false);
    button.isOff = false;
    EXPECT_FALSE(dot.IsOnPoint());
    button.SetActive(true);
    EXPECT_TRUE(dot.IsOnPoint());
}

TEST_F(Badges, AChildHasOneParentAndIsInItsListOnce) {
    auto &first = NewDot(), &second = NewDot(), &child = NewDot(None, &first);
    first.AddAlarmPoint(child);
    EXPECT_EQ(first.Children().size(), 1u);
    child.AddParentAlarmPoint(&second);
    EXPECT_TRUE(first.Children().empty());
    child.OnOffPointImage(true);
    EXPECT_TRUE(second.IsOnPoint() && !first.IsOnPoint());

    second.ClearChildAlarmPoint();
    child.OnParentAlarmPoint();
    EXPECT_FALSE(second.IsOnPoint());
    second.AddAlarmPoint(child);
    child.object.Destroy();
    NextFrame();
    EXPECT_TRUE(second.Children().empty());
}

TEST_F(Badges, AParentIsLitByItsRuleOrAChildButNotByAHiddenOneThatIsOutOfDate) {
    UserData->Money = 0;
    auto &menu = *registry->GetAlarmPoint(CommandMenu), &tab = NewDot(TrainingButton), &other = NewDot(None, &menu);
    EXPECT_EQ(tab.Parent(), &menu);
    Give(Goods::Gold, 1000);
    NextFrame();
    other.OnOffPointImage(false);
    EXPECT_TRUE(menu.IsOnPoint() && tab.IsOnPoint());

    tab.SetActive(false);
    UserData->UpdateUserData(-1000, 0), UserData->Money = 0;
    NextFrame();
    EXPECT_FALSE(menu.IsOnPoint());
}

TEST_F(Badges, GoldRunsEachRuleThatListensOnceAndNoneForAHiddenDot) {
    auto rulesRunByGold = [] {
        NextFrame();
        int64_t before = registry->rulesRun;
        for (int drop = 0; drop < 5; ++drop) UserData->UpdateUserData(100, 0);
        NextFrame();
        return registry->rulesRun - before;
    };
    auto &tab = NewDot(TrainingButton), &twin = NewDot(TrainingButton);
    EXPECT_EQ(rulesRunByGold(), 2);  // theirs, and that of the lord's menu
    tab.SetActive(false), twin.SetActive(false);
    EXPECT_EQ(rulesRunByGold(), 1);
    tab.SetActive(true);
    EXPECT_EQ(rulesRunByGold(), 2);
}

TEST_F(Badges, TheRegistryLightsTheFirstOfAKindAtTheNextStepFromAnyThread) {
    EXPECT_FALSE(registry->GetAlarmPoint(None));
    auto &first = NewDot(TreasureButton), &second = NewDot(TreasureButton);
    auto& manager = *registry;
    std::thread([&] { manager.OnAlarmPoint(TreasureButton); }).join();
    EXPECT_FALSE(first.IsOnPoint());
    Wait();
    EXPECT_TRUE(first.IsOnPoint() && !second.IsOnPoint());

    manager.OnAlarmPoint(TreasureButton);
    first.object.Destroy(), second.object.Destroy();
    NextFrame(), Wait();
    EXPECT_FALSE(manager.GetAlarmPoint(TreasureButton));
}
