#include <functional>

#include "core/ui/popups/FadeUI.h"
#include "engine/motion/figure/figure.h"
#include "server/Hooks.h"
#include "server/StaticManager.h"
#include "server/data/AllChart.h"
#include "server/data/ChartRegistry.h"
#include "server/loading/Loader.h"
#include "server/loading/LoadingSceneManager.layout.h"

// Loads all that the game needs, step by step, and stops at the first fault.
class LoadingSceneManager : public layout::LoadingSceneManager {
public:
    void GoTitle() { StaticManager::ChangeScene(Scenes::login); }

private:
    using BackendLoadStep = std::function<Later<string>()>;
    using Steps = vector<BackendLoadStep>;

    // The service answers in order, but never in the frame in which it is asked. So that a step does not cost a frame,
    // several are asked for at a time: as many as make this pace.
    static constexpr int stepsPerSecond = 360;

    void Started() override {
        _lord->object.scale.x = -1;
        if (Backend->_isSuccessInit) Load();
        else Game::LoadScene(Scenes::login);
    }

    Routine Load() {
        co_await UI->FadeUI().FadeStart(FadeUI::FadeType::ChangeToTransparent);
        if (StaticManager::HasErrorBackTitle()) co_return GoTitle();  // its warning has gone with the title
        Above::InitInGameData();
        Backend->ConnectBackendNotification();

        Steps rows{[this] { return _loader.TransactionRead(); }}, list{[] { return Chart::ChartInfo->BackendLoad(); }};
        Steps charts = ChartSteps(), records = RecordSteps();
        _maxLoadingCount = rows.size() + list.size() + charts.size();
        if (!co_await Run(rows)) co_return;
        _maxLoadingCount += records.size();
        size_t ahead = std::max(stepsPerSecond / Device::frameRate, 1);
        if (!co_await Run(list) || !co_await Run(charts, ahead) || !co_await Run(records)) co_return;

        loadingText->text = "게임 시작하는 중";
        Above::InGameStart();
        StaticManager::ChangeScene(Scenes::stage);
    }

    Steps ChartSteps() {
        Steps steps;
        for (Ref<BackendData::Base::Chart> table : Chart::Fetched()) {
            steps.push_back([=, this] { return _loader.BackendChartDataLoad(table); });
            if (table->name == "TrainingSchool")
                steps.insert(steps.end(), {StepOf(Above::LoadAdminPost), StepOf(Above::LoadRankPost)});
        }
        steps.push_back(StepOf(Above::LoadRankTables));
        return steps;
    }

    Steps RecordSteps() {
        Steps steps;
        for (auto& [title, table] : GameDataList)
            steps.push_back(
                [this, table = Ref<Loader::GameData>(table.get())] { return _loader.BackendGameDataLoad(table); });
        return steps;
    }

    static BackendLoadStep StepOf(const Request<Later<string>()>& load) {
        return [&load] { return load(); };
    }

    Later<bool> Run(Steps steps, size_t ahead = 1) {
        vector<Later<string>> started;
        for (size_t i = 0; i < steps.size(); ++i) {
            ShowDataName();
            while (started.size() < std::min(i + ahead, steps.size())) started.push_back(steps[started.size()]());
            string fault = co_await started[i];
            if (Backend->IsErrorOccured()) co_return false;  // that error has a warning of its own
            if (fault.empty()) continue;
            Stop(fault);
            co_return false;
        }
        co_return true;
    }

    void ShowDataName() {
        loadingText->text = Text("데이터 불러오는 중...({0}/{1})", ++_currentLoadingCount, _maxLoadingCount);
        LogDebug(loadingText->text);
        loadingSlider->value = float(_currentLoadingCount) / float(_maxLoadingCount);
        _marcher->box.axes[0].near = Box::Length::Share(loadingSlider->value);
    }

    Routine Stop(string fault) {
        LogError(fault);
        loadingText->text = "데이터를 불러오지 못했습니다. 게임을 다시 시작해주세요.";
        _lord->Play("idle");
        co_await UI->OpenWarning(fault);
        if (fault.starts_with(Loader::chartFault)) Game::isQuitting = true;
        else titleButton->SetActive(true);
    }

    Loader _loader;
    size_t _currentLoadingCount = 0, _maxLoadingCount = 0;
};
COMPONENT(LoadingSceneManager);
