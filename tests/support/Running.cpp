#include "tests/support/Running.h"

#include <filesystem>

#include "engine/draw/drawing.h"
#include "engine/scene/phases.h"

static string TemporaryFolder() {
    string pattern = std::filesystem::temp_directory_path() / "test-XXXXXX";
    return mkdtemp(pattern.data());
}

Running::Running() : folder(TemporaryFolder()) {
    auto note = [this](const string& what) {
        if (!errors.ends_with(what + "\n")) errors += what + "\n";
    };
    Game::OnError = {this, [note](const Game::Failure& failure) { note(failure.what); }};
    OnMissingContent = {this, note};
    Random::Seed(1);
    Clock::Set(DateTime::Of(2027, 1, 6, 3));  // noon of a Wednesday in Korea
    Clock::deviceError = 0;
    Time::fixedStep = 0.02f;
    Clock::Follow({});
    Screen::size = {1920, 1080};
    std::ranges::fill(Screen::cutouts, 0);
    Device::Open(folder + "/device");
    LoadLayouts(Files::DevLayouts());
}

Running::~Running() {
    Game::Close();
    Game::isQuitting = false;
    std::filesystem::remove_all(folder);
    EXPECT_EQ(errors, "");
}

Object& Running::MakeFrom(string_view layouts) const {
    Files::Write(folder + "/layouts/t.layout", layouts);
    LoadLayouts(folder + "/layouts");
    return Make("t");
}

void Running::Run(float seconds) {
    constexpr float frame = 1 / 60.f;
    for (double end = Time::realNow + seconds; Time::realNow <= end;) Game::Frame(frame);
}

static Object* FindBelow(const Object& object, string_view name) {
    for (size_t i = object.Children().size(); i-- > 0;) {
        Object* child = object.Children()[i];
        if (!child->IsActive()) continue;
        if (Object* found = FindBelow(*child, name)) return found;
        if (child->name == name) return child;
    }
    return nullptr;
}
Object* Running::Find(string_view name) {
    Screen::Arrange();  // lists make their cells then
    Object* found = FindBelow(SceneRoot(), name);
    return found ? found : FindBelow(KeptRoot(), name);
}
string Running::TextOf(string_view name) {
    Object* found = Find(name);
    return found ? found->Get<Label>()->PlainText() : Text("there is no {0}", name);
}
string Running::PlaceOf(const Object& part) {
    auto [x, y, width, height] = part.box.rect();
    return Text("{0:.0f} {1:.0f} {2:.0f} {3:.0f}", x, y, width, height);
}
void Running::Tap(string_view name) {
    Object* found = Find(name);
    ASSERT_TRUE(found) << name;
    Screen::Reveal(*found);
    ForgetInput();  // as after a while
    Drawing drawing;
    Screen::Draw(drawing);  // which finds missing pictures
    Vec2 middle = Screen::SeenRectOf(*found).Center();
    Object* taker = Screen::ObjectAt(middle);
    ASSERT_TRUE(taker && (taker->IsWithin(*found) || found->IsWithin(*taker)))
        << name << " lies under " << (taker ? taker->name : "nothing that takes a touch");
    Screen::PointerDown(middle);
    Screen::PointerUp(middle);
}
