#pragma once
#include "engine/base/ref.h"
#include "engine/ui/box.h"

class Binder;
class Canvas;
class Component;
class Renderer;
class SortingGroup;
class Widget;
struct LayoutPart;

// A thing in a scene: a place in the tree, and the components that make it what it is.
class Object final : public Owner {
public:
    string name;
    int layer = 0;
    Vec3 position;  // from where it lies: to the right and up
    Vec3 scale{1, 1, 1};
    float rotation = 0;  // degrees, against the clock
    float alpha = 1;     // of it and all below it
    Box box;
    struct {  // what drawing asks of every object in every frame; these components enter themselves
        Widget* widget = nullptr;
        Renderer* renderer = nullptr;
        Canvas* canvas = nullptr;
        SortingGroup* group = nullptr;
        bool hasWorldCanvas = false;
    } visuals;

    static Object& Create(string_view name, Object* parent = nullptr);  // without parent: in the scene itself

    bool IsActive() const override { return _isActive; }  // itself and all above it
    bool IsActiveSelf() const { return _active; }
    void SetActive(bool active);
    void Destroy(float delay = 0);  // at the frame's end, or later: a pointer is good until then
    void KeepAcrossScenes();
    void HandOut();  // from a pool: to others it is a new one

    void SetParent(Object* parent);
    void SetSiblingIndex(int index);  // later ones lie on top; beyond the ends is first or last
    Object* Parent() const { return _parent; }
    const vector<Object*>& Children() const { return _children; }
    bool IsWithin(const Object& other) const { return this == &other || (_parent && _parent->IsWithin(other)); }
    Object* FindBelow(string_view name) const;  // hidden ones too
    Vec3 WorldPosition() const;
    void SetWorldPosition(Vec3 place);
    Matrix LocalMatrix() const { return Matrix::Of(position, rotation, scale); }
    Matrix WorldMatrix() const;

    template <class T> T& Add();
    template <class T> T* Get() const;                                    // on this object
    template <class T> T* GetAbove() const;                               // here, or the nearest above
    template <class T> T* GetBelow(bool hidden = true) const;             // here, or the first below
    template <class T> vector<T*> GetAllBelow(bool hidden = true) const;  // here and below, in the order of the tree
    template <class T> static T* FindAny(bool hidden = false);            // in all scenes
    const vector<Component*>& Components() const { return _components; }

private:
    friend class Component;
    friend class Builder;
    friend class Loop;
    Object(string_view name, Object* parent, bool isHeldBack);
    ~Object() override;
    void Bind(Binder& bind);
    void Adopt(Component& component);
    void Refresh();
    void Collect(bool active, vector<Component*>& fresh, vector<Component*>& changed);
    bool TellDestroyed();  // false when all below it know already
    void EndAll();

    Object* _parent;
    const LayoutPart* _part = nullptr;  // that it was made from
    vector<Object*> _children;
    vector<Component*> _components;
    bool _active = true, _isActive = false;
    bool _isHeldBack = false;  // inactive whatever it is told: while it is built, and when it is buried
};

Object& SceneRoot();  // everything in the running scene
Object& KeptRoot();   // everything that survives it

// What gives an object its behaviour. The engine calls the hooks, in this order; what lies below comes first.
class Component : public Owner {
public:
    Object& object;
    ~Component() override;

    bool IsActive() const final { return object.IsActive(); }
    void SetActive(bool active) { object.SetActive(active); }

protected:
    Component();
    virtual void Bind(Binder&) {}  // what its layout says of it

private:
    virtual void Created() {}  // once, while it is made, or when it first becomes visible
    virtual void Enabled() {}  // each time it becomes visible
    virtual void Started() {}  // once, before its first frame: whoever made it has filled it by then
    virtual void FixedStep() { _wants &= ~1; }
    virtual void Update() { _wants &= ~2; }       // a hook that nobody wrote
    virtual void AfterUpdate() { _wants &= ~4; }  // takes itself off the list at its first call
    virtual void Disabled() {}
    virtual void Destroyed() {}

    friend class Object;
    friend class Builder;
    friend class Loop;
    void Tell();
    const LayoutPart* _part = nullptr;
    unsigned char _wants = 7, _listed = 0;  // a bit for each of the three hooks that come again and again
    enum class Creation : unsigned char { Due, UnderWay, Done } _creation = Creation::Due;
    bool _isEnabled = false, _isStarted = false;
};

// ----

extern Object* objectInTheMaking;

template <class T> T& Object::Add() {
    objectInTheMaking = this;
    T* component = new T;
    Adopt(*component);
    return *component;
}
template <class T> T* Object::Get() const {
    for (Component* component : _components)
        if (auto* found = dynamic_cast<T*>(component)) return found;
    return nullptr;
}
template <class T> T* Object::GetAbove() const {
    for (const Object* object = this; object; object = object->_parent)
        if (T* found = object->Get<T>()) return found;
    return nullptr;
}
template <class T> T* Object::GetBelow(bool hidden) const {
    if (!hidden && !_isActive) return nullptr;
    if (T* found = Get<T>()) return found;
    for (Object* child : _children)
        if (T* found = child->GetBelow<T>(hidden)) return found;
    return nullptr;
}
template <class T> vector<T*> Object::GetAllBelow(bool hidden) const {
    vector<T*> all;
    if (!hidden && !_isActive) return all;
    if (T* found = Get<T>()) all.push_back(found);
    for (Object* child : _children)
        for (T* found : child->GetAllBelow<T>(hidden)) all.push_back(found);
    return all;
}
template <class T> T* Object::FindAny(bool hidden) {
    T* found = SceneRoot().GetBelow<T>(hidden);
    return found ? found : KeptRoot().GetBelow<T>(hidden);
}
