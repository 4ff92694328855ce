#include "records/BackendGameData.h"

#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/guild/MyGuild.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/pvp/UserPVPData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"
#include "server/data/ContentLock.h"
#include "tables/growth/Rank.h"
#include "tables/stages/Stage.h"

namespace {

using Chart::ContentLock::LockConditionType;

class LockProgress : public Chart::ContentLock::Progress {
    int64_t Reached(LockConditionType type) const override {
        if (type == LockConditionType::Stage) return UserData->ClearStage;
        return type == LockConditionType::RankUp ? UserData->Rank : UserQuest->QuestID;
    }
    string NameOf(LockConditionType type, int value) const override {
        if (type == LockConditionType::Stage) return Chart::Stage->GetFullStageName(value);
        auto rank = Chart::Rank->GetItem(value);
        return rank ? rank->RankName : "";
    }
};

}

template <class T> static void Create(string_view title, Ref<T>& table, string_view name) {
    auto created = std::make_unique<T>();
    created->name = name;
    table = created.get();
    GameDataList[title] = std::move(created);
}

void CreateGameData() {
    static LockProgress progress;
    Chart::ContentLock::progress = &progress;

    GameDataList.Clear();
    Create("내 유저 서버 정보", UserServerData, "UserServerData");
    Create("내 유저 정보", UserData, "UserData");
    Create("내 유저 장비 정보", UserEquipment, "UserEquipment");
    Create("내 유저 장수 정보", UserPartner, "UserPartner");
    Create("내 유저 퀘스트 정보", UserQuest, "UserQuest");
    Create("내 유저 스킬 정보", UserSkill, "UserSkill");
    Create("내 유저 보상", UserReward, "UserReward");
    Create("가정의 달 이벤트", UserFamiliyEvent, "UserFamilyEvent");

    static std::optional<BackendData::GameData::UserPVPData> opponent;
    UserPVPData = &opponent.emplace();
    static std::optional<BackendData::Guild::MyGuild> guild;
    MyGuild = &guild.emplace();
}
