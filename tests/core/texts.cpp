/*
 * Compares what the number, stat, time and Korean particle helpers return with literal text, then
 * checks typed rows and the chance functions. Longer lists of cases go through Expect as pairs of
 * result and wanted text, so a new case is one more pair. The time checks need a test clock that
 * stands still, while the chance checks roll thousands of times and allow for scatter where the
 * outcome is random.
 */
#include <set>

#include "core/defs/Display.h"
#include "core/dormant/BackendValues.h"
#include "core/dormant/Reserved.h"
#include "core/util/Chance.h"
#include "core/util/KoreanParticles.h"
#include "core/util/NumberToString.h"
#include "core/util/StatText.h"
#include "core/util/TimeText.h"
#include "tests/support/Running.h"

using namespace Define::Util;
using Define::StatType;
using Extension::FormatCurrencyNumber;
using NumberToString::ToCurrencyString;

class Texts : public Running {
protected:
    // The results are computed while the list is built, before the first comparison. EXPECT_EQ
    // does not stop at a mismatch, so one run reports them all, numbered from zero: case 4 is the
    // fifth pair.
    static void Expect(std::initializer_list<std::pair<string, string_view>> cases) {
        for (int number = 0; auto& [got, wanted] : cases) EXPECT_EQ(got, wanted) << "case " << number++;
    }
};

TEST_F(Texts, Numbers) {
    Expect({
        {ToCurrencyString(0.999f), "0"},
        {ToCurrencyString(-0.999f), "0"},
        {ToCurrencyString(-12.5), "-12"},
        {ToCurrencyString(9999.99f), "9999"},
        {ToCurrencyString(9999.9996), "1만"},  // its seven digits have reached the unit
        {ToCurrencyString(15000), "1.50만"},
        {ToCurrencyString(10050), "1.01만"},  // a half that binary fractions would round down
        {ToCurrencyString(-123456), "-12.35만"},
        {ToCurrencyString(99999), "10만"},
        {ToCurrencyString(12345678), "1234.57만"},
        {ToCurrencyString(99995000), "9999.50만"},
        {ToCurrencyString(int64_t(1500000000000)), "1.50조"},
        {ToCurrencyString(1e20f), "1해"},
        {ToCurrencyString(1e40), "1정"},
        {ToCurrencyString(1e80), "1A"},
        {ToCurrencyString(2.5e85), "25B"},
        {ToCurrencyString(1.23e200), "1.23CI"},
        {ToCurrencyString(1e300), "1DI"},
        {ToCurrencyString(std::numeric_limits<double>::max()), "1.80DK"},
        {ToCurrencyString(-INFINITY), "Infinity"},
        {ToCurrencyString(NAN), "0"},
        {FormatCurrencyNumber(999), "999"},
        {FormatCurrencyNumber(-123456), "-123,456"},
        {FormatCurrencyNumber(int64_t(9007199254740993)), "9,007,199,254,740,993"},
        {FormatCurrencyNumber(1234.5f), "1,235"},
        {FormatCurrencyNumber(-0.2), "0"},
    });
}

TEST_F(Texts, StatsAndTimes) {
    // Two days must leave exactly "2일 0시간", so the clock may not move on between this line and the
    // calls below.
    DateTime now = Clock::KoreaNow();
    Expect({
        {GetStatValueString(StatType::AttackPlus, 12344.5f), "12345"},
        {GetStatValueString(StatType::EarthAddDef, 12345.0, 0), "1.23만"},
        {GetStatValueString(StatType::CriticalPer, 0.055f), "5.50%"},
        {GetStatValueString(StatType::AttackRatio, 0.29f, 0), "29%"},  // 28 in double precision
        {GetStatValueString(StatType::ChowalAmpli, 150.0, 0), "1.50만%"},
        {GetStatValueString(StatType::RangeTime, 3.2f), "3.2초"},
        {GetStatValueString(StatType::Weakness, 1.f), ""},
        {GetStatValueString(StatType::None, 1.f), ""},
        {GetTimeToString(90061.9, true), "25시간 01분 01초"},
        {GetTimeToString(59), "00:00:59"},
        {GetTimeToStringExceptHour(3725), "62:05"},
        {GetTimeToStringHour(3725), "01h:02m:05s"},
        {Util::GetRemainTimeString(0, 0), ""},
        {Util::GetRemainTimeString(2, 0), "2시간 "},
        {Util::GetRemainTimeString(2, 5), "2시간 5분"},
        {GetRemainEventTimeString(now.AddHours(49.9)), "2일 1시간"},
        {GetRemainEventTimeString(now.AddDays(2), " 후 종료"), "2일 0시간 후 종료"},
        {GetRemainEventTimeString(now, " 후 종료"), "이벤트 종료"},
        {RGBAtoHex(Define::UI_CHAT_OTHERNAME), "FFE581FF"},
    });
}

