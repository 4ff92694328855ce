#include <benchmark/benchmark.h>

#include "bench/Session.h"

namespace {

// As large as a veteran's: 30 numbers and a list of 150 records, about 14 KB, all of it other than in the last save.
Json PlayerRow(int save) {
    Json row = Json::Record(), list = Json::List();
    for (int i = 0; i < 30; ++i) row.Set(Text("Column{0}", i), save * 1000.5 + i);
    for (int i = 0; i < 150; ++i)
        list.Add(Json::Record(
            {{"ItemID", i}, {"ItemLevel", save}, {"ItemCount", 123456}, {"ItemIsEquip", false}, {"ChowalLevel", 3}}));
    return row.Set("List", list);
}

void SaveOfEightTables(benchmark::State& state) {
    Session session;
    vector<Service::RowUpdate> saves[2];
    for (int table = 0; table < 8; ++table) {
        string name = Text("Table{0}", table), id = Session::Insert(name);
        for (int save : {0, 1}) saves[save].push_back({name, id, PlayerRow(save)});
    }
    int save = 0;
    for (auto _ : state) Session::Must(Service::TransactionWrite(saves[save ^= 1]));
}
BENCHMARK(SaveOfEightTables)->Unit(benchmark::kMillisecond)->UseRealTime();

void DesignTableOfThousandRows(benchmark::State& state) {
    Session session;
    string text = "ID,Name,Grade,Type,Level,Hp,Attack,Ratio,Drops,Counts,Sprite,IsBoss\n";
    for (int i = 0; i < 1000; ++i)
        text += Text(
            "{0},황건적 두목 {0},SS,Normal,{0},1234567.5,8910.25,0.05,\"5001,5002,5005\",\"10,20,30\",Enemy_{0},False\n",
            i);
    Files::Write(session.folder + "/Long.csv", text);
    for (auto _ : state) Session::Must(Service::TableContents("Long"));
}
BENCHMARK(DesignTableOfThousandRows)->Unit(benchmark::kMillisecond);

void RankUpload(benchmark::State& state) {
    Session session;
    session.AddRankedPlayers(state.range(0));
    string row = Session::Insert("UserData");
    int stage = 0;
    for (auto _ : state)
        Session::Must(Service::UploadScore("stage", "UserData", row, Json::Record({{"ClearStage", ++stage % 720}})));
}
BENCHMARK(RankUpload)->Arg(100)->Arg(100'000)->Unit(benchmark::kMillisecond);

void TopHundred(benchmark::State& state) {
    Session session;
    session.AddRankedPlayers(state.range(0));
    for (auto _ : state) Session::Must(Service::TopRanks("stage"));
}
BENCHMARK(TopHundred)->Arg(100)->Arg(100'000)->Unit(benchmark::kMillisecond);

// The worst case: all others are ahead, and are counted.
void OwnRankOfTheLast(benchmark::State& state) {
    Session session;
    session.AddRankedPlayers(state.range(0));
    Session::Must(
        Service::UploadScore("stage", "UserData", Session::Insert("UserData"), Json::Record({{"ClearStage", 0}})));
    for (auto _ : state) Session::Must(Service::OwnRank("stage"));
}
BENCHMARK(OwnRankOfTheLast)->Arg(100)->Arg(100'000)->Unit(benchmark::kMillisecond);

void FrameOfAnIdleSession(benchmark::State& state) {
    Session session;
    Service::ConnectNotices();
    for (auto _ : state) Game::Frame(1 / 60.f);
}
BENCHMARK(FrameOfAnIdleSession);

}
