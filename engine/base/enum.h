#pragma once
#include "engine/base/text.h"

// ENUM(PlayerState, idle, run, attack = 5) is an enum class whose members are known by name.
// It works in namespaces, in classes and in a ROW.
#define ENUM(Name, ...)                                        \
    struct Name##Enum {                                        \
        enum class Name { __VA_ARGS__ };                       \
        friend const EnumNames& NamesOf(Name) {                \
            static const EnumNames names(#Name, #__VA_ARGS__); \
            return names;                                      \
        }                                                      \
    };                                                         \
    using Name = Name##Enum::Name

struct EnumNames {
    struct Member {
        string name;
        int value;
    };
    string type;
    vector<Member> members;
    static inline thread_local bool takesNumbers = true;  // whether ValueOf knows a member by its number too

    EnumNames(string_view type, string_view list);
    const string& NameOf(int value) const;  // empty when no member has it
    int ValueOf(string_view name) const;    // throws, naming text and type
};

template <class E> concept Enum = requires(E value) { NamesOf(value); };
template <Enum E> const string& ToText(E value) { return NamesOf(value).NameOf(int(value)); }
