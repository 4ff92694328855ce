#pragma once
#include "core/Above.h"
#include "core/defs/Kinds.h"
#include "records/BackendGameData.h"
#include "records/Rewards.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "tests/services/Served.h"
#include "tests/tables/Tables.h"

// A new player whose rows are on the embedded service, with the game's design tables and no scene.
// It takes down what the records tell the layers above.
class Player : public Online {
protected:
    Player() {
        LoadGameTables();
        CreateGameData();
        for (auto& [title, table] : GameDataList)
            table->Inserted(Service::Insert(table->name, table->StartNew()).Blocking().body["inDate"].Text());
        HearAbove();
        AnswerAbove();
    }
    ~Player() override { GameDataList.Clear(); }

    static void Save() {
        Run(0.05f);  // what the records have sent by themselves is older
        for (auto& [title, table] : GameDataList)
            if (auto unsaved = table->Unsaved()) {
                EXPECT_TRUE(Service::Update(table->name, table->GetInDate(), unsaved->row).Blocking().IsSuccess());
                table->Saved(*unsaved);
            }
    }
    static Json StoredRow(string_view table) { return Service::OwnRows(table).Blocking().Rows()[0].Copy(); }
    void Restart() {
        Reopen();
        Service::Start();
        EXPECT_TRUE(Service::LogInWithToken().Blocking().IsSuccess());
        CreateGameData();
        for (auto& [title, table] : GameDataList) table->Load(StoredRow(table->name));
    }
    // Only what is marked is saved: so this also finds a change that left no mark.
    void ExpectToSurviveRestart() {
        Save();
        auto before = Snapshot();
        Restart();
        EXPECT_EQ(ChangesSince(before), "");
    }
    // Each step must change something, and that must be there after a restart.
    void LiveThrough(const vector<void (*)()>& steps) {
        for (size_t i = 0; i < steps.size(); ++i) {
            SCOPED_TRACE(Text("step {0}", i + 1));
            Save();
            auto before = Snapshot();
            steps[i]();
            EXPECT_NE(ChangesSince(before), "");
            ExpectToSurviveRestart();
        }
    }
    static Map<string, string> Snapshot() {  // every column of every record
        Map<string, string> columns;
        for (auto& [title, table] : GameDataList)
            for (auto& [name, value] : table->GetParam().Members()) columns[table->name + " " + name] = value.Dump();
        return columns;
    }
    static string ChangesSince(const Map<string, string>& before) {
        string changes;
        for (auto& [name, value] : Snapshot())
            if (string old = before.Get(name); value != old)
                changes += Text("{0}: {1}, before {2}\n", name, value, old);
        return changes;
    }
    string Logged() {  // the game logs since the last time: kind, values and days
        Run(0.05f);
        string logs;
        for (const Json& log : std::exchange(sent["WriteLog"], {}))
            for (auto& [name, value] : log.Members()) logs += (logs.empty() ? "" : " ") + value.Text();
        return logs;
    }
    static void Wait(double seconds) { Clock::Set(Clock::TrueUtcNow().AddSeconds(seconds)); }
    static void SetKoreaTime(string_view text) {
        DateTime time;
        Parse(text, time);
        Clock::Set(time.AddHours(-Clock::koreaHours));
    }

    template <class... Values> void Hear(string name, Event<Values...>& event) {
        event += {this, [this, name](Values... values) {
            Note(name);
            ((_heard += " " + Told(values)), ...);
        }};
    }
    string Heard() { return std::exchange(_heard, ""); }  // since the last time: "AddQuestValue RankUp 5, UpdateUserUI"

private:
    template <class T> static string Told(const T& value) {
        if constexpr (std::is_arithmetic_v<T>) return Text("{0}", value);
        else return Write(value).Text();
    }
    void HearAbove() {
#define HEAR(event) Hear(#event, Above::event)
        HEAR(AddQuestValue);
        HEAR(SetQuestValue);
        HEAR(AddMission);
        HEAR(RestartNormalStage);
        HEAR(CheckCountrySkillManager);
        HEAR(AddPartnerBatchBuffs);
        HEAR(RemovePartners);
        HEAR(ChangeWeaponModel);
        HEAR(SetInteligentFX);
        HEAR(ChangeModelByRankNum);
        HEAR(StartLevelUpPopup);
        HEAR(UpdateUserUI);
        HEAR(CheckChoboPanel);
        HEAR(RefreshSkillSlotUIByRank);
        HEAR(RecommendItem);
        HEAR(ShowHorseRankUp);
        HEAR(ChatContents);
        HEAR(OnAdsBuffOn);
        HEAR(AddEventMission);
        HEAR(CheckHotdealProgress);
        HEAR(UpdateUserAvatarImageAndFlagImage);
#undef HEAR
        Hear("GetRewardItem", Rewards::OnGiven);
        Hear("UpdateAllGameData", Above::OnSaveStamped);
    }
    // In place of the managers above the records.
    void AnswerAbove() {
        Above::StampSaveTime = {this, [] { return UserServerData->LastSaveTime; }};
        Above::GetSearchQuestRandomList = {this, [](auto, int) { return vector<int>(); }};
        Above::RestoreSaveTime = {this, [](auto&) {}};
        Above::UploadScore = {this, [this](Define::RankType type) {
            Note("UpdateUserRankScore " + Told(type));
            Later<std::optional<Reply>> nothingSent;
            nothingSent.Set();
            return nothingSent;
        }};
    }
    void Note(const string& call) { _heard += (_heard.empty() ? "" : ", ") + call; }

    string _heard;
};

// A table of cases: for (auto [count, level] : Cases<int, int>{{0, 1}, {30, 2}}).
template <class... Values> using Cases = vector<std::tuple<Values...>>;
using IDs = vector<int>;
