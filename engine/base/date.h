#pragma once
#include <compare>

#include "engine/base/words.h"

// A moment on the calendar, without a zone. The default is the first one there is: 0001-01-01 00:00:00.
struct DateTime {
    int64_t milliseconds = 0;  // since then

    static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    auto operator<=>(const DateTime&) const = default;
    friend double operator-(DateTime a, DateTime b) {
        return double(a.milliseconds - b.milliseconds) / 1000;
    }  // seconds

    DateTime AddSeconds(double seconds) const;  // stays within the years 1 to 9999
    DateTime AddMinutes(double minutes) const { return AddSeconds(minutes * 60); }
    DateTime AddHours(double hours) const { return AddSeconds(hours * 3600); }
    DateTime AddDays(double days) const { return AddSeconds(days * 86400); }

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const { return int(milliseconds / 3'600'000 % 24); }
    int Minute() const { return int(milliseconds / 60'000 % 60); }
    int Second() const { return int(milliseconds / 1000 % 60); }
    int DayNumber() const { return int(milliseconds / 86'400'000); }  // another one each midnight
    int WeekNumber() const { return DayNumber() / 7; }                // each Monday
    int MonthNumber() const { return Year() * 12 + Month(); }         // each first of a month
    int DayOfWeek() const { return (DayNumber() + 1) % 7; }           // Sunday is 0
    DateTime Date() const { return {DayNumber() * int64_t(86'400'000)}; }

    string ToString() const;           // 2027-01-31 15:04:05, the form in which the game stores times
    string ToUsString() const;         // 1/31/2027 3:04:05 PM
    string ToInvariantString() const;  // 01/31/2027 15:04:05
    string ToIsoString() const;        // 2027-01-31T15:04:05.000Z
};

// Any of the four forms, or the Korean "2027-01-31 오후 3:04:05"; the time, or its seconds, may be missing.
bool TryParse(string_view text, DateTime& to);
void Parse(string_view text, DateTime& to);
