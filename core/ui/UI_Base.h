#pragma once
#include "core/defs/Kinds.h"

// The base of everything on screens.
class UI_Base : public Component {
public:
    using EndsWhenHidden = void;  // its routines end when it is hidden

    virtual void BindQuestSequence(string_view /*Type*/) {}
    virtual void EndBindQeustSequence() {}
    virtual void SetUI() {}      // sets it up
    virtual void RefreshUI() {}  // shows what has changed

    // Nothing in the game calls these yet.
    static void BindEvent(Object& go, Action<Pointer> action, Define::UIEvent type = Define::UIEvent::Click);

    // For parts that no layout names: finds the T (or the Object) of each member's name, for Get to answer by number.
    template <class T, Enum Names> void Bind() {
        auto& bound = BindNew(&kindOf<T>);
        for (auto& member : NamesOf(Names()).members) {
            Object* part = object.FindBelow(member.name);
            if constexpr (std::is_same_v<T, Object>) bound.emplace_back(part);
            else bound.emplace_back(part ? part->Get<T>() : nullptr);
            if (!bound.back()) Log("Failed to bind(" + member.name + ")");
        }
    }
    template <class T> T* Get(int idx) const { return static_cast<T*>(Bound(&kindOf<T>, idx)); }
    Object* GetObject(int idx) const { return Get<Object>(idx); }
    Label* GetText(int idx) const { return Get<Label>(idx); }
    Label* GetRichText(int idx) const { return GetText(idx); }  // every label knows tags
    Button* GetButton(int idx) const { return Get<Button>(idx); }
    Image* GetImage(int idx) const { return Get<Image>(idx); }

protected:
    using Component::Bind;
    bool isInit = false;

private:
    virtual void Init() {}    // once, when whoever opened it has filled it
    virtual void Filled() {}  // then
    void Started() final;
    vector<Ref<Owner>>& BindNew(const char* kind);
    Owner* Bound(const char* kind, int idx) const;

    template <class T> static inline char kindOf = 0;  // its address stands for the type
    vector<std::pair<const char*, vector<Ref<Owner>>>> _objects;
};

namespace Extension {
// Nothing in the game calls these yet.
inline void BindEvent(Object& go, Action<Pointer> action, Define::UIEvent type = Define::UIEvent::Click) {
    UI_Base::BindEvent(go, action, type);
}
}
