/*
 * Measures the player's progress on the missions from his records and finds which rewards he can
 * claim. GetProgress supplies the number for a mission; the shared templates compare it with
 * RequestCount and check the claims. A claim therefore changes later answers, as rows that are not
 * missions are measured by the number of claimed missions.
 */
#include "records/sums/NewbieEventMission.h"

#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/sums/DayMissions.h"

namespace BackendData::Chart::NewbieEventMission {

// By their number within their country.
static int PartnersNumbered(int first, int last) {
    // The remainder drops the country: 2018 % 1000 is 18, which lies within 16 to 20.
    return Sum(UserPartner->PartnerList, [=](auto& partner) {
        return int(partner.PartnerID % 1000 >= first && partner.PartnerID % 1000 <= last);
    });
}

// The templates in DayMissions.h find this function through the row's type, so its name and
// parameter must stay as they are.
int64_t GetProgress(const Item& mission) {
    using enum Define::NewbieEventMissionContentType;
    switch (mission.MissionContentType) {
        case LevelAttackAbil: return UserData->GetTrainingLevel(1);
        case LevelHpAbil: return UserData->GetTrainingLevel(2);
        case LevelHpRecoverAbil: return UserData->GetTrainingLevel(3);
        case CriticalPerAbil: return UserData->GetTrainingLevel(4);
        case CriticalRatioAbil: return UserData->GetTrainingLevel(5);
        case RankUp: return UserData->Rank;
        case StageClear: return UserData->ClearStage;
        case LevelUp: return UserData->Level;
        // Being in a guild counts as 1, otherwise 0.
        case EnterGuild: return bool(::MyGuild->GetGuildItem());
        case GetCostume: return int64_t(UserServerData->CostumeList.size());
        case CostumeLevel: return Sum(UserServerData->CostumeList, &GameData::CostumeData::CostumeLevel);
        case HorseStatLevel: return UserData->GetAllHorseStatLevel();
        case BrotherLevel:
            // Counts the levels gained above 1, so 0 and 1 both add nothing and 3 adds 2.
            return Sum(UserPartner->PartnerList,
                       [](auto& partner) { return std::max(partner.PartnerBrotherLevel, 1) - 1; });
        case GetHeroPartner: return PartnersNumbered(16, 20);
        // 999 is the highest possible remainder, so this range has no real upper end.
        case GetLegendPartner: return PartnersNumbered(21, 999);
        case WeaponSpawn:
        case AmulletSpawn:
        case RingSpawn:
        case BraceletSpawn: return SummonsOf(mission.MissionContentType);
        case None: break;
    }
    return 0;
}

bool IsGetMissionReward(int missionID) { return IsMissionReached(*Chart::NewbieEventMission, missionID); }
int GetClearMissionCount() { return CountClaimedMissions(*Chart::NewbieEventMission); }
vector<int> GetAllReward() { return ClaimableRewards(*Chart::NewbieEventMission); }

// Asks about every row, while GetClearMissionCount counts only those that are missions.
bool GetAllMissionReward() {
    return All(Chart::NewbieEventMission->List(),
               [](auto& row) { return UserReward->IsAlreadyGetNewbieEventReward(row.MissionID); });
}

}
