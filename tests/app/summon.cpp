#include "battle/stats/CombatManager.h"
#include "core/PlayerOptionManager.h"
#include "core/ui/UIManager.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "screens/dormant/SpawnItems.h"
#include "screens/dormant/UI_PartnerSpawnResultItem.h"
#include "screens/summon/SpawnButton.h"
#include "screens/summon/SpawnCards.h"
#include "screens/summon/UI_SpawnPopup.h"
#include "screens/summon/UI_SpawnResultPopup.h"
#include "tests/app/Started.h"

class Reveals : public Playing {
protected:
    static UI_SpawnResultPopup& Result() { return dynamic_cast<UI_SpawnResultPopup&>(*UI->Top()); }
    static void AwaitEnd() {
        for (int i = 0; i < 200 && !Result().confirmButton->IsActive(); ++i) Game::Frame(0.05f);
    }
};

TEST_F(Reveals, ARareCardHoldsNothingUpAndTheStatsFollowAtTheEnd) {
    SpawnResult result{SpawnMenu::Weapon, 10, vector<SpawnResult::Card>(10, {35, 1, "SSS", true, true})};
    double power = CombatManager::instance->GetNowCombat(), start = Time::realNow;
    UserEquipment->AddItem(35, 10);
    UI->ShowPopupUI<UI_SpawnResultPopup>()->Show(result, "");
    AwaitEnd();
    EXPECT_NEAR(Time::realNow - start, 0.75, 0.3);
    EXPECT_GT(CombatManager::instance->GetNowCombat(), power);
}

TEST_F(Reveals, ACountWithoutAPriceIsNeverRepeated) {
    UserData->AddDiamond(10000);
    int64_t diamonds = UserData->Jewel;
    UI->ShowPopupUI<UI_SpawnPopup>()->HandleOnWeapon11();
    Result().autoToggle->SetOn(true);
    AwaitEnd();
    EXPECT_FALSE(Result()._RespawnButton->IsActive());
    Result().OnSpawnButton();
    EXPECT_EQ(UserEquipment->WeaponSpawnCount, 11);

    Result().ReSpawnPartner(35);
    AwaitEnd();
    EXPECT_EQ(UserPartner->PartnerSpawnCount, 35);
    EXPECT_EQ(UserData->Jewel, diamonds);
}

TEST_F(Reveals, AnAdPaysForTheTabWhereItWasTapped) {
    UserData->IsAdsPurchase = true;  // it pays a frame later, without being shown
    auto popup = UI->ShowPopupUI<UI_SpawnPopup>();
    popup->HandleAdsCount();
    popup->SetOpenMenuNum(SpawnMenu::Amullet);
    Run(0.1f);
    EXPECT_EQ(GachaManager::GetAdsLeft(SpawnMenu::Weapon), 2);
    EXPECT_EQ(GachaManager::GetAdsLeft(SpawnMenu::Amullet), 3);
}

TEST_F(Reveals, AnAdsCardsTakeThePlaceOfThoseBeingDealt) {
    auto popup = UI->ShowPopupUI<UI_SpawnResultPopup>();
    popup->Show({SpawnMenu::Weapon, 100, vector<SpawnResult::Card>(20, {1, 5})}, "");
    Run(0.3f);
    popup->Show({SpawnMenu::Weapon, 30, {{2, 30}}}, "");
    AwaitEnd();
    Run(1);
    EXPECT_EQ(popup->_spawnParent->equipSpawnLists.InUse().size(), 1);
}

TEST_F(Reveals, TreasuresComeSortedAloneAndWithoutARepeat) {
    UI->ShowPopupUI<UI_SpawnPopup>()->HandleOnArmor35();
    AwaitEnd();
    Result().SpawnTreasureRandomItem({990003, 990001, 990003});
    AwaitEnd();
    vector<string> names;
    for (auto* card : Result()._spawnParent->treasureSpawnLists.InUse()) names.push_back(card->_itemNameText->text);
    EXPECT_EQ(names, (vector<string>{"보물 990001", "보물 990003", "보물 990003"}));
    EXPECT_TRUE(Result()._spawnParent->equipSpawnLists.InUse().empty());
    EXPECT_FALSE(Result()._RespawnButton->IsActive());
}

TEST_F(Reveals, OnlyTenWeaponsShakeAndOnlyWithTheOption) {
    for (auto [menu, isOn, shakes] : {std::tuple{SpawnMenu::Amullet, true, false},
                                      {SpawnMenu::Weapon, false, false},
                                      {SpawnMenu::Weapon, true, true}}) {
        PlayerOptionManager::instance->SetViberateOption(isOn);
        UI->ShowPopupUI<UI_SpawnResultPopup>()->Show(GachaManager::SpawnFree(menu, 10), "");
        Run(0.2f);
        Object& pivot = *Result()._spawnParent->object.Parent();
        EXPECT_EQ(pivot.position.Length() > 0, shakes);
        Run(2);
        EXPECT_EQ(pivot.position.Length(), 0);
        UI->CloseAllPopupUI();
    }
}

TEST_F(Reveals, AnOfficersStillCardKnowsWhetherHeIsNewAndAnOfferTellsItsButton) {
    auto& card = *Make("UI_PartnerSpawnResultItem", &UI->Root()).Get<UI_PartnerSpawnResultItem>();
    for (bool isNew : {true, false}) {
        card.SetUI(1030, {"sign-officer"}, "조조", "SS");
        EXPECT_EQ(card._newItemLabelObj->IsActive(), isNew);
        UserPartner->AddSummonedPartners({1030});
    }

    auto& offer = *Make("UI_PartnerSpawnItem", &UI->Root()).Get<UI_PartnerSpawnItem>();
    offer.object.Add<UI_EquipmentSpawnItem>();
    int asked = 0;
    offer.On35Button = {this, [&] { asked += 35; }};
    Press("_spawn11Button");
    Press("_spawn35Button");
    EXPECT_EQ(asked, 35);
}
