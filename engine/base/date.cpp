/*
 * Converts between calendar dates, text and the milliseconds that a DateTime counts from
 * 0001-01-01. The calendar itself is left to chrono, with whole days as the link between the two.
 * Parsing gathers the runs of digits first, then puts them in order, and checks them before it
 * calls Of, which checks nothing itself.
 */
#include "engine/base/date.h"

#include <charconv>
#include <chrono>

namespace chrono = std::chrono;

static constexpr chrono::sys_days firstDay = chrono::year(1) / 1 / 1;

static chrono::year_month_day CalendarOf(DateTime time) { return firstDay + chrono::days(time.DayNumber()); }

DateTime DateTime::Of(int year, int month, int day, int hour, int minute, int second) {
    int64_t days = (chrono::sys_days(chrono::year(year) / month / day) - firstDay).count();
    return {(((days * 24 + hour) * 60 + minute) * 60 + second) * 1000};
}

DateTime DateTime::AddSeconds(double seconds) const {
    static const double last = double(Of(9999, 12, 31, 23, 59, 59).milliseconds);
    // Clamping lets NaN through, and turning that into an integer is undefined. Infinities end at
    // the first or last moment.
    if (std::isnan(seconds)) return *this;
    return {int64_t(std::clamp(double(milliseconds) + std::round(seconds * 1000), 0.0, last))};
}

int DateTime::Year() const { return int(CalendarOf(*this).year()); }
int DateTime::Month() const { return int(unsigned(CalendarOf(*this).month())); }
int DateTime::Day() const { return int(unsigned(CalendarOf(*this).day())); }

string DateTime::ToString() const {
    return Text("{:04}-{:02}-{:02} {:02}:{:02}:{:02}", Year(), Month(), Day(), Hour(), Minute(), Second());
}
string DateTime::ToUsString() const {
    // Hours 0, 12 and 15 become 12, 12 and 3.
    return Text("{}/{}/{:04} {}:{:02}:{:02} {}", Month(), Day(), Year(), (Hour() + 11) % 12 + 1, Minute(), Second(),
                Hour() < 12 ? "AM" : "PM");
}
string DateTime::ToInvariantString() const {
    return Text("{:02}/{:02}/{:04} {:02}:{:02}:{:02}", Month(), Day(), Year(), Hour(), Minute(), Second());
}
string DateTime::ToIsoString() const { return Text("{}.{:03}Z", ToString().replace(10, 1, "T"), milliseconds % 1000); }

// Writes to its target only on success, so a caller's default survives bad text.
bool TryParse(string_view text, DateTime& to) {
    auto take = [&](string_view word) {
        if (!text.starts_with(word)) return false;
        text.remove_prefix(word.size());
        return true;
    };
    vector<string_view> numbers;
    int half = -1;  // of the day, where the hours count to twelve
    while (!text.empty()) {
        size_t digits = std::min(text.find_first_not_of("0123456789"), text.size());
        if (digits) {
            numbers.push_back(text.substr(0, digits));
            text.remove_prefix(digits);
        } else if (take("AM") || take("오전")) half = 0;
        else if (take("PM") || take("오후")) half = 1;
        else if (Contains("-/.: TZ", text.substr(0, 1))) text.remove_prefix(1);
        else return false;
    }
    // Three numbers are a date, five to seven add a time. Four would be an hour without minutes.
    if (numbers.size() < 3 || numbers.size() == 4 || numbers.size() > 7) return false;
    // Moves a year in third place to the front: 1, 31, 2027 becomes 2027, 1, 31.
    if (numbers[0].size() != 4) std::rotate(numbers.begin(), numbers.begin() + 2, numbers.begin() + 3);
    if (numbers[0].size() != 4) return false;

    // The digits are a fraction of a second: 5 means 500 milliseconds, 05 means 50, and digits
    // after the third are cut off.
    string fraction = numbers.size() == 7 ? (string(numbers[6]) + "00").substr(0, 3) : "0";
    numbers.resize(6, "0");
    numbers.push_back(fraction);
    int values[7];
    for (int i = 0; i < 7; ++i) {
        // Four digits at most always fit an int, so the conversion below cannot overflow.
        if (numbers[i].size() > 4) return false;
        std::from_chars(numbers[i].begin(), numbers[i].end(), values[i]);
    }
    auto [year, month, day, hour, minute, second, milliseconds] = values;
    if (half >= 0 && hour > 12) return false;
    // 12 AM becomes 0, 12 PM stays 12 and 3 PM becomes 15.
    if (half >= 0) hour = hour % 12 + half * 12;
    // Month and day are compared first because chrono keeps them in a byte, where a larger number
    // may wrap into a valid one. Then ok() refuses zeros and days such as 30 February.
    if (year < 1 || month > 12 || day > 31 || !(chrono::year(year) / month / day).ok()) return false;
    if (hour > 23 || minute > 59 || second > 59) return false;
    to = {DateTime::Of(year, month, day, hour, minute, second).milliseconds + milliseconds};
    return true;
}

void Parse(string_view text, DateTime& to) {
    if (!TryParse(text, to)) throw std::invalid_argument(Text("'{0}' is no date", text));
}
