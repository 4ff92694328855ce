/*
 * Turns layout files into trees of objects and components, and carries later changes of the files
 * over to living trees. LoadLayouts fills the shared layouts; Make takes a layout's merged part
 * tree from a cache and has a Builder build it, bind its settings, run its lines of code and wake
 * it, in that order. A LayoutScope holds the named parts of one component, from which its Binder
 * fills fields. What is made keeps a pointer to its part, and RestyleObjects finds by it whom a
 * changed setting concerns.
 */
#include "engine/scene/make.h"

#include <deque>
#include <filesystem>
#include <fstream>

#include "engine/scene/game.h"
#include "engine/scene/layout.h"

static Layouts layouts([](const string& name) { return ComponentType::Find(name) != nullptr; });
// Points into parts. An entry is merged at its first use, and the map is emptied by each load so
// that the next Make merges anew.
static std::map<string, const LayoutPart*, std::less<>> merged;
static std::deque<std::pair<string, LayoutPart>> parts;  // never emptied: cells come back to them
static vector<string> files;

// A file that cannot be read leaves all layouts as they were.
void LoadLayouts(const string& folder) {
    Layouts fresh = layouts;
    fresh.Clear();
    vector<string> read;
    using namespace std::filesystem;
    for (const path& path : recursive_directory_iterator(folder, directory_options::follow_directory_symlink)) {
        if (path.extension() != ".layout") continue;
        std::ifstream file(read.emplace_back(path));
        string source{std::istreambuf_iterator<char>(file), {}};
        fresh.Read(path.lexically_relative(folder), source);
    }
    // The shared state changes only here, after the last file is read, so an exception in the loop
    // leaves it whole.
    layouts = std::move(fresh);
    files = std::move(read);
    merged.clear();
}
const vector<string>& LayoutFiles() { return files; }
vector<string> LayoutNames() {
    vector<string> names;
    for (auto& [name, head] : layouts.All()) names.push_back(name);
    return names;
}

// A component, and the named parts of its layout.
struct LayoutScope {
    // Null where there is no class to run code on, as in the scope around a whole layout.
    Component* self = nullptr;
    const ComponentType* type = nullptr;
    struct Named {
        const LayoutPart* part;
        Object* object;  // of cells: where they go
    };
    vector<Named> parts;
};

static Component* FindComponent(const Object& object, const ComponentType& type) {
    for (Component* component : object.Components())
        if (type.is(*component)) return component;
    return nullptr;
}

using Changes = std::map<const LayoutPart*, LayoutPart>;  // only the settings that are new

// Objects are made from the inside out, and bound when the whole tree stands.
class Builder {
public:
    static Object& Make(const LayoutPart& part, string_view name, Object& parent, LayoutScope& scope, int cell = 0) {
        Builder builder;
        // Build appends the new object to the parent before it fills it, so a longer list in the
        // catch means that a half-made tree has to go. A part beside others adds no child, and
        // then the parent's last child must be left alone.
        size_t before = parent._children.size();
        try {
            Object& object = builder.Build(part, name, parent, scope);
            builder.Bind(cell);
            // Until here the tree is held back and counts as inactive, so no Created hook can run
            // before all fields are bound.
            Open(object);
            object.Refresh();
            return object;
        } catch (...) {
            if (parent._children.size() > before) parent._children.back()->Destroy();
            throw;
        }
    }

    // A cell is made last, but stands before the parts whose lines follow its own.
    static void PutInItsLine(Object& cell) {
        const auto& siblings = cell._parent->_children;
        auto follows = [&](const Object* sibling) {
            return sibling->_part && sibling->_part->place.file == cell._part->place.file &&
                   sibling->_part->place.line > cell._part->place.line;
        };
        cell.SetSiblingIndex(int(std::ranges::find_if(siblings, follows) - siblings.begin()));
    }

