#include "battle/actors/EnemyManager.h"
#include "battle/stage/StageManager.h"
#include "core/ui/AlarmManager.h"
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

class CheatItem : public layout::CheatItem {};
COMPONENT(CheatItem);

// The developers' test panel.
class CheatManager : public layout::CheatManager {
public:
    void GetAll(int equipmentType) { Cheats::GetAllEquipment(Define::EnumEquipmentType(equipmentType)); }
    void SetSpeed(float scale) { Time::scale = scale; }
    void OpenWindowList() { UI->ShowPopupNewUI<WindowList>(); }
    void OpenTestScene() { SideScene::Open("TestScene"); }
    void OpenStarter() { SideScene::Open("ProcessManager"); }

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

    void SetSeleteItem(int index) {
        _nowSelectItem = _goods.at(index);
        _itemNameText->text = Chart::Item->GetItem(_nowSelectItem)->ItemName;
        itemCountPanel->SetActive(true);
    }
    void PushCountConfirmButton() {
        if (auto count = Number<int64_t>(1, mostGoods)) Rewards::Give({{_nowSelectItem, float(*count)}}, false);
    }

private:
    static constexpr int64_t mostGoods = 1'000'000'000'000'000;

    void Init() override {
        auto bind = [this](Button& button, void (*act)()) { button.click += {this, [act] { act(); }}; };
        bind(*getPartnerAll, Cheats::GetAllParnter);
        bind(*_rankStat, Cheats::RankStat);
        bind(*horseButton, Cheats::HandleHorseLevelUp);
        bind(*_brotherLevel, Cheats::BrotherLevel);
        bind(*_openContent, Cheats::OpenContent);
        bind(*adsPurchase, [] { UserData->PurchaseAds(); });
        bind(*dayRefresh, Cheats::RefreshDayAndWeek);
        bind(*roulleteRefreshButton, [] { UserReward->RefreshOtherDay(); });
        bind(*refreshAchieveButton, Cheats::RefreshAchievement);
        bind(*_resetAllStatButton, Cheats::RefreshsAllStat);
        bind(*_hasError, [] { StaticManager::HasErrorBackTitle = true; });
        bind(*ui_offButton, [] { SideScene::ShowBattleScreen(false); });
        bind(*ui_onButton, [] { SideScene::ShowBattleScreen(true); });
        bind(*monsterSpawn, [] { EnemyManager::instance->StartSpawnMonster(); });
        itemPanelCloseButton->click += {this, [this] { itemCountPanel->SetActive(false); }};
        for (int number = 0; Button * button : rank) {
            button->text = std::to_string(number);
            button->click += {this, [number] { Cheats::SetRank(number); }};
            ++number;
        }

        for (auto& row : Chart::Item->List()) {
            if (row.ItemType != Define::ItemType::Goods) continue;
            _goods.push_back(row.ItemID);
            CheatItem& cell = _items.Add();
            cell.object.name = Text("Item{0}", row.ItemID);
            cell._icon->sprite = row.ItemSprite;
        }
    }

    // Of the input. None, and a toast, for what is no whole number within the bounds.
    template <class T> std::optional<T> Number(T least, T most) const {
        try {
            T number;
            Parse(countInputText->text, number);
            if (number >= least && number <= most) return number;
        } catch (const std::exception&) {}
        Announce(Text("{0}부터 {1}까지의 숫자를 입력하세요.", least, most));
        return {};
    }

    vector<int> _goods;  // of the cells
    int _nowSelectItem = 0;
};
COMPONENT(CheatManager);
