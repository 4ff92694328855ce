#pragma once

struct DateTimeFinder {
    // To Korea's time now. Of two as close, the first; of none, the first moment there is.
    static DateTime FindClosestDateTime(const vector<DateTime>& dates) {
        auto distance = [now = Clock::KoreaNow()](DateTime date) { return std::abs(date - now); };
        return dates.empty() ? DateTime() : std::ranges::min(dates, {}, distance);
    }
};
