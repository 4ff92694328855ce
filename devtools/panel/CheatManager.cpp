#include "battle/actors/EnemyManager.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "core/ui/UIManager.h"
#include "devtools/panel/CheatManager.layout.h"
#include "devtools/panel/Cheats.h"
#include "devtools/panel/SideScene.h"
#include "records/Rewards.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "server/StaticManager.h"
#include "server/data/Item.h"
#include "tables/quests/Quest.h"

class WindowList;

class CheatItem : public layout::CheatItem {
public:
    int itemID = 0;
};
COMPONENT(CheatItem);

// The developers' test panel.
class CheatManager : public layout::CheatManager {
public:
    using Kind = Define::EnumEquipmentType;

    void GetAllWeapon() { Cheats::GetAllEquipment(Kind::Weapon); }
    void GetAllAmullet() { Cheats::GetAllEquipment(Kind::Amullet); }
    void GetAllRing() { Cheats::GetAllEquipment(Kind::Ring); }
    void GetAllBracelet() { Cheats::GetAllEquipment(Kind::Bracelet); }
    void Speed01() {
        Cheats::SetSpeed(1);
        Log("Normal Speed");
    }
    void Speed02() { Cheats::SetSpeed(2); }
    void Speed03() { Cheats::SetSpeed(3); }
    void AdsPurchase() { UserData->PurchaseAds(); }
    void ResetRoulleteCount() { UserReward->RefreshOtherDay(); }
    void MonsterSpawn() { EnemyManager::instance->StartSpawnMonster(); }
    void HasError() { Backend->Stop(BackendManager::Play::ErrorBackTitle); }
    void UIOFF() { ShowInterface(false); }
    void UION() { ShowInterface(true); }
    void OpenWindowList() { UI->ShowPopupNewUI<WindowList>(); }
    void OpenTestScene() { SideScene::Open("TestScene"); }
    void OpenStarter() { SideScene::Open("StarterScene"); }

    void EnterPVP() {
        StageManager::instance->WaitChangeDG(StageType::PVP, 0);
        ClosePopupUI();
    }

    void HandleLevelUp() {
        if (auto level = Number(1, 1'000'000)) Cheats::SetLevel(*level);
    }
    void HandleStageUp() {
        if (auto stage = Number<int64_t>(1, Chart::Stage->MaxStageNum())) UserData->UpdateUserClearStage(*stage);
    }
    void HandleQuestUp() {
        if (auto questID = Number(1, Chart::Quest->List().back().QuestID)) Cheats::SetQuest(*questID);
    }
    void HandleAdminPointUp() {
        constexpr int adminPoint = 5030;
        if (auto points = Number<int64_t>(1, mostGoods)) UserData->AddGood(adminPoint, float(*points));
    }
    void SetTotalTobalCount() {
        if (auto count = Number(0, 1'000'000)) UserReward->SetTotalRoulleteCount(*count);
    }

    void SetSeleteItem(int itemID) {
        _nowSelectItemType = CheatItemType(itemID);
        _itemNameText->text = Chart::Item->GetItem(itemID)->ItemName;
        itemCountPanel->SetActive(true);
    }
    void PushCountConfirmButton() {
        if (auto count = Number<float>(0, float(mostGoods))) Rewards::Give({{int(_nowSelectItemType), *count}}, false);
    }
    void CloseItemPanel() { itemCountPanel->SetActive(false); }

private:
    static constexpr int64_t mostGoods = 1'000'000'000'000'000;

    static void ShowInterface(bool isShown) {
        for (Object* part : SceneRoot().FindBelow("hud")->Children()) part->SetActive(isShown);
        StageManager::instance->field->cameraManager->SetUI(isShown);
    }

    void Init() override {
        auto bind = [this](Button& button, void (*act)()) { button.click += {this, [act] { act(); }}; };
        bind(*getPartnerAll, Cheats::GetAllParnter);
        bind(*_rankStat, Cheats::RankStat);
        bind(*horseButton, Cheats::HandleHorseLevelUp);
        bind(*_brotherLevel, Cheats::BrotherLevel);
        bind(*_openContent, Cheats::OpenContent);
        bind(*dayRefresh, Cheats::RefreshButton);
        bind(*refreshAchieveButton, Cheats::RefreshAchievement);
        bind(*_resetAllStatButton, Cheats::RefreshsAllStat);
        for (int number = 0;
             Button * button : {rank00, rank01, rank02, rank03, rank04, rank05, rank06, rank07, rank08, rank09}) {
            button->text = std::to_string(number);
            button->click += {this, [number] { Cheats::SetRank(number); }};
            ++number;
        }

        for (auto& row : Chart::Item->List()) {
            if (row.ItemType != Define::ItemType::Goods) continue;
            CheatItem& cell = _items.Add();
            cell.itemID = row.ItemID;
            cell.object.name = Text("Item{0}", row.ItemID);
            cell._icon->sprite = row.ItemSprite;
        }
    }

    // Of the input. None for what is no such number within the bounds.
    template <class T> std::optional<T> Number(T least, T most) const {
        try {
            T number;
            Parse(countInputText->text, number);
            if (number >= least && number <= most) return number;
        } catch (const std::exception&) {}
        return {};
    }

    CheatItemType _nowSelectItemType = CheatItemType::None;
};
COMPONENT(CheatManager);
