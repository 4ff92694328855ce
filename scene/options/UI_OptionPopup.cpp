/*
 * Shows the device's settings and hands changes to PlayerOptionManager, and offers the account's
 * actions: push notices, coupon, save, rank reset and exit. Init fills the controls from the
 * stored options and subscribes to their changes; Shown brings the save time and the account's id
 * up to date. Actions that ask the service wait for its answer before they report.
 */
#include "scene/options/UI_OptionPopup.layout.h"

#include "core/PlayerOptionManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/UI_ConfirmPopup.h"
#include "core/util/TimeText.h"
#include "records/account/UserServerData.h"
#include "records/profile/UserData.h"
#include "scene/options/Coupons.h"
#include "scene/options/PushAlarm.h"
#include "server/BackendManager.h"
#include "server/data/ContentLock.h"
#include "services/Community.h"
#include "services/Service.h"
#include "services/Settings.h"

static constexpr PlayerOptionManager::Instance Options;

class SoundSlider : public layout::SoundSlider {
public:
    // The options keep volume as a share, whatever range the slider has.
    float GetSliderValue() const { return value / max; }

    void SetSliderValue(float share) {
        value = share * max;
        ShowPercent();
    }

private:
    void Created() override { changed += {this, &SoundSlider::ShowPercent}; }
    // The slider's own value serves as the percent, which needs a max of 100: a share of 0.35 then
    // reads 35%.
    void ShowPercent() { sliderValueText->text = Text("{0}%", std::lround(value)); }
};
COMPONENT(SoundSlider);

// The device's settings, and what concerns the account: coupon, save, exit.
class UI_OptionPopup : public layout::UI_OptionPopup {
public:
    void HandleOnBackgroundValueChanged() { Options->SetBgmVolume(backgorundSoundSlider->GetSliderValue()); }
    void HandleOnSFXValueChanged() { Options->SetSfxVolume(sfxSoundSlider->GetSliderValue()); }

    // The switch follows the service's answer.
    Routine OnChangePushButton() {
        // Holds the switch at the recorded state while the service is asked. The new state is the
        // opposite of the record, not of what the switch shows.
        _pushAlarmToggle->isOn = UserServerData->IsPushAlarm;
        if (!co_await PushAlarm::instance->Set(!UserServerData->IsPushAlarm))
            Announce("푸시 설정이 완료되지 못했습니다. 다시 시도해 주세요.");
        // Read again after the wait, since Set changes the record only on success.
        _pushAlarmToggle->isOn = UserServerData->IsPushAlarm;
    }

    void OnUICopyButton() { Device::SetClipboard(uidText->text); }

    Routine OnCouponButton() {
        string code(Trim(couponInputField->text));
        // The cases go from cheap to dear: an empty field, then the device's own rules, and only
        // then the service. The field is cleared on success alone, so a refused code can be
        // corrected.
        if (code.empty()) Announce("올바른 쿠폰 번호를 입력하십시오", AnnounceType::Warning);
        else if (string refusal = CouponRefusal(code); !refusal.empty()) Announce(refusal);
        else if (co_await Backend->InputCoupon(code)) couponInputField->text.clear();
    }

    Routine SaveData() {
        // Saves by hand need 60 seconds since the last save of any kind that renewed this time.
        if (Clock::KoreaNow() - Util::ToDateTime(UserServerData->LastSaveTime) < 60) {
            Announce("최근에 데이터를 저장 했습니다.");
            co_return;
        }
        Reply reply = co_await Backend->UpdateAllGameData();
        if (reply.IsSuccess()) Announce("데이터를 저장 했습니다.");
        else Announce("데이터 저장에 실패했습니다.\n게임 재시작을 권장합니다.", AnnounceType::Warning);
        // Reads the record again, whatever the answer was.
        ShowSaveTime();
    }

    void RefreshDayRankData() { ResetRank(false); }
    void RefreshWeekRankData() { ResetRank(true); }
    void RemoveAccountDetail() { Community::OpenArticle(Settings::GetInt("removeAccountArticle")); }

    // The question stays, so that a failed save can be tried again.
    void ExitGame() {
        auto question = UI->ShowPopupNewUI<UI_ConfirmPopup>();
        question->SetTitleText("알림");
        question->SetContentText("게임을 종료하시겠습니까?");
        question->OnConfirmAction = {this, [question] {
            // Must be set before the save begins, as the confirm would otherwise close the
            // question.
            question->IsNoCloseConfirm = true;
            UI->SaveAndQuit();
        }};
    }

private:
    void Init() override {
        using Manager = PlayerOptionManager;
        Connect(*_vibrationToggle, Options->GetViberateOption(), &Manager::SetViberateOption);
        Connect(*_minimumToggle, Options->GetMinimumOption(), &Manager::SetMinimumOption);
        Connect(*_boardOpenToggle, Options->GetBoardOpenOption(), &Manager::SetBoardOpenOption);
        Connect(*_toggleItemChat, Options->GetGetItemAlarmOption(), &Manager::SetGetItemAlarmOption);
        int frameOption = Options->GetFrameTargetOption();
        // A stored option other than 0 and 1 is shown as the third choice.
        toggles->Choose(frameOption == 0 || frameOption == 1 ? frameOption : 2);
        // Subscribed only after Choose, so that showing the third choice cannot write a 2 over
        // another stored value.
        toggles->changed += {Options, &Manager::SetFrameTargetOption};

        backgorundSoundSlider->SetSliderValue(Options->GetBgmVolume());
        sfxSoundSlider->SetSliderValue(Options->GetSfxVolume());
        _couponLockText->text = Chart::ContentLock->GetConditionString(ContentLockType::CouponMenu);
        _pushAlarmToggle->isOn = UserServerData->IsPushAlarm;
        // Not waited for: the window opens without the token.
        PushAlarm::instance->RenewToken();
    }

    void Shown() override {
        ShowSaveTime();
        // The id is fetched until it is there once. After a failure the text stays empty, and the
        // next opening asks again.
        if (uidText->text.empty()) FetchId();
    }

    static void Connect(Toggle& toggle, bool isOn, void (PlayerOptionManager::*set)(bool)) {
        // Set before subscribing, so the starting value is not sent back as a change.
        toggle.isOn = isOn;
        toggle.changed += {Options, set};
    }

    Routine ResetRank(bool isWeekly) {
        string period = isWeekly ? "주간" : "일일";
        if (!co_await UI->Confirm(period +
                                  " 랭킹 데이터를 초기화하시겠습니까?\n<#ff0000>(랭킹 등록이 안될 때만 추천)</color>"))
            co_return;
        // Only the chosen one of the two refreshes is started.
        bool isDone = co_await (isWeekly ? UserData->RefreshDG02WeekRankValue() : UserData->RefreshDG02RankValue());
        if (isDone) Announce(period + " 랭킹 초기화를 완료했습니다.");
        else Announce(period + " 랭킹 초기화에 실패했습니다. 다시 시도해 주세요.", AnnounceType::Warning);
    }

    Routine FetchId() {
        Reply reply = co_await Service::Account();
        if (reply.IsSuccess()) uidText->text = reply.body["row"]["gamerId"].Text();
    }

    void ShowSaveTime() {
        DateTime time = Util::ToDateTime(UserServerData->LastSaveTime);
        _lastSaveTimeText->text =
            Text("{0}년 {1}월 {2}일 {3}시 {4}분", time.Year(), time.Month(), time.Day(), time.Hour(), time.Minute());
    }
};
COMPONENT(UI_OptionPopup);
