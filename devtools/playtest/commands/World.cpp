// What happens around the game: time, the phone, the services.
#include <cstdio>

#include "devtools/playtest/Commands.h"
#include "services/Knobs.h"

namespace Playtest {

// +3d, -90m, or a time of day in Korea; with a Z behind it, in universal time.
static DateTime Moved(DateTime utc, const string& word) {
    if (word[0] != '+' && word[0] != '-') {
        Parse(word, utc);
        return word.ends_with('Z') ? utc : utc.AddHours(-Clock::koreaHours);
    }
    static const Map<char, double> units{{'s', 1}, {'m', 60}, {'h', 3600}, {'d', 86400}};
    const double* unit = units.Find(word.back());
    if (!unit) Fail("a span ends in s, m, h or d");
    double amount;
    Parse(word.substr(1, word.size() - 2), amount);
    return utc.AddSeconds((word[0] == '-' ? -amount : amount) * *unit);
}

static void MoveDeviceClock(const Words& words) {
    Clock::deviceError = Moved(Clock::TrueUtcNow().AddSeconds(Clock::deviceError), words[0]) - Clock::TrueUtcNow();
}

static void Away(const Words& words) {
    DateTime back = Moved(Clock::TrueUtcNow(), "+" + words[0]);
    Device::OnFocus(false);
    Device::OnPause(true);
    Clock::Set(back);
    Device::OnPause(false);
    Device::OnFocus(true);
    Frame();
}

// Prints what the knob answers, or expects what stands behind a =.
static void Turn(vector<string> knob, const Words& words) {
    size_t equals = std::ranges::find(words, "=") - words.begin();
    for (size_t i = 0; i < equals; ++i) knob.push_back(words.TextAt(i));
    string answer = Knobs::Run(knob);
    if (equals + 1 == words.size()) Fail("what is expected?");
    if (equals < words.size() && answer != words.TextFrom(equals + 1)) Fail("it is " + answer);
    if (equals == words.size() && !answer.empty()) puts(answer.c_str());
}

static Commands added{
    {"clock WHEN", "moves device and service, as a sleep does: +3d, -2h, or 2027-01-04T00:00:00 in Korea",
     [](auto& words) { Clock::Set(Moved(Clock::TrueUtcNow(), words[0])); }},
    {"device-clock WHEN", "moves the device alone", MoveDeviceClock},
    {"away SPAN", "leaves the game in the background: 30m, 2h", Away},
    {"service KNOB...",
     "delay SECONDS [CALL], fail CALL STATUS MESSAGE [TIMES], lose CALL, push EVENT; more in services/Knobs.h",
     [](auto& words) { Turn({}, words); }},
    {"row TABLE COLUMN [= VALUE...]", "prints or expects what the service has stored for the player",
     [](auto& words) { Turn({"stored"}, words); }},
};

}
