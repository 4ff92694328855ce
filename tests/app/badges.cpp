#include "core/ui/ContentLock.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "screens/badges/BadgeTree.h"
#include "screens/rewards/RewardManager.h"
#include "social/guild/GuildManager.h"
#include "tables/skills/PlayerSkill.h"
#include "tests/app/Walking.h"

class Badges : public Walking {
protected:
    static void Give(int itemNum, float count) { RewardManager::instance->GetRewardItem(itemNum, count, false); }
    static void OpenAllContents() {
        UserQuest->QuestID = 105;
        UserData->ClearStage = 240;
        UserData->MarkChanged();
        ContentLockManager::instance->CheckContentObjects();
        Wait();
    }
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
            if (target) Screen::Reveal(*target), Touch(*target);
            else UI->BackKey();
            way += " " + (target ? target->name : "back");
        }
        return way;
    }
};

TEST_F(Badges, EachDotLightsLeadsToItsDeedAndGoesOut) {
    OpenAllContents();
    UserData->GoodsDicts.Clear();  // keys would lead into the dungeons
    struct Case {
        string_view entry;
        void (*cause)();  // none: it is lit from the start
    };
    const Case cases[] = {
        {"commander", nullptr},
        {"commander", [] { Give(Goods::Gold, 25); }},
        {"commander", [] { Give(Goods::Crystal, 30); }},
        {"commander", [] { UserData->Rank = 1, Give(Goods::Dice, 50); }},
        {"commander", [] { Give(Goods::Fodder, 30); }},
        {"inven", [] { Give(UserEquipment->StartWeaponID, 5); }},
        {"inven", [] { Give(403, 1); }},
        {"batch", [] { Give(3002, 1); }},
        {"partner", [] { Give(6021, 30); }},
        {"partner", [] { Give(2007, 5); }},
        {"skill",
         [] {
        Give(Chart::PlayerSkill->List().back().SkillID, float(1 + Chart::PlayerSkill->List().back().BaseNeedCount));
    }},
        {"spawn", [] { Give(5074, 1); }},
        {"mission", nullptr},
        {"mission", [] { Above::AddMission(Define::MissionContentType::MonsterDefeat, 12000); }},
        {"achieveButton", nullptr},
        {"roullete",
         [] {
        for (int spin = 0; spin < 10; ++spin) UserReward->AddRoulleteCount();
    }},
        {"adminButton", [] { Give(Goods::AdminPoint, 100); }},
        {"adminButton", [] { UserQuest->StartTrainingSchool(Define::PartnerCountryType::Oh), MoveClock(11 * 3600); }},
        {"guildButton",
         [] {
        UserData->Jewel += 1000, GuildManager::instance->CreateGuild({"도원", Define::GuildType::Free, 2, 3, true});
    }},
        {"dungeon", [] { UserData->DungeonClearLevel[EnumDungeonType::DG04] = 50, UserData->MarkChanged(); }},
        {"tobal", [] { Give(Goods::TobalTicket, 1); }},
        {"shop", nullptr},
        {"pass", nullptr},
        {"daily", nullptr},
        {"newbieEventButton", nullptr},
        {"post", nullptr},
    };
    for (auto [name, cause] : cases) {
        SCOPED_TRACE(name);
        Object& entry = MenuButton(name);
        if (cause) {
            EXPECT_FALSE(IsLit(entry));
            cause();
            Wait();
        }
        EXPECT_TRUE(IsLit(entry));
        string way = FollowDots(entry);
        EXPECT_FALSE(IsLit(entry)) << way;
        ReturnToTheField();
    }
}

TEST_F(Badges, ALockedContentStaysDarkAndWhatIsDueWithTheTimeLightsItself) {
    Give(Goods::AdminPoint, 100);
    Give(403, 1);
    Wait();
    EXPECT_FALSE(IsLit(*Find("menu")));
    EXPECT_FALSE(IsLit(*Find("inven")));
    Goods::Charge(Goods::AdminPoint, 100);
    OpenAllContents();
    EXPECT_TRUE(IsLit(*Find("inven")));

    UserQuest->StartTrainingSchool(Define::PartnerCountryType::Oh);
    Object& affairs = MenuButton("adminButton");
    EXPECT_FALSE(IsLit(affairs));
    MoveClock(11 * 3600);
    Wait(), Wait();
    EXPECT_TRUE(IsLit(affairs));
}

TEST_F(Badges, EveryKindHasOneRow) {
    for (auto& [name, value] : NamesOf(AlarmPoint::None).members)
        EXPECT_EQ(std::ranges::count(BadgeTree::Nodes(), AlarmPoint(value), &BadgeTree::Node::kind),
                  AlarmPoint(value) > AlarmPoint::OwnButton)
            << name;
}
