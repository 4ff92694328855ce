/*
 * Lets the player turn through flags and marks and store a pair. Two carousels hold the numbers
 * under choice; each turn raises an event that redraws the emblem and both carousels. Nothing
 * reaches UserData until ResetFlag is confirmed, and a countdown from the last change keeps the
 * button off meanwhile.
 */
#include "scene/options/UI_FlagChangePopup.layout.h"

#include "core/Above.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/Emblem.h"
#include "core/util/TimeText.h"
#include "records/account/UserServerData.h"
#include "records/profile/UserData.h"
#include "services/Service.h"

class Carousel : public layout::Carousel {
public:
    // Numbers run from 1 to count. Count must not be 0, since Beside divides by it.
    int number = 1, count = 1;
    Event<> turned;

    void Turn(int steps) {
        number = Beside(steps);
        // Raised after the number is set, because the listener reads it.
        turned();
    }

    void Show(auto draw) {  // draw(emblem, number)
        draw(*_prev, Beside(-1));
        draw(*_now, number);
        draw(*_next, Beside(1));
    }

private:
    // Wraps at both ends: of 5, one step back from 1 gives (0 - 1 + 5) % 5 + 1 = 5, and one on
    // from 5 gives 1. Adding count keeps the dividend from going negative for a step back.
    int Beside(int steps) const { return (number - 1 + steps + count) % count + 1; }
};
COMPONENT(Carousel);

// The player chooses his flag and the mark on it, at most once in three hours.
class UI_FlagChangePopup : public layout::UI_FlagChangePopup {
public:
    Routine ResetFlag() {
        // Asks the clock itself and does not rely on the button being off.
        if (RemainingSeconds() > 0) {
            Announce("아직 변경할 수 없습니다.", AnnounceType::Warning);
            co_return;
        }
        if (!co_await UI->Confirm("문양을 변경 하겠습니까? 변경 후 3시간동안 변경할 수 없습니다.")) co_return;
        UserData->SetFlagAndMark(_flags->number, _marks->number);
        Above::UpdateUserAvatarImageAndFlagImage();
        CountDown();
    }

private:
    static constexpr int ReChangeTime = 10800;

    static double RemainingSeconds() {
        // Above 0 while the change is barred: two hours after it, 3600 seconds are left.
        return Util::ToPastTime(UserData->FlagChangeTime).AddSeconds(ReChangeTime) - Clock::KoreaNow();
    }

    void Init() override {
        _flags->turned += {this, &UI_FlagChangePopup::ShowChoice};
        _marks->turned += {this, &UI_FlagChangePopup::ShowChoice};
        UserData->HandleChangeLevelUp += {this, &UI_FlagChangePopup::ShowLord};
    }

    void Shown() override {
        _flags->count = UserData->G_FlagCount;
        _flags->number = UserData->FlagNum;
        _marks->count = UserData->G_FlagMarkCount;
        _marks->number = UserData->FlagMarkNum;
        ShowLord();
        ShowChoice();
        CountDown();
    }

    void SetFaceImage() { faceImage->sprite = {Text("{0}_Slot", UserServerData->GetNowEquipCostumeNumber())}; }

    void ShowLord() {
        SetFaceImage();
        _nickNameText->text = Service::Nickname();
        _levelText->text = Text("Lv.{0}", UserData->Level);
    }

    void ShowChoice() {
        _emblem->Show(_flags->number, _marks->number);
        // Each carousel varies its own part and keeps the other's chosen one, so its neighbours
        // show what a turn would give.
        _flags->Show([&](Emblem& emblem, int flag) { emblem.Show(flag, _marks->number); });
        _marks->Show([&](Emblem& emblem, int mark) { emblem.Show(_flags->number, mark); });
    }

    Routine CountDown() {
        while (RemainingSeconds() > 0) {
            int left = Truncate<int>(RemainingSeconds());
            // 7384 seconds read as 2 hours, 3 minutes and 4 seconds.
            _remainTimeText->text = Text("남은 시간 {0}시간 {1}분 {2}초", left / 3600, left / 60 % 60, left % 60);
            _confirmButton->isOff = true;
            co_await RealSeconds(0.25);
        }
        // Reached at once when no time is left, which also clears what an earlier showing left
        // behind.
        _remainTimeText->text.clear();
        _confirmButton->isOff = false;
    }
};
COMPONENT(UI_FlagChangePopup);
