/*
 * Drives the equipment window as a player would and checks what it shows as chosen, worn,
 * affordable or locked. The fixture opens the window over a quiet game. The tests then change the
 * records directly, press buttons or call the window's methods, and run a few frames before they
 * look, because the widgets catch up over frames.
 */
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "screens/equipment/UI_InvenPopup.h"
#include "screens/equipment/runes/UI_RunePanel.h"
#include "screens/shared/options/UI_OptionRoller.h"
#include "tests/app/Started.h"

class Inventory : public Playing {
protected:
    Inventory() {
        KeepPeace();
        window = UI->ShowPopupUI<UI_InvenPopup>();
        Run(0.3f);
    }

    Ref<UI_InvenPopup> window;
};

TEST_F(Inventory, NothingIsChosenWhileNothingOfAKindIsWorn) {
    window->SetInven(InvenMenuType::Ring);
    Run(0.1f);
    EXPECT_EQ(window->_nameText->text, Chart::Equipment->GetItem(401)->ItemName);
    EXPECT_FALSE(Find("_selectedImage"));
    UserEquipment->AddItem(403, 1);
    // The ring tab is left and opened again, so the next check sees the choice made on opening.
    window->SetInven(InvenMenuType::Weapon);
    Run(0.1f);
    window->SetInven(InvenMenuType::Ring);
    Run(0.1f);
    EXPECT_EQ(window->_nameText->text, Chart::Equipment->GetItem(403)->ItemName);
}

TEST_F(Inventory, TheQuietCombineListsNothingAndTheWornItemIsOneCallAway) {
    UserEquipment->AddItem(2, 6);
    window->AllFusionItem();
    EXPECT_TRUE(UserEquipment->IsHaveItem(3));
    // The window is still on top, so combining opened no popup with results.
    EXPECT_TRUE(UI->Top() == window);

    Press("Item3");
    Press("_refineTab");
    window->SetNowEquipEnchantUI();
    Run(0.1f);
    EXPECT_TRUE(Find("_wornText"));
    EXPECT_TRUE(Find("UI_EnchantPanelItem"));
}

TEST_F(Inventory, AWornPieceWithoutOptionsLeadsToTheDiceOnce) {
    UserEquipment->AddItem(2, 1);
    // The amounts add up: 4 dice leave the alarm dark, and 6 more, ten added in all, light it.
    for (auto [dice, isLit] : {std::pair(4, false), {6, true}}) {
        Goods::Add(Goods::Dice, dice);
        Run(0.1f);
        EXPECT_EQ(window->_refineAlarm->IsOnPoint(), isLit);
    }
    Press("Item2");
    EXPECT_FALSE(window->_refineAlarm->IsOnPoint()) << "it is not worn";
    // The reference is read again after the press on Item1, so the press must not rebuild that
    // cell.
    auto& wayBack = *Find("Item1")->GetBelow<UI_AlarmPoint>();
    EXPECT_TRUE(wayBack.IsOnPoint());
    Press("Item1");
    EXPECT_FALSE(wayBack.IsOnPoint());
    Press("_refineTab");
    auto& roller = *window->object.GetBelow<UI_OptionRoller>();
    EXPECT_TRUE(roller._alarmPoint->IsOnPoint());
    roller.SpawnDiceOnce();
    Run(0.1f);
    EXPECT_FALSE(roller._alarmPoint->IsOnPoint() || window->_refineAlarm->IsOnPoint());
}

TEST_F(Inventory, ARunesDetailsSlideInAndALockedOneIsRefused) {
    window->SetInven(InvenMenuType::Sole);
    // Plenty of stones, so that a refused level-up cannot be due to the price.
    UserEquipment->EquipmentStone = 1e9f;
    UI_RunePanel& runes = *window->_soleMenuPanel;
    EXPECT_LT(runes._skillDetailObj->position.y, 0);
    runes.SelectSkillItem(4);
    Run(0.3f);
    // An exact comparison: the slide has to end at 0, not merely near it.
    EXPECT_EQ(runes._skillDetailObj->position.y, 0);
    EXPECT_HAS(TextOf("_runeLevelCountText"), "x ");
    runes.LevelUpRune();
    EXPECT_FALSE(UserEquipment->GetSoleRune(4));
    runes.MoveToOffPosition();
    Run(0.3f);
    EXPECT_LT(runes._skillDetailObj->position.y, 0);
}
