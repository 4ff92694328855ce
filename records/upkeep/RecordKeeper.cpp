/*
 * Connects the hooks in Above to the player's records. On creation the component makes the game
 * data and fills those hooks, so code that knows only the hooks can stamp save times, save the PVP
 * snapshot, keep coupon debts or ask for a new day. The handlers reach the records through shared
 * names such as UserServerData and UserReward. Changes to owed coupons are only marked on the
 * record here, while the PVP snapshot and the data report are sent as routines.
 */
#include "core/util/TimeText.h"
#include "records/BackendGameData.h"
#include "records/NewDay.h"
#include "records/Rewards.h"
#include "records/account/UserServerData.h"
#include "records/pvp/UserPVPData.h"
#include "records/reward/UserReward.h"
#include "records/upkeep/DataReport.h"
#include "server/BackendManager.h"
#include "server/Hooks.h"
#include "server/data/ConstValue.h"
#include "server/login/PushChoice.h"
#include "services/Service.h"

// Does for the connection what needs the player's records by name.
class RecordKeeper : public Component {
    void Created() override {
        CreateGameData();
        Above::InitInGameData += {this, &RecordKeeper::InitInGameData};
        Above::InGameStart += {this, &RecordKeeper::KeepPushChoice};
        Above::StampSaveTime = {this, &RecordKeeper::StampSaveTime};
        Above::RestoreSaveTime = {this, [](const string& time) { UserServerData->UpdateLastSaveTime(time); }};
        Above::LastSaveTime = {this, [] { return UserServerData->LastSaveTime; }};
        Above::SavePVPData = {this, &RecordKeeper::SavePVPData};
        Above::OwedCoupons = {this, [] { return UserReward->OwedCoupons; }};
        Above::OweCoupon = {this, &RecordKeeper::OweCoupon};
        Above::PayCoupon = {this, &RecordKeeper::PayCoupon};
        Above::RefreshIfNewDay = {this, &RecordKeeper::AttendanceCheck};
        // A request that comes while a report is still running is ignored, so two do not overlap.
        Above::SendDataReport += {this, [this] {
            if (!_report.IsRunning()) _report = SendDataReport();
        }};
    }

    void InitInGameData() {
        CreateGameData();
        // Set after CreateGameData; a player who has made no choice counts as having refused.
        UserServerData->FirstPushAlarm = PushChoice::Kept().value_or(false);
    }

    // An account that has a row already may have been asked again, on a new device.
    void KeepPushChoice() {
        auto choice = PushChoice::Kept();
        if (!choice) return;
        // Written only on a difference, but forgotten either way, so a kept choice is applied
        // once.
        if (*choice != UserServerData->IsPushAlarm) UserServerData->UpdatePushAlarm(*choice);
        PushChoice::Forget();
    }

    // Returns the time that stood before the stamp, so a caller can put it back through
    // RestoreSaveTime.
    string StampSaveTime() {
        string before = UserServerData->LastSaveTime;
        UserServerData->UpdateTime();
        return before;
    }

    // Nothing loads the snapshot: its row is looked for, or made, at its first save.
    Later<Reply> SavePVPData() {
        UserPVPData->SetData(Above::GetNowCombat());
        // Only a successful but empty answer leads to an insert; a failed query returns its reply,
        // so it cannot cause a second row. Update runs after Inserted has received the row's
        // inDate, from the insert's body or from the first row found.
        if (!UserPVPData->CanSave()) {
            Reply reply = co_await Service::OwnRows(UserPVPData->GetTableName(), 1);
            bool isNew = reply.IsSuccess() && reply.Rows().size() == 0;
            if (isNew) reply = co_await Service::Insert(UserPVPData->GetTableName(), UserPVPData->GetParam());
            if (!reply.IsSuccess()) co_return reply;
            UserPVPData->Inserted((isNew ? reply.body : reply.Rows()[0])["inDate"].Text());
        }
        co_return co_await UserPVPData->Update();
    }

    // A code stands in the list once, however often it is owed.
    void OweCoupon(const string& code) {
        if (!std::ranges::count(UserReward->OwedCoupons, code)) UserReward->OwedCoupons.push_back(code);
        UserReward->MarkChanged();
    }

    // The code is erased before the gifts are given, so a second call for it returns false and
    // gives nothing.
    bool PayCoupon(const string& code, const Map<int, float>& gifts) {
        if (!std::erase(UserReward->OwedCoupons, code)) return false;
        UserReward->MarkChanged();
        if (!gifts.empty()) Rewards::Give(gifts, true);
        return true;
    }

    bool AttendanceCheck() {
        DateTime now = Clock::KoreaNow();
        // In seconds. At 30 the check is refused, at 90 it goes on to RefreshIfNewDay. At -100000
        // the stamp is reset to now, as it would otherwise block the check until the clock caught
        // up; that call still returns false.
        double passed = now - Util::ToDateTime(UserReward->LastInitTime);
        if (passed < -86400) UserReward->SetLastInitTime(now.ToUsString());  // a clock that was ahead has stamped it
        if (passed < 60) {
            LogDebug("아직 초기화 아님");
            return false;
        }
        LogDebug("초기화 시도");
        bool isNewDay = RefreshIfNewDay();
        LogDebug(isNewDay ? "다른 날" : "같은 날");
        return isNewDay;
    }

    Routine SendDataReport() {
        double minutes = (Clock::KoreaNow() - Util::ToPastTime(UserServerData->LastLogTime)) / 60;
        if (Chart::ConstValue->GetValue(Const::CONST_DATA_SAVE_CHECK, 0) == 0) co_return;
        if (minutes < Chart::ConstValue->GetValue(Const::CONST_DATA_SAVE_CHECK_TIME, 0)) co_return;
        if (!co_await Backend->WriteReport("DataLog", DataReport(), 3))
            co_return Backend->SendBugReport("RecordKeeper", "SendDataReport", "", 2);
        // Stamped only after the report was written: a failure leaves the old time, so the next
        // request tries again.
        UserServerData->UpdateLogData(Clock::KoreaNow().ToString());
        Backend->UpdateAllGameData();
    }

    Routine _report;
};
COMPONENT(RecordKeeper);
