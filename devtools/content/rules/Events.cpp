/*
 * Checks the events: when they run, what their missions ask and what their rewards and boards hand
 * out. CheckPeriods deals with BlossomEvent and the tables that hang on its event numbers, while
 * CheckWeek is shared by the two tables that have seven days of missions. The numbers of the
 * events are written into the checks, because each event uses other columns of its row.
 */
#include "core/defs/Goals.h"
#include "core/util/TimeText.h"
#include "devtools/content/Design.h"

namespace Content {

static void CheckPeriods(Design& design) {
    Rows events = design["BlossomEvent"];
    auto event = [&](const Values& numbers) { return events.Where("EventNum", numbers); };
    events.Unique("EventNum").Has("EventNum", "1 2 4-11").Dates("StartDate");
    event("4 5 9-11").Dates("EndDate");
    event("2 5").Dates("ExchangeStartDate ExchangeEndData");
    // None stands for an event without an end and is left out before the dates are compared. An
    // end equal to the start fails.
    events.Except("EndDate", "None").Holds("EndDate", "after its StartDate", [](auto& row) {
        return Util::ToDateTime(row["StartDate"]) < Util::ToDateTime(row["EndDate"]);
    });
    // Only accounts made after these dates see the newcomers' events and their shop tab.
    for (auto [number, column] : {std::pair{"2", "StartDate"}, {"2", "ExchangeEndData"}, {"6", "StartDate"}})
        event(number).Holds(column, "in the past", [&](auto& row) { return Define::Util::IsStartEvnet(row[column]); });
    // A full day is wanted: if the event ends at noon on the 10th, the exchange must stay open
    // until noon on the 11th or later.
    event("5").Holds("ExchangeEndData", "a day or more after its EndDate", [](auto& row) {
        return Util::ToDateTime(row["ExchangeEndData"]) >= Util::ToDateTime(row["EndDate"]).AddDays(1);
    });
    event("6").Above("ShopOpenDay");
    event("1 5").Has("EndDate", "None");
    event("1").Only("EventItemID", design.Items());
    event("5").Only("EventItemID", design["Item"].Where("ItemType", "Event").Of("ItemID"));

    Rows missions = design["BlossomEventMission"];
    // Has and Only together ask for both events to have missions and for no other event to appear.
    missions.Unique("MissionID").Has("EventNum", "1 5").Only("EventNum", "1 5");
    missions.Only("MissionContentType", Members<Define::EventMissionContentType>());
    for (auto number : {"1", "5"})  // the rows show the event's item, whatever they pay
        missions.Where("EventNum", number).Only("RewardItem", event(number).Of("EventItemID"));
    // The exchange takes only the item that event 5 hands out, so a new EventItemID there has to
    // be followed here.
    design["BlossomEventReward"]
        .Unique("RewardID")
        .Only("RewardItemNum", design.Items())
        .Only("NeedItem", event("5").Of("EventItemID"))
        .Above("RewardItemCount NeedItemCount")
        .Within("ExchangeCount", 0);
}

// Seven days of missions, and the rewards for so many of them done.
static void CheckWeek(const Rows& missions, const Values& totals) {
    // Rows of type None hold the totals for the week; all others are daily missions.
    Rows daily = missions.Unique("MissionID").Except("MissionContentType", "None");
    daily.Has("EventDay", "1-7").Only("EventDay", "1-7");
    // A total cannot ask for more missions than there are: with 35 daily rows, a RequestCount of
    // 36 fails.
    missions.Where("MissionContentType", "None")
        .Are("MissionID", totals)
        .Only("EventDay", "0")
        .Rises("RequestCount")
        .Within("RequestCount", 1, double(daily.size()));
}

void CheckEvents(Design& design) {
    CheckPeriods(design);
    Rows newcomer = design["NewbieEventMission"], summons = design["SpawnEventMission"];
    CheckWeek(newcomer, "10301-10305");
    CheckWeek(summons, "101-104");
    // Takes the newcomers' ids away from the summons' own, so an id that stands in both tables is
    // reported. Otherwise a claim made in one would count in the other.
    summons.Only("MissionID", summons.Of("MissionID") - newcomer.Of("MissionID"));  // they share one list of claims
    design["PartnerSpawnMission"].Unique("MissionID").Rises("RequestCount");

    for (auto table : {"BingoEvent", "PuzzleEvent"})
        design[table].Unique("RewardID").Only("RewardItemNum", design.Items()).Above("RewardCount");
    design["QuizEvent"].Counts("QuizNum", 1).Only("AnswerNum", "1 2").Only("RewardItemNum", design.Items());
    design["QuizEvent"].Above("MissionNum RewardCount");
    design["BingoEvent"].Are("RewardID", "1-3");
    // Each board is judged by itself. The pieces of its rewards must come to 25, and one row, with
    // a single piece, must be the top reward.
    for (auto& board : design["PuzzleEvent"].By("PuzzlePanNum"))
        board.AddsUp("PossibleCount", 25)
            .Where("TopReward True", [](auto& prize) { return prize.Is("TopReward"); })
            .Size(1, 1)
            .Only("PossibleCount", "1");
}

}
