// Waiting and looking.
#include <cstdio>

#include "core/ui/UIManager.h"
#include "devtools/playtest/Commands.h"
#include "devtools/playtest/Sight.h"
#include "engine/ui/screen.h"

namespace Playtest {

static string Seen(const Object* part = nullptr) {
    return "[" + Replace(string(Trim(TextsOf(part))), "\n", " | ") + "]";
}

static void Scene(const Words& words) {
    if (!RunUntil(words.NumberAt(1, 10), [&] { return Game::scene == words[0]; }))
        Fail(Text("the scene is {0}, showing {1}", Game::scene, Seen()));
}

static void Wait(const Words& words) {
    if (!RunUntil(words.NumberAt(1, 10), [&] { return FindVisible(words[0]); })) Fail("it is not among " + Seen());
}

static void Gone(const Words& words) {
    if (!RunUntil(words.NumberAt(1, 10), [&] { return !FindVisible(words[0]); }))
        Fail(PathOf(*FindVisible(words[0])) + " is still there");
}

static void See(const Words& words) {
    bool isNamed = words.size() > 1 && (!words[0].starts_with('"') || words[1].starts_with('"'));
    Object* part = nullptr;
    auto isSeen = [&] {
        part = isNamed ? FindVisible(words[0]) : nullptr;
        if (part) return Contains(TextsOf(part), words.TextFrom(1));
        return (!isNamed || !words[1].starts_with('"')) && Contains(TextsOf(), words.TextFrom(0));
    };
    if (!RunUntil(patience, isSeen)) Fail(Text("{0} shows {1}", part ? PathOf(*part) : "the screen", Seen(part)));
}

static void Unseen(const Words& words) {
    if (Contains(TextsOf(), words.TextFrom(0))) Fail("the screen shows " + Seen());
}

static void Fits(const Words&) {
    for (Label* label : Screen::CutLabels())
        Fail(Text("{0} cuts off \"{1}\"", PathOf(label->object), label->PlainText()));
}

static void Open(const Words& words) {
    Object& backstage = Object::Create("backstage");
    backstage.SetActive(false);
    backstage.Destroy();
    Object& made = Make(words[0], &backstage);
    if (made.Get<UI_Popup>()) UI->ShowPopupNewUI(words[0]);
    else made.SetParent(&UI->Root());
    Frame();
}

static void Quits(const Words& words) {
    if (!RunUntil(words.NumberAt(0, 10), [] { return Game::isQuitting; })) Fail("it runs on, showing " + Seen());
}

static Commands added{
    {"run SECONDS", "lets game time pass", [](auto& words) { Run(words.NumberAt(0)); }},
    {"scene NAME [MAX]", "until the scene runs; fails after MAX seconds (10)", Scene},
    {"wait NAME [MAX]", "until an object of that name is visible", Wait},
    {"gone NAME [MAX]", "until none is", Gone},
    {"quits [MAX]", "until the game has ended itself", Quits},
    {"see [NAME] TEXT...", "a visible label holds the text", See},
    {"unseen TEXT...", "none does", Unseen},
    {"fits", "no visible text is cut off", Fits},
    {"tree", "prints the visible objects with their texts", [](auto&) { fputs(Tree().c_str(), stdout); }},
    {"shot FILE.png", "a picture of the screen", [](auto& words) { Screen::SavePicture(words.TextAt(0)); }},
    {"open LAYOUT", "shows a layout or a popup, to look at it", Open},
};

}
