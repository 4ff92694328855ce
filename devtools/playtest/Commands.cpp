#include "devtools/playtest/Commands.h"

#include "engine/draw/drawing.h"

namespace Playtest {

static vector<Command>& Known() {
    static vector<Command> commands;
    return commands;
}

Commands::Commands(std::initializer_list<Command> commands) { Known().insert(Known().end(), commands); }

string Words::TextFrom(size_t index) const {
    string text = TextAt(index);
    while (++index < size()) text += " " + TextAt(index);
    return text;
}

double Words::NumberAt(size_t index, double otherwise) const {
    if (index < size()) Parse((*this)[index], otherwise);
    if (!std::isfinite(otherwise)) Fail(Text("'{0}' is no number", (*this)[index]));
    return otherwise;
}

static const Command& CommandOf(const Line& line) {
    for (auto& command : Known()) {
        auto form = Split(command.form, ' ');
        if (form[0] != line.words[0]) continue;
        size_t needed =
            std::ranges::count_if(form, [](string_view word) { return !Contains(word, "[") && !Contains(word, "]"); });
        if (line.words.size() < needed || (line.words.size() > form.size() && !Contains(command.form, "...")))
            Fail(Text("it is written {0}", command.form));
        return command;
    }
    Fail("there is no such command; --help lists them");
}

void Check(const Line& line) { CommandOf(line); }

void Do(const Line& line) {
    CommandOf(line).run({{line.words.begin() + 1, line.words.end()}});
    static Drawing drawing;
    Screen::Draw(drawing);  // which finds missing pictures
    if (!unexpectedErrors.empty()) Fail("the game reported " + unexpectedErrors);
}

string Help() {
    string help;
    for (auto& command : Known()) help += Text("  {0:<30} {1}\n", command.form, command.help);
    return help;
}

void Fail(const string& what) { throw std::runtime_error(what); }

void Frame() {
    if (!Game::isQuitting) Game::Frame(1 / 60.f);
}

void Run(double seconds) {
    RunUntil(seconds, [] { return Game::isQuitting; });
}

}