    static void Restyle(Object& object, const Changes& changes) {
        for (Object* child : object._children) Restyle(*child, changes);
        auto rebind = [&](auto& it) {
            auto change = changes.find(it._part);
            if (change == changes.end()) return;
            LayoutScope nobody;
            // The part holds just the changed settings and the scope is empty, so other fields
            // keep their values and lists of parts don't grow a second time. RefuseUnread is left
            // out, as the object and its component each read only their share.
            Binder bind(change->second, nobody);
            it.Bind(bind);
        };
        rebind(object);
        for (Component* component : object._components) rebind(*component);
    }

private:
    Object& Build(const LayoutPart& part, string_view name, Object& parent, LayoutScope& outer) {
        // A part beside others puts its component on the parent's object instead of making a
        // child.
        Object& object = part.isBeside ? parent : *new Object(name, &parent, true);
        LayoutScope& own = _scopes.emplace_back();
        for (auto& below : part.parts) {
            LayoutScope& scope = below.isInner ? own : outer;
            Object* made = &object;
            // Cells are not built yet: their entry in the scope names this object as the place
            // where Use will make them.
            if (!below.isCells) made = &Build(below, below.name.empty() ? below.type : below.name, object, scope);
            if (!below.name.empty()) scope.parts.push_back({&below, made});
        }
        if (!part.type.empty()) {
            own.type = ComponentType::Find(part.type);
            if (!own.type->make) throw std::runtime_error(part.place + part.type + " is only there to be built on");
            own.self = &own.type->make(object);
            own.self->_part = &part;
        }
        // The object keeps the part that made it; a component beside is known by its own _part
        // alone.
        if (!part.isBeside) object._part = &part;
        _made.push_back({part, object, own, outer});
        return object;
    }
    void Bind(int cell) {
        // Code runs in a second pass, because a line may use fields of any component in the tree,
        // and these must all be bound first. Both passes go from the inside out, the order in
        // which Build has listed the parts.
        for (auto& [part, object, own, outer] : _made) {
            Binder bind(part, own);
            if (!part.isBeside) object.Bind(bind);
            if (own.self) own.self->Bind(bind);
            bind.RefuseUnread();
        }
        for (auto& [part, object, own, outer] : _made)
            for (auto& setting : part.settings)
                if (setting.isCode)
                    Run(setting, setting.isInner ? own : outer, own.self, part.isCells ? cell : part.index);
    }
    static void Run(const Setting& setting, const LayoutScope& scope, Component* part, int index) {
        string text = setting.key + "=" + setting.value;
        if (!scope.self || !part) throw std::runtime_error(setting.place + text + " needs a class");
        // The line is not interpreted: its text, key=value, is the key to code built into the
        // class, so a line added to a layout since the build is refused.
        const LayoutCode* code = scope.type->code.Find(text, *part);
        if (!code) throw std::runtime_error(setting.place + text + " is new: build again");
        code->run(*scope.self, *part, index);
    }
    static void Open(Object& object) {
        if (std::exchange(object._isHeldBack, false)) object.NextTurn();  // its layout keeps it in a pool, too
        for (Object* child : object._children) Open(*child);
    }

    struct Made {
        const LayoutPart& part;
        Object& object;
        LayoutScope &own, &outer;
    };
    vector<Made> _made;
    // A deque, since Made and the running Build calls hold references to scopes while more are
    // added.
    std::deque<LayoutScope> _scopes;
};

static const LayoutPart& Merged(string_view layout) {
    auto& part = merged[string(layout)];
    // If Merge throws, the entry stays null and the next call tries again.
    if (!part) part = &parts.emplace_back(layout, layouts.Merge(string(layout))).second;
    return *part;
}

bool HasLayout(string_view layout) { return layouts.All().contains(layout); }
bool LayoutHas(string_view layout, const ComponentType& beside) {
    return Any(Merged(layout).parts, [&](auto& part) { return part.isBeside && part.type == beside.name; });
}

Object& Make(string_view layout, Object* parent) {
    LayoutScope nobody;
    return Builder::Make(Merged(layout), layout, parent ? *parent : SceneRoot(), nobody);
}

Component& MakeManager(const ComponentType& type) {
    // Roots are being buried then, and a new manager would be hung under a fresh scene root.
    if (Game::IsClosing()) throw std::logic_error(type.name + " is asked for after its end");
    if (layouts.All().contains(type.name)) return *FindComponent(Make(type.name), type);
    return type.make(Object::Create(type.name));
}

