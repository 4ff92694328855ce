#include "core/util/TimeText.h"

#include <ctime>

namespace {

struct Span {
    int64_t hours, minutes, seconds;
    explicit Span(double totalSecond) {
        auto whole = Truncate<int64_t>(totalSecond);
        hours = whole / 3600;
        minutes = whole / 60 % 60;
        seconds = whole % 60;
    }
};

}

namespace Define::Util {

using ::Util::ToDateTime;

string GetTimeToString(double totalSecond, bool isKorean) {
    auto [h, m, s] = Span(totalSecond);
    return isKorean ? Text("{0:02}시간 {1:02}분 {2:02}초", h, m, s) : Text("{0:02}:{1:02}:{2:02}", h, m, s);
}

string GetTimeToStringExceptSecond(double totalSecond, bool isKorean) {
    auto [h, m, s] = Span(totalSecond);
    return isKorean ? Text("{0:02}시간 {1:02}분", h, m) : Text("{0:02}:{1:02}", h, m);
}

string GetTimeToStringExceptHour(double totalSecond, bool isKorean) {
    auto [h, m, s] = Span(totalSecond);
    return isKorean ? Text("{0:02}분 {1:02}초", h * 60 + m, s) : Text("{0:02}:{1:02}", h * 60 + m, s);
}

string GetTimeToStringHour(double totalSecond) {
    auto [h, m, s] = Span(totalSecond);
    return Text("{0:02}h:{1:02}m:{2:02}s", h, m, s);
}

double GetRemainTimeSpan(DateTime endTime) { return endTime - Clock::KoreaNow(); }

string GetRemainEventTimeString(DateTime endTime, string_view then) {
    double left = GetRemainTimeSpan(endTime);
    if (left <= 0) return "이벤트 종료";
    int64_t hours = Span(left).hours;
    return Text("{0}일 {1}시간{2}", hours / 24, hours % 24, then);
}

bool IsStartEvnet(string_view startTimeString) { return Clock::KoreaNow() > ToDateTime(startTimeString); }
bool IsEndEvnet(string_view endTimeString) { return ToDateTime(endTimeString) < Clock::KoreaNow(); }
bool IsEndEventByTime(string_view endTimeString, string_view byTime) {
    return ToDateTime(endTimeString) <= ToDateTime(byTime);
}
bool IsEventCreateTime(string_view startTimeString, string_view createTime) {
    return ToDateTime(createTime) > ToDateTime(startTimeString);
}

}

namespace Util {

DateTime ToDateTime(string_view text) {
    DateTime time;
    if (TryParse(text, time)) return time;
    if (!text.empty() && text != "None") LogOnce(Text("'{0}' is no date: it counts as long past", text));
    return {};
}

DateTime ToPastTime(string_view text) {
    DateTime time = ToDateTime(text);
    return time > Clock::KoreaNow().AddDays(1) ? DateTime{} : time;
}

DateTime LocalNow() {
    std::time_t now = std::time(nullptr);
    return Clock::TrueUtcNow().AddSeconds(Clock::deviceError + double(std::localtime(&now)->tm_gmtoff));
}

int64_t UnixTimeNow() { return Truncate<int64_t>(Clock::UtcNow() - DateTime::Of(1970, 1, 1)); }

double SecondsToMidnight() {
    DateTime now = Clock::KoreaNow();  // once: it may strike between two looks
    return now.Date().AddDays(1) - now;
}

string GetRemainTimeString(int hour, int min) {
    return (hour > 0 ? Text("{0}시간 ", hour) : "") + (min >= 1 ? Text("{0}분", min) : "");
}

string TimeToMidnight() {
    int minutes = int(SecondsToMidnight() / 60);
    return GetRemainTimeString(minutes / 60, minutes % 60);
}

string GetTimeHourMinStringFromMin(int min) { return Text("{0}시간 {1}분", min / 60, min % 60); }

}
