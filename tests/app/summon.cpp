#include "battle/stats/CombatManager.h"
#include "core/ui/UIManager.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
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
    UserEquipment->AddItem(35, 10);
    double power = CombatManager::instance->GetNowCombat(), start = Time::realNow;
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
