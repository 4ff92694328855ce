#pragma once
// Makes what layouts describe.
#include <stdexcept>

#include "engine/base/parse.h"
#include "engine/scene/type.h"

void LoadLayouts(const string& folder);  // once more after a change: what is made from then on follows it
void RestyleObjects();                   // and what has been made takes over its changed looks, texts and places
const vector<string>& LayoutFiles();
vector<string> LayoutNames();
bool HasLayout(string_view layout);
bool LayoutHas(string_view layout, const ComponentType& beside);  // + Poolable

Object& Make(string_view layout, Object* parent = nullptr);
template <class T> Ref<T> Make(Object* parent = nullptr) {  // from the layout of that class
    return Make(TypeOf<T>().name, parent).template Get<T>();
}

struct LayoutPart;
struct LayoutScope;

// Parts that are made as they are needed, and used again. In the layout: UI_TrainingItem _items[]
// In the class: _items.Fill(Chart::Training->List(), [](auto& item, auto& row) { item.SetUI(row.StatID); });
class AnyCells {
public:
    size_t size() const { return _used; }
    void Clear() { HideFrom(0); }

protected:
    Component& Use(size_t index);  // one that is in use, or the next
    Component& At(size_t index) const;
    void HideFrom(size_t index);

private:
    friend class Binder;
    const LayoutPart* _part = nullptr;
    Ref<Component> _owner;
    const ComponentType* _ownerType = nullptr;
    Ref<Object> _place;
    vector<Ref<Component>> _all;
    size_t _used = 0;
};
template <class T> class Cells : public AnyCells {
public:
    void Fill(auto&& rows, auto fill) {
        size_t count = 0;
        for (auto& row : rows) fill(static_cast<T&>(Use(count++)), row);
        HideFrom(count);
    }
    void FillSome(int count, auto fill) {  // fill(cell, index)
        for (int index = 0; index < count; ++index) fill(static_cast<T&>(Use(index)), index);
        HideFrom(std::max(count, 0));
    }
    T& Add() { return static_cast<T&>(Use(size())); }  // one more, behind those in use

    T& operator[](size_t index) const { return static_cast<T&>(At(index)); }
    vector<T*> InUse() const {
        vector<T*> cells;
        for (size_t index = 0; index < size(); ++index) cells.push_back(&(*this)[index]);
        return cells;
    }
};

// Hands a component what its layout says of it. Fields that the layout doesn't speak of stay as they are.
class Binder {
public:
    Binder(const LayoutPart& part, const LayoutScope& scope) : _part(part), _scope(scope) {}

    template <class T> void operator()(string_view name, Ref<T>& field) {
        for (const Owner* part : Find<T>(name)) field = Ref<T>::Of(part);
    }
    template <class T> void operator()(string_view name, vector<Ref<T>>& field) {
        for (const Owner* part : Find<T>(name)) field.push_back(Ref<T>::Of(part));
    }
    template <class T> void operator()(string_view name, Cells<T>& field) { BindCells(name, field); }
    void operator()(string_view name, auto& field) {
        const string* value = Read(name);
        if (!value) return;
        try {
            Parse(*value, field);
        } catch (const std::exception& error) {
            Fail(name, error.what());
        }
    }
    void RefuseUnread() const;  // a misspelt property

private:
    template <class T> vector<const Owner*> Find(string_view name) const {
        if constexpr (std::is_same_v<T, Object>) return Find(name, nullptr);
        else return Find(name, &TypeOf<T>());
    }
    vector<const Owner*> Find(string_view name, const ComponentType* type) const;
    void BindCells(string_view name, AnyCells& field) const;
    const string* Read(string_view name);
    [[noreturn]] void Fail(string_view name, string_view what) const;

    const LayoutPart& _part;
    const LayoutScope& _scope;
    vector<string_view> _read;
};
