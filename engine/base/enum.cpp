/*
 * Builds a table of names and values from the text of an enum's member list, and looks members up
 * in it both ways.
 */
#include "engine/base/enum.h"

#include <stdexcept>

EnumNames::EnumNames(string_view type, string_view list) : type(type) {
    for (int next = 0; !list.empty(); ++next) {
        string_view member = list.substr(0, list.find(','));
        list.remove_prefix(std::min(member.size() + 1, list.size()));
        // Counting goes on from a given value: in "idle, run, attack = 5, rest" the values are 0,
        // 1, 5 and 6. Base 0 also reads hex.
        if (size_t equals = member.find('='); equals != member.npos)
            next = std::stoi(string(member.substr(equals + 1)), nullptr, 0);
        member.remove_prefix(std::min(member.find_first_not_of(' '), member.size()));
        members.push_back({string(member.substr(0, member.find_first_of(" ="))), next});
    }
}

const string& EnumNames::NameOf(int value) const {
    static const string none;
    // Without gaps a value is its own index. The cast makes negative values too large to pass.
    if (size_t(value) < members.size() && members[value].value == value) return members[value].name;
    for (auto& member : members)
        if (member.value == value) return member.name;
    return none;
}

int EnumNames::ValueOf(string_view name) const {
    for (auto& member : members)
        if (member.name == name) return member.value;
    // Numbers come second, so a name takes precedence.
    for (auto& member : members)
        if (takesNumbers && std::to_string(member.value) == name) return member.value;
    throw std::invalid_argument(Text("'{0}' is no {1}", name, type));
}
