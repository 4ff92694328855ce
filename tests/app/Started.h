#pragma once
#include "app/App.h"
#include "battle/actors/EnemyManager.h"
#include "core/Above.h"
#include "core/ui/UIManager.h"
#include "engine/ui/controls.h"
#include "engine/ui/screen.h"
#include "server/StaticManager.h"
#include "server/data/ConstValue.h"
#include "services/Knobs.h"
#include "services/Service.h"
#include "tests/support/Running.h"

// The whole game on a temporary folder, before its first frame.
class Started : public Running {
protected:
    Started() {
        Start("device");
        Knobs::OnCall = {this, [this](const string& call, const Json& values) { sent[call].push_back(values); }};
    }
    ~Started() override { App::Stop(); }

    void Start(string_view device) {  // without the intro, the notice page, and the report that follows a save
        App::Start(folder, device, {.hasCheapHashes = true});
        for (auto key : {"CONST_START_SCENE", "CONST_BOARD_OPEN", "CONST_DATA_SAVE_CHECK"})
            Knobs::SetConstant(key, "0");
    }
    void Restart(string_view device = "device") {
        App::Stop();
        Game::isQuitting = false;
        Start(device);
        sent.Clear();
    }
    static void BeKnown() {  // as a guest who has consented and has a name
        Service::LogInAsGuest().Blocking();
        Service::SetNickname("시험군주").Blocking();
        for (auto consent : {"ServicePolicy", "PrivacyPolicy"}) Prefs::SetInt(consent, 1);
    }
    static void TouchStart() {
        Press("touchStartButton");
        Run(3);
    }
    static void Press(string_view name) {
        Run(0.6f);
        Tap(name);
        Run(0.1f);
    }
    static void Pass(int seconds) {  // in long frames
        for (int frames = seconds * 4; frames > 0; --frames) Game::Frame(0.25f);
    }
    static void MoveClock(double seconds) { Clock::Set(Clock::TrueUtcNow().AddSeconds(seconds)); }
    static void Sleep(double seconds) {  // with the game open, which pays for it
        MoveClock(seconds);
        Press("confirmButton");
    }
    static string Warning() { return Find("UI_WarningPopup") ? Find("contentText")->Get<Label>()->PlainText() : ""; }
    static string Stored(string_view table, string_view column) { return Knobs::Stored(table, column).Text(); }

    Map<string, vector<Json>> sent;  // the values of the calls that have left, by name
};

// The same with a new player in the stage scene.
class Playing : public Started {
protected:
    Playing() {
        BeKnown();
        TouchStart();
        EXPECT_EQ(Game::scene, Scenes::stage);
        sent.Clear();
    }

    void KeepPeace() {  // no monsters, so nothing is earned meanwhile
        Game::OnFrame += {this, [] { EnemyManager::instance->ResetManager(); }};
    }
    static void EnterAgain() {  // by the error window's way to the title
        Above::StopUpdate();
        UI->ChangeScene(Scenes::login);
        TouchStart();
    }
    static void SetConstant(string_view key, float value) {
        Json rows = Json::List();
        for (auto row : Chart::ConstValue->List()) {
            if (row.StringName == key) row.Value = value;
            rows.Add(Write(row));
        }
        Chart::ConstValue->LoadChartDataTemplate(rows);
    }
};

#define EXPECT_HAS(text, part) EXPECT_PRED2(Contains, text, part)
