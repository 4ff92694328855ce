#include "devtools/playtest/Sight.h"

#include <set>

#include "devtools/playtest/Script.h"
#include "engine/ui/screen.h"
#include "engine/world/numbers.h"

namespace Playtest {

static string OwnText(const Object& object) {
    if (auto* label = object.Get<Label>()) return label->PlainText();
    string texts;
    if (auto* numbers = object.Get<FloatingNumbers>())
        for (auto& text : numbers->Texts()) texts += text + " ";
    return texts;
}

static bool Is(const Object& object, string_view step) {
    return step.starts_with('"') ? OwnText(object) == Unquoted(step) : object.name == step;
}

static vector<string> Steps(string_view path) {
    vector<string> steps(1);
    bool isQuoted = false;
    for (char c : path) {
        if (c == '"') isQuoted = !isQuoted;
        if (c == '/' && !isQuoted) steps.emplace_back();
        else steps.back() += c;
    }
    return steps;
}

// Unnamed rows and columns lie between the named parts: each step may be any way above the next.
static bool Matches(const Object& object, const vector<string>& steps) {
    if (!Is(object, steps.back())) return false;
    size_t left = steps.size() - 1;
    for (const Object* above = object.Parent(); above && left; above = above->Parent())
        left -= Is(*above, steps[left - 1]);
    return !left;
}

// Later ones are drawn on top. Side by side on one canvas, as the rows of a list, they count in reading order.
static bool LiesAbove(const Object& later, const Object& earlier) {
    return later.GetAbove<Canvas>() != earlier.GetAbove<Canvas>() ||
           Screen::RectOf(later).Contains(Screen::RectOf(earlier).Center());
}

Object* FindVisible(string_view name) {
    int number = 1;
    if (size_t hash = name.find_last_of("#\""); hash != name.npos && name[hash] == '#') {
        Parse(name.substr(hash + 1), number);
        name = name.substr(0, hash);
    }
    auto steps = Steps(name);
    vector<Object*> found;
    for (Object* object : Screen::Visible()) {
        if (!Matches(*object, steps)) continue;
        found.insert(std::ranges::find_if(found, [&](Object* other) { return LiesAbove(*object, *other); }), object);
    }
    return number >= 1 && number <= int(found.size()) ? found[number - 1] : nullptr;
}

string TextsOf(const Object* part) {
    string texts;
    for (Object* object : Screen::Visible()) {
        const Object* above = object;
        while (above && above != part) above = above->Parent();
        if (string text = OwnText(*object); above == part && !text.empty()) texts += text + "\n";
    }
    return texts;
}

string PathOf(const Object& object) {
    const Object* above = object.Parent();
    if (!above || !above->Parent()) return object.name;
    return object.name.empty() ? PathOf(*above) : PathOf(*above) + "/" + object.name;
}

static string Branch(const Object& object, const std::set<const Object*>& visible, int depth) {
    bool isListed = !object.name.empty();
    string below;
    for (Object* child : object.Children()) below += Branch(*child, visible, depth + isListed);
    if (!isListed || (below.empty() && !visible.contains(&object))) return below;
    string line = string(depth * 2, ' ') + object.name;
    if (string text = OwnText(object); !text.empty()) line += Text(" \"{0}\"", Replace(text, "\n", "\\n"));
    if (auto* image = object.Get<Image>()) line += Text(" [{0}]", image->sprite.name);
    return line + "\n" + below;
}

string Tree() {
    auto list = Screen::Visible();
    std::set<const Object*> visible(list.begin(), list.end());
    return Branch(SceneRoot(), visible, 0) + Branch(KeptRoot(), visible, 0);
}

}
