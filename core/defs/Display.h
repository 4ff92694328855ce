/*
 * Declares the shared lookup tables and defines the colour palette they draw on. The tables are
 * filled once in Display.cpp and are const, so screens only read them. The colours are constexpr
 * values made by Rgb, which is why they can stand in the header and be used in other constants.
 * Recolouring a constant changes each table entry that names it.
 */
#pragma once
#include "core/defs/Goals.h"
#include "core/defs/Items.h"
#include "core/defs/Lookup.h"
#include "core/defs/Stages.h"
#include "core/defs/Stats.h"

// The texts and colours that all screens share.
namespace Define {

// Turns channels of 0 to 255 into 0 to 1, so 180 becomes about 0.706. The casts come before the
// division, since whole numbers would give 0 for anything under 255. Nothing is clamped: 510 would
// give 2. Without a fourth argument the colour is opaque.
constexpr Color Rgb(int r, int g, int b, int a = 255) {
    return {float(r) / 255, float(g) / 255, float(b) / 255, float(a) / 255};
}

extern const Lookup<StatType, string> StatStatTitle;
extern const Lookup<int, string> SectorNameText;  // from 1
extern const Lookup<EnumDungeonType, string> DungeonDetailText, DungeonDetailQuestText;
extern const Lookup<MissionContentType, string> MissionDetailText;  // each 0 stands for the goal
extern const Lookup<PartnerCountryType, string> CountryNameDicts;
extern const Lookup<DragonType, string> ElementType;
extern const Lookup<DragonType, Color> ElementTypeColor;
extern const Lookup<StatType, string> DiceStatTypeTitle;

// Grades are the texts D, C, B, A, S, SS, SSS, SSSS, Z, ZZ, in rising order.
extern const Lookup<string_view, int> GradeByInt;
extern const Lookup<string_view, string> GradeNameDict;
extern const Lookup<string_view, Color> GradeNameColorDict;    // in lists and detail panels
extern const Lookup<string_view, Color> UIGradeNameColorDict;  // brighter: drops, the item window
extern const Lookup<int, Color> GradeTypeColorDict;            // of ranks and stages
extern const Lookup<int, Color> UIGradeNumColorDict;

constexpr Color DGradeName = Rgb(180, 180, 180);
constexpr Color CGradeName = Rgb(12, 159, 12);
constexpr Color BGradeName = Rgb(21, 148, 222);
constexpr Color AGradeName = Rgb(222, 189, 21);
constexpr Color SGradeName = Rgb(214, 26, 32);
constexpr Color SSGradeName = Rgb(178, 14, 203);
constexpr Color SSSGradeName = Rgb(223, 90, 20);
constexpr Color SSSSGradeName = Rgb(50, 255, 249);
// No grade text has five S. The colour serves step 8 of GradeTypeColorDict and the grade SSSS in
// UIGradeNameColorDict.
constexpr Color SSSSSGradeName = Rgb(255, 54, 174);
constexpr Color ZGradeName = Rgb(49, 244, 255);
constexpr Color ZZGradeName = Rgb(255, 69, 0);
// D to S only, at the indexes GradeByInt gives them, 0 to 4. This is a plain array: SS would be
// index 5 and read past its end, where a Lookup would answer white.
constexpr Color GradeNameColors[] = {DGradeName, CGradeName, BGradeName, AGradeName, SGradeName};

constexpr Color UI_NORMAL_GradeName = Rgb(180, 180, 180);
constexpr Color UI_ADVANCED_GradeName = Rgb(52, 255, 70);
constexpr Color UI_RARE_GradeName = Rgb(52, 145, 255);
constexpr Color UI_UNIQUE_GradeName = Rgb(234, 225, 10);
constexpr Color UI_LEGENT_GradeName = Rgb(233, 10, 10);
constexpr Color UI_MYTH_GradeName = Rgb(243, 0, 188);
constexpr Color UI_BEYOND_GradeName = Rgb(255, 90, 0);

constexpr Color CPartnerAbilColor = Rgb(0, 255, 69);
constexpr Color BPartnerAbilColor = Rgb(0, 233, 255);
constexpr Color APartnerAbilColor = Rgb(255, 241, 0);
constexpr Color SPartnerAbilColor = Rgb(255, 0, 46);
constexpr Color SSPartnerAbilColor = Rgb(229, 54, 255);

// Dark tones, with no channel above 115, unlike the bright grade colours above.
constexpr Color SKILL_C_RANK_COLOR = Rgb(32, 84, 31);
constexpr Color SKILL_B_RANK_COLOR = Rgb(31, 57, 84);
constexpr Color SKILL_A_RANK_COLOR = Rgb(115, 60, 11);
constexpr Color SKILL_S_RANK_COLOR = Rgb(115, 11, 16);
constexpr Color SKILL_SS_RANK_COLOR = Rgb(115, 11, 99);
constexpr Color SKILL_BUFF_COLOR = Rgb(66, 255, 90);
constexpr Color SKILL_DEBUFF_COLOR = Rgb(255, 31, 18);

constexpr Color GoldFrameColor = Rgb(255, 235, 121);
constexpr Color QuestionMarkColor = Rgb(204, 154, 81);
constexpr Color RuneFrameActiveColor = Rgb(88, 255, 64);

constexpr Color ButtonDisableColor = Rgb(80, 80, 80);
constexpr Color DisableColor = Rgb(10, 10, 10);
constexpr Color buttonSelectColor = Rgb(179, 152, 79);
constexpr Color buttonNotSelectColor = Rgb(98, 120, 142);
// Black at 160 / 255, about 63 percent opaque, so what lies behind still shows through. The other
// colours here are fully opaque.
constexpr Color EmptyPassiveSkillGradeColor = Rgb(0, 0, 0, 160);
constexpr Color UI_CHAT_OTHERNAME = Rgb(255, 229, 129);
constexpr Color RANK_MY_BACK_IMAGE = Rgb(255, 0, 107);

}
