/*
 * Keeps the fight going with sound off and a low frame rate, and adds up what is gained. Events of
 * UserData and RewardManager feed one map from Shown until Clear. Holding the sword for two
 * seconds closes the window; Clear then ends the subscriptions and opens the summary, while
 * Disabled gives sound and frame rate back.
 */
#include "scene/options/UI_PowerSavePopup.layout.h"

#include "core/PlayerOptionManager.h"
#include "core/res/SoundManager.h"
#include "core/ui/UIManager.h"
#include "core/util/TimeText.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "screens/offline/OfflineRewardManager.h"
#include "screens/offline/UI_OfflineRewardPopup.h"
#include "screens/rewards/RewardManager.h"
#include "tables/stages/Stage.h"

// A dark, silent and slow screen behind which the fight goes on. At its end it tells what was gained.
class UI_PowerSavePopup : public layout::UI_PowerSavePopup {
public:
    // The routine is kept so that letting go can stop it.
    void PushSword() { _hold = Hold(); }

    void PushOffSword() {
        // Both must stop: the routine would close the window, and the tween would go on filling
        // the image.
        _hold.Stop();
        Tween::Stop(pushFillImage->object);
        pushFillImage->fillAmount = 0;
    }

private:
    static constexpr float pushTime = 2;

    void Shown() override {
        // Drops the gains of an earlier showing, and gives experience an entry even if none is
        // earned.
        appendItem = {{Goods::Exp, 0}};
        startTime = Clock::KoreaNow();
        SoundManager::instance->SetAllSoundVolume(0);
        OfflineRewardManager::instance->isPowerSaving = true;
        int frameOption = PlayerOptionManager::instance->GetFrameTargetOption();
        // Frame options 1 and 2 run at 30 here, any other at 15.
        Device::frameRate = frameOption == 1 || frameOption == 2 ? 30 : 15;
        UserData->HandleChangeStageNum += {this, &UI_PowerSavePopup::SetStageImage};
        UserData->HandleGetExp += {this, &UI_PowerSavePopup::AddExpAmount};
        RewardManager::instance->OnAddItems += {this, &UI_PowerSavePopup::AddItem};
        SetStageImage();
        KeepTime();
    }

    // Also when it goes with its scene.
    void Disabled() override {
        if (Game::IsClosing()) return;
        OfflineRewardManager::instance->isPowerSaving = false;
        // The stored options were not changed by this window, so sound and frame rate can be set
        // from them again.
        PlayerOptionManager::instance->SetSoundOption();
        PlayerOptionManager::instance->TargetFrameChange();
    }

    void Clear() override {
        // Unsubscribed before the summary, so that nothing is added to gains already shown.
        UserData->HandleChangeStageNum -= this;
        UserData->HandleGetExp -= this;
        RewardManager::instance->OnAddItems -= this;
        PushOffSword();
        ShowRewardPopup();
    }

    void ShowRewardPopup() {
        Map<int, float> gains;
        for (auto [itemNum, count] : appendItem) gains[itemNum] = float(count);
        UI->ShowPopupNewUI<UI_OfflineRewardPopup>()->SetPowerSaveReward(gains, Clock::KoreaNow() - startTime);
    }

    void AddItem(int itemNum, float count) {
        if (itemNum != Goods::Exp) appendItem[itemNum] += count;  // the record tells all experience
    }

    void AddExpAmount(float exp) { appendItem[Goods::Exp] += exp; }

    void UpdateBatteryUI() {
        float battery = Device::Battery();
        // A negative charge means that there is none to show.
        _battery->SetActive(battery >= 0);
        _batterySlider->value = battery;
        batteryText->text = Text("{0}%", std::lround(battery * 100));
    }

    void SetStageImage() {
        // Ten stages share a picture, and six pictures take turns: stages 1 to 10 use 1, 11 to 20
        // use 2, and 61 starts again at 1.
        stageImage->sprite = {Text("Stage_0{0}", (UserData->NowStage - 1) / 10 % 6 + 1)};
        stageNameText->text = Chart::Stage->GetFullStageName(UserData->NowStage);
    }

    Routine KeepTime() {
        for (;; co_await RealSeconds(1)) {
            DateTime now = Util::LocalNow();
            // A clock set back would give a negative time, so it stops at 0. 7500 seconds are 125
            // minutes, shown as 2 hours and 5 minutes.
            int minutes = Truncate<int>(std::max(Clock::KoreaNow() - startTime, 0.0) / 60);
            saveTimeText->text = Text("절전 모드 {0}시간 {1}분", minutes / 60, minutes % 60);
            _clockText->text = Text("{0:02}:{1:02}", now.Hour(), now.Minute());
            UpdateBatteryUI();
        }
    }

    Routine Hold() {
        // Runs in real time, so that the game's speed does not change how long the sword must be
        // held.
        co_await Tween::To(pushFillImage->object, pushFillImage->fillAmount, 1, pushTime,
                           {.ease = Ease::Linear, .realTime = true});
        ClosePopupUI();
    }

    Map<int, double> appendItem;  // a float would stop growing in a long night
    DateTime startTime;
    Routine _hold;
};
COMPONENT(UI_PowerSavePopup);
