/*
 * Starts the app on a temporary folder and plays it up to the stage scene, so that benchmarks run
 * on the real game. The constructor settles constants, login, nickname and consents before the
 * first frame, then taps the screen once. Run() and FillField() are static and act on the one
 * running game, so a WholeGame must be alive when they are called.
 */
#pragma once
#include <filesystem>

#include "app/App.h"
#include "core/Above.h"
#include "core/ui/UIManager.h"
#include "records/Rewards.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "services/Knobs.h"
#include "services/Service.h"

// The game as players have it, with a new player in the stage scene.
struct WholeGame {
    string folder = std::filesystem::temp_directory_path() / "bench-XXXXXX";

    WholeGame() {
        App::Start(mkdtemp(folder.data()), "device", {.hasCheapHashes = true});
        for (auto opening : {"CONST_START_SCENE", "CONST_BOARD_OPEN"}) Knobs::SetConstant(opening, "0");
        Service::LogInAsGuest().Blocking();
        Service::SetNickname("시험군주").Blocking();
        for (auto consent : {"ServicePolicy", "PrivacyPolicy"}) Prefs::SetInt(consent, 1);
        Run(1);
        Screen::PointerDown(Screen::size * 0.5f);
        Screen::PointerUp(Screen::size * 0.5f);
        Run(4);
        // Stops a benchmark from measuring the wrong scene if the tap and 240 more frames haven't
        // led to the stage.
        if (Game::scene != Scenes::stage) throw std::runtime_error("the game has stopped in " + Game::scene);
    }
    ~WholeGame() {
        App::Stop();
        Device::Open({});
        std::filesystem::remove_all(folder);
    }

    static void Run(int seconds) {
        // The step is fixed, so Run(4) is 240 frames however long they take to compute.
        for (int frames = seconds * 60; frames > 0; --frames) Game::Frame(1 / 60.f);
    }
    // The lord on horseback and eight partners, in a stage whose monsters fall.
    static void FillField() {
        UserData->NowStage = 4;
        UserData->HorseRank = UserData->BookRank = 3;
        // 1001 goes to slot 1 and 4016 to slot 8. A partner is granted before he is deployed.
        for (int slot = 0; int partnerID : {1001, 1003, 1021, 2028, 2029, 3016, 3022, 4016}) {
            Rewards::Grant(partnerID, 1);
            UserPartner->UpdatePartnerBatchNum(partnerID, ++slot);
        }
        // Comes after the stage and the partners are set, so that the restart finds them; 600
        // frames then let the fight get going.
        Above::RestartNormalStage();
        Run(10);
    }
};
