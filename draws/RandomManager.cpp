/*
 * Draws the game's random items, partners, quests, roulette places and stats from design tables.
 * Most methods choose a table, the columns for outcome and weight, and often a filter, and leave
 * the pick to RandomData. That throws when no accepted row has a chance, so an unknown grade or
 * type ends in an exception. GetCardNumByRank is the exception among them: it has no weights and
 * gives each partner the same chance.
 */
#include "draws/RandomManager.h"

#include "core/Above.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/partner/UserPartner.h"
#include "records/quest/UserQuest.h"
#include "tables/draws/AppointmentRandom.h"
#include "tables/draws/BrotherRandom.h"
#include "tables/draws/EventRouletteRandom.h"
#include "tables/draws/MakePartner.h"
#include "tables/draws/RouletteRandom.h"
#include "tables/draws/TreasureRandom.h"
#include "tables/partners/Partner.h"

COMPONENT(RandomManager);

// Hands two of the draws to Above as callbacks bound to this component.
void RandomManager::Created() {
    Above::GetBrotherStat = {this, [this](string_view grade) { return GetBrotherStat(grade); }};
    Above::GetSearchQuestRandomList = {this, &RandomManager::GetSearchQuestRandomList};
}

vector<int> RandomManager::GetTreasureRandomList(int count) const {
    using Row = Chart::TreasureRandom::Item;
    auto& rows = Chart::TreasureRandom->List();
    // An empty table gives an empty list here, since RandomData would throw.
    return rows.empty() ? vector<int>() : RandomData::Of(rows, &Row::ItemID, &Row::Freq01).Draw(count);
}

vector<int> RandomManager::GetPartnerMakeRandomList(string_view grade, int64_t count,
                                                    bool isAddPartnerSpawnCount) const {
    using Row = Chart::MakePartner::Item;
    auto isOfGrade = [=](auto& row) { return row.Grade == grade; };
    vector<int> drawn = RandomData::Of(Chart::MakePartner->List(), &Row::ItemID, &Row::Freq01, isOfGrade).Draw(count);
    // Counted after the draw, so that a draw that throws raises neither count.
    if (isAddPartnerSpawnCount) {
        UserPartner->AddPartnerSpawnCount(int(drawn.size()));
        UserFamiliyEvent->AddPartnerSpawnEventCount(int(drawn.size()));
    }
    return drawn;
}

Map<int, int64_t> RandomManager::GetCardNumByRank(int64_t count, string_view grade,
                                                  Define::PartnerCountryType country) const {
    auto candidates =
        Where(Chart::Partner->List(), [=](auto& row) { return row.Grade == grade && row.CountryType == int(country); });
    if (candidates.empty()) throw std::out_of_range(Text("{0} has no partner of grade {1}", ToText(country), grade));
    Map<int, int64_t> picked;
    // Each card is drawn for itself and partners may repeat: five cards can come out as three of
    // one and two of another, and the counts add up to the number asked for.
    for (; count > 0; --count) ++picked[candidates[Random::Range(0, int(candidates.size()))]->PartnerID];
    return picked;
}

vector<int> RandomManager::GetSearchQuestRandomList(SearchQuestType type, int count) const {
    using Row = Chart::SearchQuest::Item;
    auto isOfType = [=](auto& row) { return row.SearchQuestType == type; };
    return RandomData::Of(Chart::SearchQuest->List(), &Row::SearchQuestID, &Row::Percent, isOfType).Draw(count);
}

template <class Row> static int Spin(const vector<Row>& rows) {
    constexpr int lastPlace = 10;
    // Rows with higher numbers, such as the 20 and 100 used below, hold extras and are no places
    // on the wheel. Left in, they would take a share of the odds.
    auto isOnWheel = [](auto& row) { return row.RouletteNum <= lastPlace; };
    return RandomData::Of(rows, &Row::RouletteNum, &Row::percent, isOnWheel).Draw();
}

static int DrawRouletteExtra(int rouletteNum) {
    using Row = Chart::RouletteRandom::Item;
    auto isOfDraw = [=](auto& row) { return row.RouletteNum == rouletteNum; };
    // All rows of an extra draw share one RouletteNum, so the answer is the ItemNum, where Spin
    // gives the place.
    return RandomData::Of(Chart::RouletteRandom->List(), &Row::ItemNum, &Row::percent, isOfDraw).Draw();
}

int RandomManager::GetRoulleteNum() const { return Spin(Chart::RouletteRandom->List()); }
int RandomManager::GetRoulleteEventNum() const { return Spin(Chart::EventRouletteRandom->List()); }
int RandomManager::GetRoulleteAddNormalNum() const { return DrawRouletteExtra(20); }
int RandomManager::GetRoulleteAddPremiumNum() const { return DrawRouletteExtra(100); }

int RandomManager::GetAppointmentNum() const {
    using Row = Chart::AppointmentRandom::Item;
    return RandomData::Of(Chart::AppointmentRandom->List(), &Row::RandomNum, &Row::percent).Draw();
}

int RandomManager::GetBrotherStat(string_view grade) const {
    using Row = Chart::BrotherRandom::Item;
    // Two conditions narrow the table: rows with another StatNum stay out even when the grade
    // fits. The answer is the RandomID of the row, not the stat itself.
    auto isOfGrade = [=](auto& row) { return row.StatNum == 1 && row.RandomGrade == grade; };
    return RandomData::Of(Chart::BrotherRandom->List(), &Row::RandomID, &Row::percent, isOfGrade).Draw();
}
