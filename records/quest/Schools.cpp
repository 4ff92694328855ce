/*
 * Runs one training per country from two maps, the level in TrainingSchoolLevel and the start in
 * TrainingSchoolTime. The end is not stored: TrainingEnd works it out, and the questions about a
 * school rest on it.
 */
#include "core/util/TimeText.h"
#include "records/quest/UserQuest.h"
#include "tables/partners/TrainingSchool.h"

namespace BackendData::GameData {

constexpr char Claimed[] = "NONE";

// Empty when the level has no row, nothing was started or the start was claimed; a start at 10:00
// with a CompTime of 600 ends at 10:10.
std::optional<DateTime> UserQuest::TrainingEnd(Country country) const {
    auto row = Chart::TrainingSchool->FindItem(TrainingSchoolLevel.Get(country));
    string start = TrainingSchoolTime.Get(country);
    if (!row || start.empty() || start == Claimed) return {};
    return ::Util::ToPastTime(start).AddSeconds(row->CompTime);
}

void UserQuest::LevelUpTrainingSchool(Country country, int level) {
    MarkChanged();
    TrainingSchoolLevel[country] = level;
}

void UserQuest::StartTrainingSchool(Country country) {
    if (IsStartTrainingSchool(country)) return;
    MarkChanged();
    TrainingSchoolTime[country] = Clock::KoreaNow().ToString();
}

bool UserQuest::IsCompleteTrainingSchool(Country country) const {
    auto end = TrainingEnd(country);
    return end && *end < Clock::KoreaNow();
}

string UserQuest::GetCompleteTrainingSchool(Country country) const {
    auto end = TrainingEnd(country);
    return end ? end->ToString() : "";
}

void UserQuest::CompleteTrainingSchool(Country country) {
    if (!TrainingSchoolTime.Contains(country)) return;
    MarkChanged();
    TrainingSchoolTime[country] = Claimed;
}

}
