#pragma once
#include "engine/base/event.h"
#include "engine/scene/scene.h"

// The C++ that stands in a line of a layout: click=Buy(3) or .level=3.
struct LayoutCode {
    string text;
    bool (*fits)(const Component& part);
    void (*run)(Component& self, Component& part, int index);
};

// All of a class. The headers that layouts become fill it; templates, for they come before Self is complete.
class LayoutCodes {
public:
    template <class Self, class Part> void Add(const char* text, auto code) {
        _all.push_back({text, [](const Component& part) { return dynamic_cast<const Part*>(&part) != nullptr; },
                        [](Component& self, Component& part, int index) {
            decltype(code)()(static_cast<Self&>(self), static_cast<Part&>(part), index);
        }});
    }
    template <class Self, class Class> void AddAllOf() {
        if constexpr (requires { Class::template ListCode<Self>(*this); }) Class::template ListCode<Self>(*this);
    }
    const LayoutCode* Find(string_view text, const Component& part) const;

private:
    vector<LayoutCode> _all;
};

// A component that layouts and managers make by name.
struct ComponentType {
    string name;  // "Scheduler.Timer"
    Component& (*make)(Object&);
    bool (*is)(const Component&);
    LayoutCodes code;

    static const ComponentType* Find(string_view name);
    static const ComponentType& Register(string_view codeName, ComponentType type);
};

template <class T> const ComponentType& TypeOf();  // undefined? T's source file lacks its COMPONENT line

template <class T> ComponentType MakeType() {
    ComponentType type{{}, nullptr, [](const Component& it) { return dynamic_cast<const T*>(&it) != nullptr; }, {}};
    if constexpr (!std::is_abstract_v<T>) type.make = [](Object& object) -> Component& { return object.Add<T>(); };
    type.code.AddAllOf<T, T>();
    return type;
}

// One line in the source file of each component.
#define COMPONENT(T)                                                                   \
    template <> const ComponentType& TypeOf<T>() {                                     \
        static const ComponentType& type = ComponentType::Register(#T, MakeType<T>()); \
        return type;                                                                   \
    }                                                                                  \
    [[maybe_unused]] static const ComponentType& REGISTERED(__COUNTER__) = TypeOf<T>()
#define REGISTERED(number) REGISTERED_AS(number)
#define REGISTERED_AS(number) registered_##number
