#include "screens/shared/Windows.h"

#include "battle/stage/StageManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "server/data/ContentLock.h"

namespace {

enum When { Always, OutsideDungeons, Farming, FarmingUnderWay };
using enum ContentLockType;

struct Entry {
    string_view window;
    ContentLockType lock;
    When when;
};

constexpr Entry entries[] = {
    {"UI_ThronePopup", None, OutsideDungeons},
    {"UI_InvenPopup", None, OutsideDungeons},
    {"UI_PartnerPopup", PartnerMenu, OutsideDungeons},
    {"UI_PartnerBatchPopupVer02", PartnerBatchMenu, OutsideDungeons},
    {"UI_SkillPopup", SkillMenu, OutsideDungeons},
    {"UI_SpawnPopup", SpawnMenu, OutsideDungeons},
    {"UI_DungeonPopup", DungeonMenu, FarmingUnderWay},
    {"UI_StageListPopup", None, FarmingUnderWay},
    {"UI_GuildPopup", GuildMenu, Farming},
    {"UI_RoulettePopup", RoulleteMenu, Farming},
    {"UI_PresetPopup", None, Farming},
    {"UI_CostumePopup", CostumeMenu, Farming},
    {"UI_ShopPopup", ShopMenu, Always},
    {"UI_NewbieRewardPopup", ShopMenu, Always},
    {"UI_DailyRewardPopup", AttendMenu, Always},
    {"UI_PassPopup", PassMenu, Always},
    {"UI_MissionPopup", MissionMenu, Always},
    {"UI_PostPopup", PostMenu, Always},
    {"UI_RankingPopup", RankMenu, Always},
    {"UI_DoGamPopup", DogamMenu, Always},
    {"UI_MakeItemPopup", RechangeMenu, Always},
    {"UI_SearchPopup", QuestMenu, Always},
    {"UI_TobalPopup", TobalMenu, Always},
    {"UI_AchievementPopup", AchievementMenu, Always},
    {"UI_AppointmentPopup", AdminMenu, Always},
    {"UI_DragonPopup", DG08, Always},
    {"UI_AdsPopup", AdsMenu, Always},
    {"UI_ItemViewPopup", None, Always},
    {"UI_PowerSavePopup", None, Always},
    {"UI_OptionPopup", None, Always},
};

const Entry& EntryOf(string_view window) {
    auto entry = std::ranges::find(entries, window, &Entry::window);
    if (entry == std::end(entries)) throw std::logic_error(Text("there is no window '{0}'", window));
    return *entry;
}

bool StageRefuses(When when) {
    auto& stage = *StageManager::instance;
    switch (when) {
        case OutsideDungeons: return stage.RefuseInDungeon();
        case Farming: return stage.RefuseUnlessNormal();
        case FarmingUnderWay: return stage.RefuseUnlessFarming();
        default: return false;
    }
}

}

bool Windows::IsOpen(ContentLockType lock) { return lock == None || Chart::ContentLock->GetIsConditionOK(lock); }
bool Windows::IsUnlocked(string_view window) { return IsOpen(EntryOf(window).lock); }
bool Windows::NeedsFight(string_view window) { return EntryOf(window).when == FarmingUnderWay; }

bool Windows::RefuseIfLocked(ContentLockType lock) {
    if (IsOpen(lock)) return false;
    Announce(Chart::ContentLock->GetConditionString(lock));
    return true;
}

UI_Popup* Windows::Open(string_view window) {
    const Entry& entry = EntryOf(window);
    return RefuseIfLocked(entry.lock) || StageRefuses(entry.when) ? nullptr : UI->ShowPopupUI(window);
}

UI_Popup* Windows::OpenLinked(string_view window, ContentLockType tabLock) {
    bool isRefused =
        RefuseIfLocked(EntryOf(window).lock) || RefuseIfLocked(tabLock) || StageManager::instance->RefuseInDungeon();
    return isRefused ? nullptr : Open(window);
}
