#include "engine/scene/layout.h"

#include <charconv>
#include <span>
#include <stdexcept>

[[noreturn]] static void Fail(const LayoutPlace& place, const string& what) { throw std::runtime_error(place + what); }

// Words end at spaces outside of quotes and brackets; a word that begins with # ends the line.
static vector<string> Words(string_view line, const LayoutPlace& place) {
    vector<string> words(1);
    int depth = 0;
    bool isQuoted = false;
    for (char c : line) {
        if (c == '"') isQuoted = !isQuoted;
        if (!isQuoted) depth += (c == '(') - (c == ')');
        if (isQuoted || depth || (c != ' ' && (c != '#' || !words.back().empty()))) words.back() += c;
        else if (c == '#') break;
        else if (!words.back().empty()) words.emplace_back();
    }
    if (isQuoted || depth) Fail(place, "an open \" or (");
    if (words.back().empty()) words.pop_back();
    return words;
}

static string Unquoted(const string& word) {
    string text = word.substr(1, word.size() - 2);
    for (size_t at; (at = text.find("\\n")) != string::npos;) text.replace(at, 2, "\n");
    return text;
}

static int CountOf(string_view brackets, const LayoutPlace& place) {  // [4]
    int count = 0;
    auto [end, error] = std::from_chars(brackets.begin() + 1, brackets.end(), count);
    if (count < 1 || count > 999 || string_view(end, brackets.end()) != "]")
        Fail(place, "how many are " + string(brackets) + "?");
    return count;
}

static Setting SettingOf(const string& word, const LayoutPlace& place) {
    if (word[0] == '"') return {"text", Unquoted(word), place};
    size_t equals = word.find('=');
    if (equals == string::npos) Fail(place, "what is " + word + "?");
    string key = word.substr(0, equals), value = word.substr(equals + 1);
    if (key[0] != '.' && value[0] == '"') return {key, Unquoted(value), place};
    return {key, value, place, key[0] == '.' || value.ends_with(')')};
}

static LayoutLine ReadLine(const vector<string>& words, const LayoutPlace& place, bool isHead) {
    LayoutLine line;
    line.place = place;
    size_t next = 0;
    if (words[0] == "+") line.isBeside = ++next;
    if (next == words.size()) Fail(place, "what is beside?");
    line.kind = words[next++];
    if (isHead) {
        if (!line.kind.ends_with(':') || next == words.size()) Fail(place, "a layout begins with Name: kind");
        line.name = line.kind.substr(0, line.kind.size() - 1);
        if ((line.isQuoted = line.name.starts_with('"'))) line.name = Unquoted(line.name);
        line.kind = words[next++];
    } else if (next < words.size() && words[next][0] != '"' && words[next].find('=') == string::npos) {
        line.name = words[next++];
    }
    if (line.kind.ends_with('?')) {
        line.isOpen = true;
        line.kind.pop_back();
    }
    if (size_t bracket = line.name.find('['); bracket != string::npos) {
        line.isCells = line.name.ends_with("[]");
        if (!line.isCells) line.count = CountOf(string_view(line.name).substr(bracket), place);
        line.name.resize(bracket);
    }
    for (; next < words.size(); ++next) line.settings.push_back(SettingOf(words[next], place));
    return line;
}

void Layouts::Read(const string& file, string_view source) {
    vector<LayoutLine*> above;
    for (int number = 1; !source.empty(); ++number) {
        string_view text = source.substr(0, source.find('\n'));
        source.remove_prefix(std::min(text.size() + 1, source.size()));
        if (text.ends_with('\r')) text.remove_suffix(1);
        LayoutPlace place{file, number};
        auto words = Words(text, place);
        if (words.empty()) continue;
        size_t indent = text.find_first_not_of(' ');
        if (indent % 2 || indent / 2 > above.size()) Fail(place, "indent by two spaces");
        above.resize(indent / 2);
        LayoutLine line = ReadLine(words, place, above.empty());
        if (above.empty()) {
            auto [head, isNew] = _heads.emplace(line.name, line);
            if (!isNew) Fail(place, "there is another " + line.name);
            above.push_back(&head->second);
        } else {
            above.push_back(&above.back()->lines.emplace_back(std::move(line)));
        }
    }
}

