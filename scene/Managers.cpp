/*
 * Brings the stage scene up in a fixed order. On creation it returns to the login scene if the
 * service has not started, and otherwise wakes the play object. On start it runs BringUp under a
 * guard, which ends either in the first scene or directly in StartPlay. The first scene is a
 * routine of its own and joins the same path later through StartNormalStage. A failure in a
 * guarded step leads back to the title.
 */
#include "battle/stage/Battlefield.h"
#include "battle/stage/CameraManager.h"
#include "battle/stage/StageManager.h"
#include "core/Above.h"
#include "core/PlayerOptionManager.h"
#include "core/res/SoundManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "core/ui/popups/FadeUI.h"
#include "records/account/UserServerData.h"
#include "scene/intro/FirstSceneSet.h"
#include "screens/equipment/presets/PlayerPresetManager.h"
#include "screens/lord/office/Office.h"
#include "screens/lord/office/UI_RankUpAnimPopup.h"
#include "screens/offline/OfflineRewardManager.h"
#include "screens/shop/IAPManager.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "server/data/ConstValue.h"
#include "services/Community.h"
#include "services/Service.h"
#include "social/post/Post.h"
#include "social/rank/Rank.h"

namespace InGameScene {

// The root of the stage scene: brings it up.
class Managers : public Component {
    void Bind(Binder& bind) override {
        bind("play", _play);
        bind("hud", _hud);
    }

    // Without the service no table has been loaded, so nothing else may wake.
    void Created() override {
        if (!Service::IsStarted()) return Game::LoadScene(Scenes::login);
        Game::OnError += {this, &Managers::GiveUp};  // the panels start in hooks of their own
        _play->SetActive(true);
    }

    void Started() override {
        // _play is switched on only when Created got past its check, so it tells here whether
        // there is anything to bring up.
        if (_play->IsActiveSelf()) Attempt("BringUp", &Managers::BringUp);
        StopWatchingPanels();
    }

    Routine StopWatchingPanels() {
        // The wait gives the panels a frame to start and report errors; after it, an error no
        // longer reaches GiveUp through this hook.
        co_await NextFrame();
        Game::OnError -= this;
    }

    // A scene that is half up cannot be played.
    void GiveUp() { Backend->BackToTitle("서버와 연결이 끊겼습니다. 타이틀로 돌아갑니다."); }

    // Catches what a step throws before it returns. A routine that has been suspended is no longer
    // covered, so its later steps need an Attempt of their own.
    void Attempt(string_view name, void (Managers::*step)()) {
        try {
            (this->*step)();
        } catch (const std::exception& error) {
            GiveUp();
            UI->AlertUI().OpenErrorUI("Managers", name, error.what());
        }
    }

    void BringUp() {
        Above::ShowHorseRankUp +=
            {this, [](int rank) { UI->ShowPopupNewUI<UI_RankUpAnimPopup>()->SetHorseModel(rank); }};
        Backend->StartUpdate();
        Rank->GetRank();
        Post->PayOwedMail();
        IAPManager::instance->Init();
        PlayerPresetManager::instance->InitPreset();
        Office::OfferDeal();
        for (auto largest : {"UI_ThronePopup", "UI_InvenPopup", "UI_PartnerPopup"}) UI->MakeAhead(largest);
        if (FirstSceneSet::IsDue()) StartFirstScene();
        else StartPlay();
    }

    // It counts as seen only at its end. An error window ends it for good: no stage may begin behind that.
    Routine StartFirstScene() {
        Above::StopBattle += {this, [this] { StopRoutines(); }};
        ShowPlay(false);
        PlayMusic("Lobby");
        Ref<FirstSceneSet> intro = Make<FirstSceneSet>(&object);
        co_await UI->FadeUI().FadeStart(FadeUI::FadeType::ChangeToTransparent);
        co_await intro->Play();
        // The screen is black before the set is removed and the stage appears.
        co_await UI->FadeUI().FadeStart(FadeUI::FadeType::ChangeToBlack, 3);
        intro->SetActive(false);
        intro->object.Destroy();
        // Guarded anew, because the Attempt around BringUp returned at the first wait.
        Attempt("StartNormalStage", &Managers::StartNormalStage);
    }

    void StartNormalStage() {
        PlayMusic("BGM");
        // Comes before the save, so that the save carries it.
        UserServerData->EndFirstStage();
        Backend->UpdateAllGameData();
        ShowPlay(true);
        StageManager::instance->cameraManager->SetCameraPowerUp(false, true);
        StartPlay();
    }

    // Hides or shows the HUD, the camera's UI and the fighters together. StartFirstScene hides
    // them and StartNormalStage must show them again before play.
    void ShowPlay(bool isShown) {
        _hud->SetActive(isShown);
        StageManager::instance->cameraManager->SetUI(isShown);
        StageManager::instance->field->fighters->SetActive(isShown);
    }

    static void PlayMusic(string_view name) {
        SoundManager::instance->StopBgmSound();
        SoundManager::instance->PlaySound(name);
    }

    static void StartPlay() {
        StageManager::instance->StageStart();
        OfflineRewardManager::instance->GetOfflineRewardFromGameStart();
        // The board opens only if the table's switch is not 0 and the player's own option allows
        // it.
        if (Chart::ConstValue->GetValue(Const::CONST_BOARD_OPEN, 0) != 0 &&
            PlayerOptionManager::instance->GetBoardOpenOption()) {
            LogDebug("게시판 오픈");
            Community::OpenHomeBanner();
        }
    }

    Ref<Object> _play;
    Ref<Canvas> _hud;
};

}
COMPONENT(InGameScene::Managers);
