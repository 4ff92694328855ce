#include "screens/events/newcomers/FirstWeek.h"

#include "records/reward/UserReward.h"
#include "records/sums/NewbieEventMission.h"
#include "records/sums/SpawnEventMission.h"
#include "screens/events/Events.h"
#include "screens/lord/UI_ThronePopup.h"
#include "screens/shared/Windows.h"
#include "screens/summon/UI_SpawnPopup.h"
#include "tables/events/BlossomEvent.h"
#include "tables/growth/Rank.h"
#include "tables/stages/Stage.h"

namespace {

using Type = Define::NewbieEventMissionContentType;
using Lock = ContentLockType;
using Tab = UI_ThronePopup::EnumThroneContents;

struct Kind {
    Type type;
    string_view before, after;  // its goal, in the title
    string_view window = {};
    Lock lock = Lock::None;  // of the tab
    int tab = 0;
};
constexpr string_view lord = "UI_ThronePopup", summon = "UI_SpawnPopup";
constexpr Kind kinds[] = {
    {Type::LevelAttackAbil, "공격력 강화 훈련 LV ", " 달성", lord},
    {Type::LevelHpAbil, "체력 강화 훈련 LV ", " 달성", lord},
    {Type::LevelHpRecoverAbil, "체력 회복량 강화 훈련 LV ", " 달성", lord},
    {Type::RankUp, "", " 관직 달성", lord, Lock::None, int(Tab::Office)},
    {Type::StageClear, "", " 스테이지 클리어"},
    {Type::CriticalPerAbil, "치명타 확률 강화 훈련 LV ", " 달성", lord},
    {Type::LevelUp, "레벨 ", " 달성"},
    {Type::EnterGuild, "길드 가입/창설", "", "UI_GuildPopup"},
    {Type::CriticalRatioAbil, "치명타 피해량 강화 훈련 LV ", "회", lord},
    {Type::GetCostume, "의상 구매 ", "회", "UI_CostumePopup"},
    {Type::HorseStatLevel, "조련 종합 레벨 ", " 달성", lord, Lock::HorseStat, int(Tab::Horse)},
    {Type::CostumeLevel, "의상 강화 ", "회", "UI_CostumePopup"},
    {Type::BrotherLevel, "의형제 인연 강화 ", "회", lord, Lock::BrotherMenu, int(Tab::Brother)},
    {Type::GetLegendPartner, "전설 장수 ", "명 모집", "UI_PartnerPopup"},
    {Type::GetHeroPartner, "영웅 장수 ", "명 모집", "UI_PartnerPopup"},
    {Type::WeaponSpawn, "무기 소환 ", "회", summon, Lock::None, int(SpawnMenu::Weapon)},
    {Type::AmulletSpawn, "목걸이 소환 ", "회", summon, Lock::None, int(SpawnMenu::Amullet)},
    {Type::RingSpawn, "반지 소환 ", "회", summon, Lock::Ring, int(SpawnMenu::Ring)},
    {Type::BraceletSpawn, "팔찌 소환 ", "회", summon, Lock::ArmletMenu, int(SpawnMenu::Bracelete)},
    {Type::None, "", ""},
};

const Kind& KindOf(const FirstWeek::Mission& mission) {
    return *std::ranges::find(kinds, mission.MissionContentType, &Kind::type);
}

string GoalOf(const FirstWeek::Mission& mission) {
    switch (mission.MissionContentType) {
        case Type::RankUp: return Chart::Rank->GetItem(int(mission.RequestCount))->RankName;
        case Type::StageClear: return Chart::Stage->GetFullStageName(mission.RequestCount);
        case Type::EnterGuild: return {};
        default: return std::to_string(mission.RequestCount);
    }
}

}

FirstWeek::Mission FirstWeek::GetItem(int id) const {
    if (_eventNum == Events::Newbie) return *Chart::NewbieEventMission->GetItem(id);
    auto& row = *Chart::SpawnEventMission->GetItem(id);
    Mission mission{row.MissionID, Type::None, row.RequestCount, row.EventDay, row.RewardItem, row.EventNum};
    Parse(ToText(row.MissionContentType), mission.MissionContentType);
    return mission;
}

vector<int> FirstWeek::GetItemByDay(int day) const {
    return _eventNum == Events::Newbie ? Chart::NewbieEventMission->GetItemByDay(day)
                                       : Chart::SpawnEventMission->GetItemByDay(day);
}

bool FirstWeek::IsGetMissionReward(int id) const {
    if (Mission total = GetItem(id); total.MissionContentType == Type::None)
        return ClearedCount() >= total.RequestCount;
    return _eventNum == Events::Newbie ? Chart::NewbieEventMission::IsGetMissionReward(id)
                                       : Chart::SpawnEventMission::IsGetMissionReward(id);
}

vector<int> FirstWeek::Claimable() const {
    return _eventNum == Events::Newbie ? Chart::NewbieEventMission::GetAllReward()
                                       : Chart::SpawnEventMission::GetAllReward();
}

int FirstWeek::ClearedCount() const {
    return _eventNum == Events::Newbie ? Chart::NewbieEventMission::GetClearMissionCount()
                                       : Chart::SpawnEventMission::GetClearMissionCount();
}

int FirstWeek::TotalCount() const {
    return _eventNum == Events::Newbie ? Chart::NewbieEventMission->GetTotalMissionCount()
                                       : Chart::SpawnEventMission->GetTotalMissionCount();
}

bool FirstWeek::Claim(const vector<int>& ids) const {
    Map<int, float> rewards;
    for (int id : ids) {
        if (!IsGetMissionReward(id) || !UserReward->GetNewbieEventReward(id)) continue;
        auto reward = GetItem(id).RewardItem.at(0);
        rewards[reward.Id] += reward.Count;
    }
    if (!rewards.empty()) Events::Pay(rewards);
    return !rewards.empty();
}

string FirstWeek::TitleOf(const Mission& mission) {
    return Text("{0}{1}{2}", KindOf(mission).before, GoalOf(mission), KindOf(mission).after);
}

bool FirstWeek::HasWay(const Mission& mission) { return !KindOf(mission).window.empty(); }

void FirstWeek::GoTo(const Mission& mission) {
    if (!HasWay(mission)) return;
    const Kind& kind = KindOf(mission);
    UI_Popup* window = Windows::OpenLinked(kind.window, kind.lock);
    if (!window) return;
    if (auto* growth = window->object.Get<UI_ThronePopup>()) growth->OpenForceUI(kind.tab);
    if (auto* summons = window->object.Get<UI_SpawnPopup>()) summons->SetOpenMenuNum(SpawnMenu(kind.tab));
}

DateTime Events::NewbieEventEnd() {
    return AccountCreated().Date().AddDays(Chart::BlossomEvent->GetItem(Newbie)->ShopOpenDay);
}

bool Events::IsNewbieEventOpen() {
    return IsForThisAccount(Newbie) && Clock::KoreaNow() <= NewbieEventEnd() &&
           !Chart::NewbieEventMission::GetAllMissionReward();
}
