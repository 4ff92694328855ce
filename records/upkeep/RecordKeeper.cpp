#include "core/util/TimeText.h"
#include "records/BackendGameData.h"
#include "records/NewDay.h"
#include "records/Rewards.h"
#include "records/account/UserServerData.h"
#include "records/reward/UserReward.h"
#include "records/upkeep/DataReport.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "server/data/ConstValue.h"
#include "server/login/PushChoice.h"

// Does for the connection what needs the player's records by name.
class RecordKeeper : public Component {
    void Created() override {
        CreateGameData();
        Above::InitInGameData += {this, &RecordKeeper::InitInGameData};
        Above::InGameStart += {this, &RecordKeeper::KeepPushChoice};
        Above::StampSaveTime = {this, &RecordKeeper::StampSaveTime};
        Above::RestoreSaveTime = {this, [](const string& time) { UserServerData->UpdateLastSaveTime(time); }};
        Above::GiveCouponGifts = {this, [](auto& gifts) { Rewards::Give(gifts, true); }};
        Above::AttendanceCheck += {this, &RecordKeeper::AttendanceCheck};
        Above::SendDataReport += {this, [this] {
            if (!_report.IsRunning()) _report = SendDataReport();
        }};
    }

    void InitInGameData() {
        CreateGameData();
        UserServerData->FirstPushAlarm = PushChoice::Kept().value_or(false);
    }

    // An account that has a row already may have been asked again, on a new device.
    void KeepPushChoice() {
        auto choice = PushChoice::Kept();
        if (!choice) return;
        if (*choice != UserServerData->IsPushAlarm) UserServerData->UpdatePushAlarm(*choice);
        PushChoice::Forget();
    }

    string StampSaveTime() {
        string before = UserServerData->LastSaveTime;
        UserServerData->UpdateTime();
        return before;
    }

    void AttendanceCheck() {
        if (Clock::KoreaNow() - Util::ToDateTime(UserReward->LastInitTime) >= 60) RefreshIfNewDay();
    }

    Routine SendDataReport() {
        double minutes = (Clock::KoreaNow() - Util::ToDateTime(UserServerData->LastLogTime)) / 60;
        if (Chart::ConstValue->GetValue(Const::CONST_DATA_SAVE_CHECK, 0) == 0) co_return;
        if (minutes < Chart::ConstValue->GetValue(Const::CONST_DATA_SAVE_CHECK_TIME, 0)) co_return;
        if (!co_await Backend->WriteReport("DataLog", DataReport(), 3))
            co_return Backend->SendBugReport("RecordKeeper", "SendDataReport", "", 2);
        UserServerData->UpdateLogData(Clock::KoreaNow().ToString());
        Backend->UpdateAllGameData();
    }

    Routine _report;
};
COMPONENT(RecordKeeper);
