/*
 * Reads the stages with their drops and composes their display names. A name is the place,
 * preceded from the second difficulty on by a prefix with the difficulty and, from the second
 * chapter, the chapter.
 */
#include "tables/stages/Stage.h"

#include "core/defs/Constants.h"
#include "core/defs/Display.h"
#include "core/util/StatText.h"
#include "tables/Cell.h"

namespace BackendData::Chart::Stage {

void Read(const Json& from, Item& to) {
    ::Read<Cells>(from, to);
    // The digit is a character so that it can be appended to the column name, as in DropItemNum01.
    for (char slot = '1'; slot <= '8'; ++slot) {
        DropItemInfo drop;
        ReadCell(from, string("DropItemNum0") + slot, drop.ItemID);
        ReadCell(from, string("DropItemPer0") + slot, drop.Percent);
        ReadCell(from, string("DropItemCount0") + slot, drop.Count);
        if (drop.Count >= 1) to.DropItemList.push_back(drop);
    }
}

static int DifficultyOf(int64_t stageNum) {
    // Six difficulties repeat in each chapter: with 60 stages to a difficulty, stage 421 gives 420
    // / 60 = 7, and 7 % 6 = 1. Numbers below 1 are caught first, since size() is unsigned and a
    // negative would wrap.
    return stageNum < 1 ? 0 : (stageNum - 1) / Define::TotalStepStageCount % Manager::Global_StageLevelName.size();
}

// Empty in the first difficulty of the first chapter.
static string PrefixOf(int64_t stageNum) {
    if (stageNum <= Define::TotalStepStageCount) return {};
    // With 360 stages to a chapter, stage 360 is still in chapter 1 and 361 begins chapter 2.
    int64_t chapter = (stageNum - 1) / Define::TotalChatperStageCount + 1;
    string_view difficulty = Manager::Global_StageLevelName[DifficultyOf(stageNum)];
    return chapter == 1 ? string(difficulty) : Text("제{0}장-{1}", chapter, difficulty);
}

static string PlaceOf(const Item& stage) {
    string numbers = Text("{0}-{1}", stage.StageAct, stage.StageSubAct);
    const string& sector = Define::SectorNameText[stage.StageAct];
    return sector.empty() ? numbers : sector + ' ' + numbers;
}

string Manager::GetFullStageName(int64_t stageNum) const {
    // Table's own GetItem is called because the one in Manager answers with the last stage beyond
    // the end, which would name the wrong stage.
    auto stage = Table::GetItem(stageNum);
    if (!stage) return {};
    string prefix = PrefixOf(stageNum);
    if (prefix.empty()) return PlaceOf(*stage);
    string color = Define::Util::RGBAtoHex(Define::GradeTypeColorDict[DifficultyOf(stageNum) + 1]);
    return Text("<#{0}>[{1}]</color> {2}", color, prefix, PlaceOf(*stage));
}

string Manager::GetFullStageRankName(int64_t stageNum) const {
    auto stage = Table::GetItem(stageNum);
    if (!stage) return {};
    string prefix = PrefixOf(stageNum);
    return prefix.empty() ? PlaceOf(*stage) : Text("({0}) {1}", prefix, PlaceOf(*stage));
}

}