// What a kind is made of, the simplest first.
vector<const LayoutLine*> Layouts::HeadsOf(const string& kind, const LayoutPlace& place) const {
    vector<const LayoutLine*> heads;
    for (auto head = _heads.find(kind); head != _heads.end(); head = _heads.find(head->second.kind)) {
        if (heads.size() > 50) Fail(place, kind + " is made of itself");
        heads.insert(heads.begin(), &head->second);
    }
    return heads;
}

string Layouts::ClassOf(const string& kind, const LayoutPlace& place) const {
    auto heads = HeadsOf(kind, place);
    for (size_t i = heads.size(); i-- > 0;) {
        const string& name = heads[i]->name;
        if (_isClass(name)) return name;
        if (heads[i]->NeedsClass()) Fail(heads[i]->place, name + " has no COMPONENT line");
    }
    const string& simplest = heads.empty() ? kind : heads[0]->kind;
    if (simplest != "Object" && !_isClass(simplest))
        Fail(heads.empty() ? place : heads[0]->place, "what is " + simplest + "?");
    return simplest == "Object" ? "" : simplest;
}

LayoutPart Layouts::Merge(const string& name, bool withOpen) const {
    LayoutLine line;
    line.kind = name;
    if (auto head = _heads.find(name); head != _heads.end()) line.place = head->second.place;
    return Merge({&line}, {}, withOpen, 0);
}

static bool Names(const LayoutLine& line, const string& name) {
    return Any(line.lines, [&](auto& below) { return below.name == name || Names(below, name); });
}

// said: the lines about one part, from the layout that brings it to the last one built on that.
LayoutPart Layouts::Merge(const vector<const LayoutLine*>& said, const Additions& additions, bool withOpen,
                          int depth) const {
    const LayoutLine &first = *said.front(), &last = *said.back();
    if (depth > 50) Fail(last.place, last.kind + " lies inside itself");
    LayoutPart part;
    part.name = first.name;
    part.type = ClassOf(last.kind, last.place);
    part.place = last.place;
    part.isBeside = first.isBeside;
    part.isCells = first.isCells;
    part.isList = first.count;

    auto add = [&](const LayoutLine& line, bool isInner, const Additions& additions) {
        vector<const LayoutLine*> said{&line};
        if (auto* more = additions.Find(line.name)) said.insert(said.end(), more->begin(), more->end());
        if (line.isOpen && said.size() == 1 && !withOpen) return;
        LayoutPart below = Merge(said, additions, withOpen, depth + 1);
        below.isInner = isInner;
        for (below.index = 0; below.index < std::max(line.count, 1); ++below.index) part.parts.push_back(below);
    };
    auto heads = HeadsOf(last.kind, last.place);
    auto isAddition = [&](const LayoutLine& line, size_t head) {  // to a part that an earlier head has brought
        return !line.name.empty() &&
               Any(std::span(heads).first(head), [&](auto* earlier) { return Names(*earlier, line.name); });
    };
    Additions inner;
    for (size_t i = 0; i < heads.size(); ++i)
        for (auto& line : heads[i]->lines)
            if (isAddition(line, i)) inner[line.name].push_back(&line);
    for (size_t i = 0; i < heads.size(); ++i) {
        for (auto& setting : heads[i]->settings)
            part.settings.push_back({setting.key, setting.value, setting.place, setting.isCode, true});
        for (auto& line : heads[i]->lines)
            if (!isAddition(line, i)) add(line, true, inner);
    }
    for (auto* line : said) {
        for (auto& setting : line->settings) part.settings.push_back(setting);
        for (auto& below : line->lines) add(below, false, additions);
    }
    return part;
}
