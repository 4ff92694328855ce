/*
 * Keeps the tree of objects and tells components of their life in it. Changes of parent, activity
 * or components end in Refresh, which collects whom they concern, runs Created on new components
 * and then lets Tell enable or disable the changed ones. Whether an object is active follows from
 * its own switch, its parent and whether a builder still holds it back. TellDestroyed runs the
 * last hooks and EndAll ends the tree without hooks, so the first must come before the second.
 */
#include <stdexcept>

#include "engine/base/clock.h"
#include "engine/scene/loop.h"
#include "engine/scene/make.h"

// Must point to the object before a component is constructed, as the constructor takes its object
// from here.
Object* objectInTheMaking = nullptr;

Object::Object(string_view name, Object* parent, bool isHeldBack)
    : name(name), _parent(parent), _isHeldBack(isHeldBack) {
    if (parent) parent->_children.push_back(this);
    _isActive = !isHeldBack && (!parent || parent->_isActive);
    if (!isHeldBack) NextTurn();
}
Object::~Object() {
    for (Component* component : _components) delete component;
    // A child doesn't take itself off its parent's list, so this loop is undisturbed; whoever
    // deletes a single object must have taken it off first.
    for (Object* child : _children) delete child;
}
Object& Object::Create(string_view name, Object* parent) {
    return *new Object(name, parent ? parent : &SceneRoot(), false);
}

Object* Object::FindBelow(string_view name) const {
    for (Object* child : _children) {
        // Depth first: all below one child is searched before the next child.
        if (child->name == name) return child;
        if (Object* found = child->FindBelow(name)) return found;
    }
    return nullptr;
}
Matrix Object::WorldMatrix() const {
    Matrix place = LocalMatrix();
    for (const Object* above = _parent; above; above = above->_parent) {
        bool onlyMoves = above->rotation == 0 && above->scale.x == 1 && above->scale.y == 1;  // as most do
        // Gives the same as the product: an origin of (3, 4) below a parent at (10, 5) becomes
        // (13, 9).
        if (onlyMoves) place.origin = place.origin + Vec2(above->position);
        else place = above->LocalMatrix() * place;
    }
    return place;
}
Vec3 Object::WorldPosition() const { return Vec3(WorldMatrix().origin, position.z); }
void Object::SetWorldPosition(Vec3 place) {
    position = _parent ? Vec3(_parent->WorldMatrix().Inverse() * place, place.z) : place;
}

void Object::Bind(Binder& bind) {
    box.Bind(bind);
    bind("x", position.x);
    bind("y", position.y);
    bind("layer", layer);
    bind("active", _active);
    bind("rotation", rotation);
    bind("alpha", alpha);
    vector<float> scales;  // 2, or across and down: -1,1
    bind("scale", scales);
    // "2" gives one number, which is both front and back; "-1,1" mirrors across only. Without the
    // setting the list is empty and the scale stays.
    if (!scales.empty()) scale = {scales.front(), scales.back(), scale.z};
}

void Object::SetParent(Object* parent) {
    // Checked before anything is moved: a ring of parents would make every walk upwards endless.
    if (parent && parent->IsWithin(*this)) throw std::logic_error(Text("{0} cannot be put into itself", name));
    std::erase(_parent->_children, this);
    _parent = parent ? parent : &SceneRoot();
    _parent->_children.push_back(this);
    Refresh();
}
void Object::SetSiblingIndex(int index) {
    auto& siblings = _parent->_children;
    std::erase(siblings, this);
    // The index counts without this object: of A, B, C, moving A to 1 gives B, A, C.
    siblings.insert(siblings.begin() + std::clamp(index, 0, int(siblings.size())), this);
}
void Object::KeepAcrossScenes() { SetParent(&KeptRoot()); }
void Object::SetActive(bool active) {
    if (std::exchange(_active, active) != active) Refresh();
}
void Object::Adopt(Component& component) {
    _components.push_back(&component);
    if (_isActive) Refresh();
}
void Object::HandOut() {
    NextTurn();
    for (Component* component : _components) component->NextTurn();
}
void Object::Destroy(float delay) { Loop::Doom(*this, Time::now + delay); }

// All of a tree is created before any of it is enabled.
void Object::Refresh() {
    vector<Component*> fresh, changed;
    // Hooks run from the lists and not during the walk, so they may change the tree themselves.
    Collect(!_parent || _parent->_isActive, fresh, changed);
    for (Component* component : fresh) Guard(*component, "Created", [&] { component->Created(); });
    for (Component* component : fresh) {
        component->_creation = Component::Creation::Done;
        component->NextTurn();  // what it has found so far stays its own in a pool
    }
    for (Component* component : changed) component->Tell();
}
void Object::Collect(bool active, vector<Component*>& fresh, vector<Component*>& changed) {
    _isActive = active && _active && !_isHeldBack;
    for (Object* child : _children) child->Collect(_isActive, fresh, changed);
    for (Component* component : _components) {
        if (_isActive && component->_creation == Component::Creation::Due) {
            // A hook may cause another Refresh within this one; the mark keeps it from creating
            // the component twice, and makes Tell leave it to the outer call.
            component->_creation = Component::Creation::UnderWay;
            fresh.push_back(component);
        }
        if (component->_isEnabled != _isActive) changed.push_back(component);
    }
}

// All of a tree is told before any of it ends: a last hook still finds its parts.
bool Object::TellDestroyed() {
    bool hasTold = false;
    for (Object* child : vector(_children))  // a hook may move some out
        if (child->_parent == this) hasTold |= child->TellDestroyed();
    for (Component* component : vector(_components)) {
        // Those never created are passed over. As the state goes back to Due, a second call tells
        // only what was created in between.
        if (std::exchange(component->_creation, Component::Creation::Due) == Component::Creation::Due) continue;
        Guard(*component, "Destroyed", [&] { component->Destroyed(); });
        hasTold = true;
    }
    return hasTold;
}
void Object::EndAll() {
    for (Object* child : _children) child->EndAll();
    for (Component* component : _components) component->End();
    End();
}

Component::Component() : object(*objectInTheMaking) {}
Component::~Component() = default;

void Component::Tell() {
    if (_creation == Creation::UnderWay) return;  // its turn comes when all of its tree is created
    if (_isEnabled == object._isActive) return;   // another hook has changed it back meanwhile
    // Set before the hooks, so that one which switches the object again is compared with the new
    // state.
    _isEnabled = object._isActive;
    if (!_isEnabled) {
        StopRoutines();
        Guard(*this, "Disabled", [&] { Disabled(); });
        return;
    }
    Loop::Join(*this);
    Guard(*this, "Enabled", [&] { Enabled(); });
}
