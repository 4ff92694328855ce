#include <unistd.h>

#include <cstdio>
#include <filesystem>

#include "app/App.h"
#include "devtools/panel/DevTools.h"
#include "devtools/playtest/Commands.h"
#include "engine/ui/screen.h"
#include "services/Knobs.h"

using namespace Playtest;

constexpr string_view usage = R"(playtest [--data DIR] [--device NAME] [--seed N] [--size WxH] SCRIPT...

Plays the scripts, one after the other, in one game without a window and on a virtual clock. DIR holds the service's
store and the device; without it, a temporary one. A script has one command a line, and # begins a comment.
A NAME is that of an object, a path of names (UI_ConfirmPopup/confirmButton), or a visible text in double quotes.
Of several the topmost is meant; NAME#2 is the second. Touching and seeing wait two seconds at most for their object.
The first line that fails, or in which the game reports an error, ends the run with exit code 1.

  include FILE                   the commands of another script, from this one's folder
)";

// A restart hands this to the process that takes this one's place: so nothing survives but what is on the disk.
ROW(Session,
    vector<string> scripts = {};
    string data = "";
    bool isTemporary = false;
    string device = "device";
    int64_t seed = 1;
    string size = "1920x1080";
    bool hasIntro = false;
    int next = 0;
    DateTime clock = DateTime::Of(2027, 1, 6, 3);
    double deviceError = 0;
);
static Session session;

static void Restart(const Words&) {
    session.clock = Clock::TrueUtcNow();
    session.deviceError = Clock::deviceError;
    fflush(nullptr);
    execl("/proc/self/exe", "playtest", "--session", Write(session).Text().c_str(), nullptr);
    Fail("the driver cannot start itself again");
}

static void Resize(const string& size) {
    auto sides = Split(size, 'x');
    int width = 0, height = 0;
    if (sides.size() == 2) {
        Parse(sides[0], width);
        Parse(sides[1], height);
    }
    if (std::min(width, height) < 16 || std::max(width, height) > 8192) Fail("a size is written 1920x1080");
    Screen::size = {float(width), float(height)};
    session.size = size;
}

static void SetIntro(bool isOn) {
    for (auto opening : {"CONST_START_SCENE", "CONST_BOARD_OPEN"}) Knobs::SetConstant(opening, isOn ? "1" : "0");
    session.hasIntro = isOn;
}

// The game stands still meanwhile: the other may be much slower.
static void Meet(const Words& words) {
    auto place = std::filesystem::path(session.data) / "meetings" / words[0];
    std::filesystem::create_directories(place / session.device);
    for (int looks = 0; std::ranges::distance(std::filesystem::directory_iterator(place)) < 2; ++looks) {
        if (looks == 30'000) Fail("no other game has come within five minutes");
        usleep(10'000);
    }
}

static Commands added{
    {"meet NAME", "until a game with another device on the same data has come to its meeting of that name", Meet},
    {"intro",
     "from now on new players get the intro battle, and every start the notice page; otherwise both are left out",
     [](auto&) { SetIntro(true); }},
    {"size WxH", "another screen, in pixels", [](auto& words) { Resize(words[0]); }},
    {"restart", "ends the game at once, without a goodbye, and starts it again on the same data", Restart},
};

static void ReadOptions(const vector<string>& arguments) {
    for (size_t i = 0; i < arguments.size(); ++i) {
        const string& option = arguments[i];
        if (!option.starts_with("--")) session.scripts.push_back(option);
        else if (++i == arguments.size()) Fail(option + " needs a value");
        else if (option == "--data") session.data = arguments[i];
        else if (option == "--device") session.device = arguments[i];
        else if (option == "--seed") Parse(arguments[i], session.seed);
        else if (option == "--size") session.size = arguments[i];
        else if (option == "--session") Read(Json::Parse(arguments[i]), session);
        else Fail(Text("what is {0}? --help tells what there is", option));
    }
}

static void AtLine(const Line& line, void (*act)(const Line&)) {
    try {
        act(line);
    } catch (const std::exception& error) {
        Fail(Text("{0}: {1}: {2}", line.place, line.text, error.what()));
    }
}

static void Play(const vector<Line>& lines) {
    if (session.data.empty()) {
        session.data = std::filesystem::temp_directory_path() / "playtest-XXXXXX";
        session.isTemporary = mkdtemp(session.data.data());
    }
    AtEnd stop = [] {
        App::Stop();
        if (session.isTemporary) std::filesystem::remove_all(session.data);
    };
    Owner driver;
    auto note = [](const string& what) {
        if (!Contains(unexpectedErrors, what)) unexpectedErrors += Text("[{0}]", what);
    };
    Game::OnError += {&driver, [note](const Game::Failure& failure) { note(failure.ToString()); }};
    OnMissingContent += {&driver, note};
    Resize(session.size);
    Random::Seed(session.seed + session.next);
    Clock::Set(session.clock);
    Clock::deviceError = session.deviceError;
    App::Start(session.data, session.device, {.hasCheapHashes = session.isTemporary});
    SetIntro(session.hasIntro);
    DevTools::Install();
    Frame();  // loads the first scene
    Frame();  // starts it
    while (session.next < int(lines.size())) AtLine(lines[session.next++], Do);
}

int main(int count, char** values) try {
    vector<string> arguments(values + 1, values + count);
    if (arguments.empty() || arguments[0] == "--help") {
        fputs((string(usage) + Help()).c_str(), stdout);
        return 0;
    }
    ReadOptions(arguments);
    vector<Line> lines;
    for (auto& script : session.scripts) std::ranges::copy(ReadScript(script), std::back_inserter(lines));
    for (auto& line : lines) AtLine(line, Check);
    Play(lines);
} catch (const std::exception& error) {
    fprintf(stderr, "%s\n", error.what());
    return 1;
}
