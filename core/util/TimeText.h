#pragma once

namespace Define::Util {

string GetTimeToString(double totalSecond, bool isKorean = false);            // 25:01:01, 25시간 01분 01초
string GetTimeToStringExceptHour(double totalSecond, bool isKorean = false);  // 62:05, 62분 05초
string GetTimeToStringHour(double totalSecond);                               // 25h:01m:01s

// Events go by Korea's wall clock.
double GetRemainTimeSpan(DateTime endTime);                                // seconds; below 0 when it is over
string GetRemainEventTimeString(DateTime endTime, string_view then = {});  // 3일 4시간<then>, or 이벤트 종료
bool IsStartEvnet(string_view startTimeString);
bool IsEndEvnet(string_view endTimeString);
bool IsEventCreateTime(string_view startTimeString, string_view createTime);  // the account is younger than the event

// Nothing in the game calls these yet.
string GetTimeToStringExceptSecond(double totalSecond, bool isKorean = false);  // 25:01, 25시간 01분
bool IsEndEventByTime(string_view endTimeString, string_view byTime);

}

namespace Util {

DateTime ToDateTime(string_view text);  // the first moment there is, when the text is no date
// When something was done. A clock that ran ahead may have stamped it: more than a day ahead counts as never.
DateTime ToPastTime(string_view text);
DateTime LocalNow();  // by the device's clock, where it is
int64_t UnixTimeNow();
double SecondsToMidnight();                     // in Korea
string GetRemainTimeString(int hour, int min);  // leaves out what is 0
string TimeToMidnight();                        // in the same form

// Nothing in the game calls these yet.
string GetTimeHourMinStringFromMin(int min);

}