// The index may be at most the number of cells held. When the second of three is destroyed, Use(1)
// drops its empty entry and hands out the former third.
Component& AnyCells::Use(size_t index) {
    while (index < _all.size() && !_all[index]) _all.erase(_all.begin() + index);  // somebody has destroyed it
    if (index == _all.size()) {
        // The owner is put together again from what BindCells has stored, so code in the cell's
        // lines runs on the component that holds the field.
        LayoutScope owner{_owner, _ownerType, {}};
        Object& object = Builder::Make(*_part, _part->name, *_place, owner, int(index));
        Builder::PutInItsLine(object);
        _all.push_back(FindComponent(object, *ComponentType::Find(_part->type)));
    }
    _used = std::max(_used, index + 1);
    _all[index]->SetActive(true);
    return *_all[index];
}
Component& AnyCells::At(size_t index) const {
    // Hidden cells don't count: with five made and three in use, At(3) throws.
    if (index >= _used) throw std::out_of_range(Text("{0} has no cell {1}", _part->name, index));
    return *_all[index];
}
void AnyCells::HideFrom(size_t index) {
    _used = std::min(_used, index);
    // Hidden cells are kept for the next Use, which makes them active again.
    for (; index < _all.size(); ++index)
        if (_all[index]) _all[index]->SetActive(false);
}

void Binder::BindCells(string_view name, AnyCells& field) const {
    for (auto& [part, object] : _scope.parts) {
        if (part->name != name) continue;
        // Nothing is made here. If several parts have the name, the last one counts.
        field._part = part;
        field._owner = _scope.self;
        field._ownerType = _scope.type;
        field._place = object;
    }
}
vector<const Owner*> Binder::Find(string_view name, const ComponentType* type) const {
    vector<const Owner*> found;
    for (auto& [part, object] : _scope.parts) {
        if (part->name != name) continue;
        // Without a type the object itself is wanted. A name that no part has gives an empty list,
        // but a part that lacks the wanted component is an error.
        found.push_back(type ? static_cast<const Owner*>(FindComponent(*object, *type)) : object);
        if (!found.back()) throw std::runtime_error(part->place + part->name + " is no " + type->name);
    }
    return found;
}

static const Setting* FindSetting(const LayoutPart& part, string_view name) {
    const Setting* last = nullptr;
    for (auto& setting : part.settings)
        if (setting.key == name) last = &setting;
    // The last setting of a key wins, which lets Compare update a part by appending to it.
    return last;
}
// Brings a part up to date as far as its tree has stayed the same. What the game has set meanwhile is left alone.
static void Compare(LayoutPart& old, const LayoutPart& fresh, Changes& changes) {
    if (old.name != fresh.name || old.type != fresh.type) return;
    for (auto& setting : fresh.settings) {
        // Code can't be run again on a living object, "active" belongs to the game by now, and a
        // setting overruled by a later one of its key has no effect.
        if (setting.isCode || setting.key == "active" || FindSetting(fresh, setting.key) != &setting) continue;
        const Setting* before = FindSetting(old, setting.key);
        if (before && before->value == setting.value) continue;
        changes[&old].settings.push_back(setting);
        // Noted in the old part too: after x went from 10 to 12, the next call finds 12 on both
        // sides and doesn't move the object again.
        old.settings.push_back(setting);
    }
    // Parts are paired by position, so with another count the pairs could be wrong.
    if (old.parts.size() != fresh.parts.size()) return;
    for (size_t i = 0; i < old.parts.size(); ++i) Compare(old.parts[i], fresh.parts[i], changes);
}
void RestyleObjects() {
    Changes changes;
    // Parts of earlier loads are compared as well, since objects made from them still point there.
    for (auto& [name, part] : parts)
        if (layouts.All().contains(name)) Compare(part, layouts.Merge(name), changes);
    for (Object* root : {&SceneRoot(), &KeptRoot()}) Builder::Restyle(*root, changes);
}

const string* Binder::Read(string_view name) {
    // Noted even if the layout lacks the setting, for RefuseUnread. Only a view is kept, so the
    // name must outlive the Binder.
    _read.push_back(name);
    const Setting* setting = FindSetting(_part, name);
    return setting ? &setting->value : nullptr;
}
void Binder::Fail(string_view name, string_view what) const {
    // To be called only after Read has found the setting, as its place is read unchecked.
    throw std::runtime_error(FindSetting(_part, name)->place + string(name) + ": " + string(what));
}
void Binder::RefuseUnread() const {
    for (auto& setting : _part.settings)
        if (!setting.isCode && !Any(_read, [&](auto name) { return name == setting.key; }))
            throw std::runtime_error(setting.place + "what is " + setting.key + "?");
}
