/*
 * Keeps the component types of the program under their dotted names, and looks up both types and
 * the code of layout lines by text.
 */
#include "engine/scene/type.h"

#include <map>
#include <stdexcept>

// A local static, made at the first call: COMPONENT lines register during static initialisation,
// whose order across source files is not fixed.
static auto& Types() {
    static std::map<string, ComponentType, std::less<>> types;
    return types;
}

const ComponentType* ComponentType::Find(string_view name) {
    auto found = Types().find(name);
    return found == Types().end() ? nullptr : &found->second;
}

const ComponentType& ComponentType::Register(string_view codeName, ComponentType type) {
    type.name = codeName;
    for (size_t colons; (colons = type.name.find("::")) != string::npos;) type.name.replace(colons, 2, ".");
    auto [place, isNew] = Types().emplace(type.name, type);
    if (!isNew) throw std::logic_error(Text("there are two components named {0}", type.name));
    return place->second;
}

const LayoutCode* LayoutCodes::Find(string_view text, const Component& part) const {
    for (auto& code : _all)
        if (code.text == text && code.fits(part)) return &code;
    return nullptr;
}
