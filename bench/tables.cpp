#include <benchmark/benchmark.h>

#include "server/data/ChartRegistry.h"
#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"
#include "services/Csv.h"
#include "tables/BackendChart.h"
#include "tables/stages/Stage.h"

namespace {
string Folder() { return Files::DataFolder() + "/content/tables"; }

void Load(benchmark::State& state) {
    CreateCharts();
    for (const string& fault : LoadCharts(Folder())) state.SkipWithError(fault.c_str());
}

void LoadAllTablesFromFiles(benchmark::State& state) {
    for (auto _ : state) Load(state);
}

// What the loading scene does with the service's replies.
void ParseAllTables(benchmark::State& state) {
    CreateCharts();
    vector<Json> replies;
    for (auto table : Chart::Fetched()) replies.push_back(Csv::Read(Folder() + "/" + table->name + ".csv"));
    for (auto _ : state)
        for (size_t i = 0; i < replies.size(); ++i) Chart::Fetched()[i]->LoadChartDataTemplate(replies[i]);
}

void FindStageByIndex(benchmark::State& state) {
    Load(state);
    int64_t stage = 0, last = Chart::Stage->MaxStageNum();
    for (auto _ : state) benchmark::DoNotOptimize(&*Chart::Stage->GetItem(stage = stage % last + 1));
}

void FindStageByWalking(benchmark::State& state) {
    Load(state);
    int64_t stage = 0, last = Chart::Stage->MaxStageNum();
    for (auto _ : state) {
        stage = stage % last + 1;
        benchmark::DoNotOptimize(std::ranges::find(Chart::Stage->List(), stage, &Chart::Stage::Item::StageLevel));
    }
}

void FindConstant(benchmark::State& state) {
    Load(state);
    for (auto _ : state) benchmark::DoNotOptimize(Chart::ConstValue->GetValue(Const::CONST_SUPERCRITICAL_DAMAGE));
}

void MonsterHealthAtStage700(benchmark::State& state) {
    Load(state);
    for (auto _ : state)
        benchmark::DoNotOptimize(Define::Util::GetStageExpressionValue(Define::ExpressionType::NormalHP, 700));
}
}

BENCHMARK(LoadAllTablesFromFiles)->Unit(benchmark::kMillisecond);
BENCHMARK(ParseAllTables)->Unit(benchmark::kMillisecond);
BENCHMARK(FindStageByIndex);
BENCHMARK(FindStageByWalking);
BENCHMARK(FindConstant);
BENCHMARK(MonsterHealthAtStage700);
