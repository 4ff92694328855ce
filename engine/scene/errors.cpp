#include <cxxabi.h>

#include "engine/scene/game.h"
#include "engine/scene/loop.h"

static string WhatIsInFlight() {
    try {
        throw;
    } catch (const std::exception& error) {
        return error.what();
    } catch (...) {
        return "unknown";
    }
}

// Of "Routine UI_Shop::Buy(int)", or of "auto UI_Shop::Init()::(anonymous class)::operator()() const" for a lambda.
static std::pair<string, string> ClassAndFunction(string name) {
    constexpr string_view unnamed = "(anonymous namespace)::";
    for (size_t at; (at = name.find(unnamed)) != string::npos;) name.erase(at, unnamed.size());
    name.resize(std::min(name.find('('), name.size()));
    name.erase(0, name.rfind(' ') + 1);
    size_t colons = name.rfind("::");
    if (colons == string::npos) return {{}, name};
    return {name.substr(0, colons), name.substr(colons + 2)};
}

static void Report(const Game::Failure& failure) {
    static string last;  // what fails in every frame is written once
    if (string line = failure.ToString(); std::exchange(last, line) != line) LogError(line);
    Game::OnError(failure);
}

void ReportError(CodePlace where) {
    auto [className, functionName] = ClassAndFunction(where.function_name());
    Report({className, functionName, Text("{0}:{1}", where.file_name(), where.line()), WhatIsInFlight()});
}

void ReportError(const Component& component, string_view hook) {
    char* name = abi::__cxa_demangle(typeid(component).name(), nullptr, nullptr, nullptr);
    AtEnd free = [&] { std::free(name); };
    Report({name ? name : "", string(hook), {}, WhatIsInFlight()});
}

string Game::Failure::ToString() const {
    return Text("{0}::{1}{2}{3}: {4}", className, functionName, place.empty() ? "" : ", ", place, what);
}
