/*
 * Drives the skill screens and the skill book on top of a running game and checks what reaches the
 * lord's fighting strength. The tests change the skill and equipment records, either directly or
 * by pressing buttons, and then read PlayerStat, PlayerSkillManager or the text on the screen.
 * These are global objects shared with the screens, so a value for comparison has to be read
 * before the change it measures.
 */
#include "screens/skill/SkillBook.h"

#include <set>

#include "battle/skills/PlayerSkillManager.h"
#include "battle/stats/PlayerStat.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "screens/dormant/UI_SkillDetailPanel.h"
#include "screens/skill/SkillCards.h"
#include "screens/skill/UI_SkillPopup.h"
#include "tests/app/Started.h"

namespace {
using SkillBook::Type;

class SkillWindow : public Playing {
protected:
    SkillWindow() { KeepPeace(); }
};

TEST_F(SkillWindow, NoTextKeepsAPlaceholder) {
    for (auto& skill : Chart::PlayerSkill->List())
        for (auto name : {"DAMAGE", "TARGET", "DURATION", "BUFF", "_"})
            EXPECT_FALSE(Contains(SkillBook::Describe(skill, 1), name)) << skill.SkillName;

    // Works on a copy, so the chart row itself keeps its values. At level 3 the damage is 1.5 + 2
    // * 0.1 = 1.7, shown as 170.0.
    auto skill = *Chart::PlayerSkill->GetItem(50001);
    skill.SkillDetail = "DAMAGE _BUFFTIME2.";
    skill.DamageRatio = 1.5f;
    skill.DamageLevelUp = 0.1f;
    skill.BuffTime = 4;
    EXPECT_HAS(SkillBook::Describe(skill, 3), ">170.0</color> ");
    // The full stop follows the closing tag directly, so the 2 at the end of the placeholder must
    // be replaced with it.
    EXPECT_HAS(SkillBook::Describe(skill, 3), ">4.0</color>.");
}

TEST_F(SkillWindow, ALaterRecommendationStandsInForAMissingOne) {
    const struct {
        int rank;
        vector<int> added, page;  // he keeps those of the cases before
    } cases[] = {{3, {}, {0, 0, 0, 0}},
                 {3, {50005}, {50005, 0, 0, 0}},
                 {3, {50016}, {50016, 0, 50005, 0}},
                 {3, {50006, 50012}, {50006, 50016, 50012, 50005}},
                 {1, {}, {50006, 50016, 0, 0}}};
    // The cases build on one another. By the last one he owns all four skills, yet rank 1 fills
    // just two slots. The slots are emptied before each case, so no skill is left over from the
    // page before.
    for (auto& [rank, added, page] : cases) {
        UserData->Rank = rank;
        for (int skillID : added) UserSkill->AddSkill(skillID, 1);
        std::ranges::fill(SkillBook::Slots(Type::Active), 0);
        SkillBook::EquipRecommended();
        EXPECT_EQ(SkillBook::Slots(Type::Active), page);
    }
}

TEST_F(SkillWindow, TheDetailPanelFillsItsTextAndPutsOnAnItemThroughTheRecord) {
    auto& panel = *Make("UI_SkillDetailPanel").Get<UI_SkillDetailPanel>();
    panel.UpdateUI(SkillMenu::Active, 50001);
    EXPECT_HAS(panel._skillDetailText->PlainText(), "300.0%");

    int told = 0;
    panel.EquipEvent = {this, [&] { ++told; }};
    UserEquipment->AddItem(11, 1);
    // Read once the item is owned but not yet worn, so the later gain comes from wearing it.
    auto bare = PlayerStat::Current()->Attack;
    panel.EquipItem(Define::EnumEquipmentType::Weapon, nullptr);
    panel.EquipItem(Define::EnumEquipmentType::Weapon, &*UserEquipment->GetItem(11));
    EXPECT_EQ(UserEquipment->GetEquipID(Define::EnumEquipmentType::Weapon), 11);
    EXPECT_GT(PlayerStat::Current()->Attack, bare);
    // Two calls were made, one of them without an item, and together they may raise the event just
    // once.
    EXPECT_EQ(told, 1);
}

TEST_F(SkillWindow, ACellHasAnEquipMarkThatTheWindowLeavesOff) {
    UserSkill->EquipSkill(50001, 0);
    UI->ShowPopupUI("UI_SkillPopup");
    Run(0.1f);
    EXPECT_FALSE(Find("_equipPanel"));
    Find("Skill50001")->Get<UI_SkillItem>()->ToggleEquipStateText(true);
    EXPECT_EQ(TextOf("_equipPanel"), "장착");
}

TEST_F(SkillWindow, TheFightFollowsEachTouch) {
    UserSkill->AddSkill(60001, 100);
    // Lets a few frames pass before reading, so the attack includes what the last touch changed.
    auto attack = [] {
        Run(0.1f);
        return PlayerStat::Current()->Attack;
    };
    auto bare = attack();
    UI->ShowPopupUI("UI_SkillPopup");
    for (auto name : {"_equipButton", "ActiveSlot1", "passiveTab", "Skill60001", "_equipButton", "PassiveSlot1"})
        Press(name);
    EXPECT_EQ(PlayerSkillManager::instance->playerSkills[0].SkillNum, 50001);
    auto equipped = attack();
    EXPECT_GT(equipped, bare);
    Press("_allEnchantButton");
    EXPECT_GT(attack(), equipped);
    // The passive skill is still selected, so the same button now takes it off. The attack returns
    // exactly to the start, although the skill has gained levels.
    Press("_equipButton");
    EXPECT_EQ(attack(), bare);
}

TEST_F(SkillWindow, AnOfferingTakesItsCopiesAndStrengthensTheLord) {
    UserSkill->AddSkill(50006, 100000);
    EXPECT_FALSE(SkillBook::Offer("S"));
    // An offering is refused until the skill has been levelled up. That uses up copies, so they
    // are counted afterwards.
    UserSkill->LevelUpAllSkill(Type::Active);
    auto copies = UserSkill->GetSkillCount(50006);
    std::set<int> points;
    // The points are drawn by chance; 300 draws are enough for both ends of the range, 10 and 30,
    // to turn up.
    for (int i = 0; i < 300; ++i) points.insert(SkillBook::Offer("S").value());
    EXPECT_EQ(*points.begin(), 10);
    EXPECT_EQ(*points.rbegin(), 30);
    EXPECT_EQ(UserSkill->GetSkillCount(50006), copies - 300);
    EXPECT_GT(PlayerStat::Current()->SkillDamageAmpli, 0);
}

}
