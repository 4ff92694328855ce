/*
 * Keeps the account's own row: save and login times, the push setting, guild timers and counts of
 * guild contents. Times are stored as text in Korean time, and the guild checks parse them again
 * without changing anything. The public methods here that alter the row call MarkChanged first.
 */
#include "records/account/UserServerData.h"

#include "core/util/TimeText.h"
#include "records/Amounts.h"
#include "records/Notices.h"
#include "records/OldRows.h"
#include "server/BackendManager.h"
#include "tables/draws/CostumeOption.h"
#include "tables/equipment/Costume.h"
#include "tables/equipment/Dragon.h"

namespace BackendData::GameData {

// The raid is shut from 3:00 up to 6:00, and the guild day turns at 6:00.
constexpr int RaidClosingHour = 3, GuildDayHour = 6;
constexpr double RejoinHours = 24;

void UserServerData::InitializeData() {
    DeviceID = Device::Id();
    LastSaveTime = Clock::KoreaNow().ToUsString();
    IsPushAlarm = FirstPushAlarm;
    CostumeEquipNum = 0;
}

void UserServerData::SetServerDataToLocal(const Json& row) {
    Record::SetServerDataToLocal(WithoutPlaceholders(row, {"LastLogTime", "GuildExitTime", "GuildDG01Time"}));
}

void UserServerData::Loaded() {
    CheckRows(Chart::Costume, CostumeList, &CostumeData::CostumeID);
    CheckRows(Chart::CostumeOption, CostumeOptions, &ItemOptionData::OptionID);
    // A dragon at an unknown step stays in the list; the checks on evolving find no row for it and
    // answer false.
    for (auto& dragon : DragonDatas)
        if (!Chart::Dragon->GetItem(dragon.DragonType, dragon.NowStep))
            LogOnce(Text("Dragon {0} has no step {1}: it is skipped", ToText(dragon.DragonType), dragon.NowStep));
}

Json UserServerData::GetParam() const {
    Json row = Record::GetParam();
    for (size_t i = 0; i < DragonDatas.size(); ++i)  // stored by number, not by name
        row["DragonDatas"][i].Set("DragonType", int(DragonDatas[i].DragonType));
    return row;
}

void UserServerData::UpdateTime() {
    MarkChanged();
    LastSaveTime = Clock::KoreaNow().ToString();
    IsForceLoadData = false;
}

void UserServerData::UpdateLogData(string lastLogTime) {
    MarkChanged();
    LastLogTime = std::move(lastLogTime);
}

void UserServerData::UpdatePushAlarm(bool isPushAlarm) {
    MarkChanged();
    IsPushAlarm = isPushAlarm;
}

void UserServerData::EndFirstStage() {
    MarkChanged();
    IsEndFirstScene = true;
}

void UserServerData::UpdateGuildExitTime() {
    MarkChanged();
    GuildExitTime = Clock::KoreaNow().ToString();
    Backend->UpdateAllGameData();
}

bool UserServerData::IsOkJoinTime() const {
    // After leaving at 15:00 he can join again from 15:00 on the next day.
    return Clock::KoreaNow() >= ::Util::ToPastTime(GuildExitTime).AddHours(RejoinHours);
}

bool UserServerData::IsOkNowJoinGuildDG() const {
    int hour = Clock::KoreaNow().Hour();
    return hour < RaidClosingHour || hour >= GuildDayHour;
}

bool UserServerData::IsOkTodayJoinGuildDG() const {
    // Taking six hours off makes the day begin at 6:00. After a raid at 23:00, 5:30 the next
    // morning still belongs to the same guild day, and 6:00 begins a new one.
    auto guildDay = [](DateTime time) { return time.AddHours(-GuildDayHour).DayNumber(); };
    return guildDay(Clock::KoreaNow()) > guildDay(::Util::ToPastTime(GuildDG01Time));
}

void UserServerData::RefreshGuildDGTime() {
    MarkChanged();
    GuildDG01Time = Clock::KoreaNow().ToString();
}

void UserServerData::AddGuildContentsCount(EnumGuildContent content) {
    MarkChanged();
    Gain(GuildContents[content], 1);
}

void UserServerData::ResetGuildContents(Chart::GuildContent::Item::EnumDoLimited period) {
    MarkChanged();
    // A content without a design row keeps its count, as its period is unknown.
    for (auto& [content, count] : GuildContents)
        if (auto row = Chart::GuildContent->GetItem(content); row && row->DoLimited == period) count = 0;
}

}