TEST_F(Texts, AParticleFollowsTheLastSyllable) {
    // A final consonant asks for 을 and 으로, except that ㄹ takes 로; an open syllable takes 를 and 로,
    // and an empty word gets both forms. The first pair is spelled out because the bare braces
    // after it take their type from it.
    for (auto [word, particles] :
         {std::pair("왕", "을 으로"), {"말", "을 로"}, {"황제", "를 로"}, {"", "을(를) (으)로"}})
        EXPECT_EQ(Text("{0} {1}", ChooseEulReul(word), ChooseEuroRo(word)), particles) << word;
}

TEST_F(Texts, AnEventIsNeitherStartedNorEndedAtItsVeryMoment) {
    string now = "2027-01-06 12:00:00", before = "2027-01-06 11:59:59";
    // A time has to be strictly earlier to count: one second before passes all three checks, the
    // moment itself none.
    EXPECT_FALSE(IsStartEvnet(now) || IsEndEvnet(now) || IsEventCreateTime(now, now));
    EXPECT_TRUE(IsStartEvnet(before) && IsEndEvnet(before) && IsEventCreateTime(before, now));
    EXPECT_EQ(Util::ToDateTime("2027-13-45"), DateTime{});
}

TEST_F(Texts, NamesThatTablesHoldAndTitlesThatAreMissing) {
    EXPECT_EQ(int(StatType::None), 141);
    EXPECT_EQ(ToText(Define::ExpressionType(116)), "TrainingATK02");
    EXPECT_EQ(ToText(Define::Layer(9)), "Monster");
    EXPECT_TRUE(Define::IsStatType("ChowalAmpli"));
    // None is an enumerator but is not accepted as a stat's name, and upper and lower case are
    // told apart.
    for (auto text : {"None", "", "attackPlus"}) EXPECT_FALSE(Define::IsStatType(text)) << text;
    EXPECT_EQ(Define::StatStatTitle[StatType::BatchRatio], "");
    EXPECT_EQ(Define::GradeNameDict["ZZ"], "");
    EXPECT_EQ(Define::UIGradeNameColorDict["?"], White);
}

// Missing starts at 7 so that the zero expected below proves that parsing overwrote it.
ROW(TypedRow, int Level; bool IsOn; string Name; DateTime Time; int64_t Missing = 7;);

TEST(TypedRows, AreReadByTheirFieldsAndAMissingColumnIsZero) {
    auto row = Util::ParseBackendData<TypedRow>(Json::Parse(
        R"({"Level": {"N": "3"}, "IsOn": {"BOOL": true}, "Name": {"S": "유비"}, "Time": {"S": "2027-01-06 12:00:00"}})"));
    EXPECT_EQ(Text("{0} {1} {2} {3}", row.Level, row.Name, row.Time.Hour(), row.Missing), "3 유비 12 0");
    EXPECT_TRUE(row.IsOn);
    EXPECT_THROW(Util::ParseBackendData<TypedRow>(Json::Parse(R"({"Level": {"S": "x"}})")), std::exception);
}

using Chances = Running;

TEST_F(Chances, HaveTheirScaleAndTheirFloor) {
    auto percentOf = [](auto roll, auto chance) {
        int hits = 0;
        for (int i = 0; i < 20000; ++i) hits += roll(chance);
        return hits / 200.0;
    };
    // A chance of zero still hits about once in a hundred. The tolerance of 0.3 is over four
    // standard deviations of 20000 rolls, so chance alone rarely fails it.
    EXPECT_NEAR(percentOf(::Util::GetThisChanceResult, 0.f), 1, 0.3);
    EXPECT_EQ(percentOf(::Util::GetThisChanceResult, 1.f), 100);
    EXPECT_NEAR(percentOf(::Util::GetThisChanceResult_Percentage, 25.f), 25, 1.5);
    EXPECT_EQ(percentOf(::Util::GetChanceHundred_Percentage, 0), 0);
    EXPECT_EQ(percentOf(::Util::GetChanceHundred_Percentage, 100), 100);

    // Three entries have six orders, and 600 fair shuffles practically cannot miss one.
    std::set<vector<int>> orders;
    for (int i = 0; i < 600; ++i) {
        vector<int> list{1, 2, 3};
        Extension::Shuffle(list);
        orders.insert(list);
    }
    EXPECT_EQ(orders.size(), 6);
}
