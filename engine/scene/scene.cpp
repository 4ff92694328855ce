/*
 * Runs the game frame by frame and holds the two root trees, the scene and what is kept across
 * scenes. A component that gets enabled waits in starting until its Started hook has run, then
 * stands in the lists of the hooks it wants, which Frame calls in order. Objects to be destroyed
 * wait in doomed, are ended by Bury at the end of a frame and freed by Clean, so that no hook
 * loses an object under its feet. A change of scene also waits for the end of the frame.
 */
#include "engine/scene/scene.h"

#include <stdexcept>

#include "engine/scene/game.h"
#include "engine/scene/make.h"
#include "engine/scene/phases.h"

Object* objectInTheMaking = nullptr;

static void Guard(auto&& call) {
    try {
        call();
    } catch (...) {
        // Has to be called inside the catch, as it throws the current exception again to read it.
        ReportError();
    }
}

// The inside of the loop.
struct Loop {
    static inline Object *scene = nullptr, *kept = nullptr;
    static inline vector<Component*> starting, lists[3];  // of fixed steps, updates and after-updates
    struct Doomed {
        // Turns null if the object is ended in another way before its time.
        Ref<Object> object;
        double when;
    };
    static inline vector<Doomed> doomed;
    static inline vector<Object*> dead;
    static inline string nextScene;
    static inline double unstepped = 0;
    static inline bool isClosing = false;

    static void Start() {
        // The size is read anew each round, as Started may enable components that join the queue
        // and start in the same frame.
        for (size_t i = 0; i < starting.size(); ++i) {  // one may make others
            Component* component = starting[i];
            // One disabled before its start is dropped unstarted, and Tell queues it again when it
            // is next enabled. One queued twice is started once.
            if (!component->_isEnabled || std::exchange(component->_isStarted, true)) continue;
            Guard([&] { component->Started(); });
            List(component);
        }
        starting.clear();
    }
    static void List(Component* component) {
        for (int list = 0; list < 3; ++list) {
            int bit = 1 << list;
            // Bit 1 stands for list 0, 2 for list 1 and 4 for list 2: a component that wants 5
            // joins the first and the last. The bits in _listed prevent a second entry.
            if (!(component->_wants & bit) || component->_listed & bit) continue;
            component->_listed |= bit;
            lists[list].push_back(component);
        }
    }
    static void Call(int list) {
        static constexpr void (Component::* hooks[])() = {&Component::FixedStep, &Component::Update,
                                                          &Component::AfterUpdate};
        auto& components = lists[list];
        size_t count = components.size(), kept = 0;  // what joins meanwhile runs from the next frame on
        for (size_t i = 0; i < count; ++i) {
            Component* component = components[i];
            if (component->_isEnabled) Guard([&] { (component->*hooks[list])(); });
            // Those that stay move up over those that go. If the second of four is disabled, three
            // are kept and the fourth place is erased, while what joined behind the four remains.
            // The cleared bit lets List add the component again later.
            if (component->_isEnabled && component->_wants & 1 << list) components[kept++] = component;
            else component->_listed &= ~(1 << list);
        }
        components.erase(components.begin() + kept, components.begin() + count);
    }

    static void Bury(Object& object) {
        // Disabled hooks run first, then Destroyed, while the object still has its parent. It is
        // not deleted here, as the lists may still point to its components.
        object.SetActive(false);
        object.EndAll();
        if (object._parent) std::erase(object._parent->_children, &object);
        dead.push_back(&object);
    }
    static void Clean() {
        if (dead.empty()) return;
        auto isDead = [](Component* component) { return !component->life()->owner; };
        // The lists hold plain pointers, so ended components must leave them before their objects
        // are deleted.
        std::erase_if(starting, isDead);
        for (auto& list : lists) std::erase_if(list, isDead);
        for (Object* object : std::exchange(dead, {})) delete object;
    }
    static Object& Root(Object*& root, string_view name) {
        if (!root) root = new Object(name, nullptr, false);
        return *root;
    }
};

Object& SceneRoot() { return Loop::Root(Loop::scene, "scene"); }
Object& KeptRoot() { return Loop::Root(Loop::kept, "kept"); }

Object::Object(string_view name, Object* parent, bool isBuilding)
    : name(name), _parent(parent), _isBuilding(isBuilding) {
    if (parent) parent->_children.push_back(this);
    // An object that is still being built stays inactive, even below an active parent.
    _isActive = !isBuilding && (!parent || parent->_isActive);
    NextTurn();
}
Object::~Object() {
    for (Component* component : _components) delete component;
    for (Object* child : _children) delete child;
}
Object& Object::Create(string_view name, Object* parent) {
    return *new Object(name, parent ? parent : &SceneRoot(), false);
}

Object* Object::FindBelow(string_view name) const {
    for (Object* child : _children) {
        if (child->name == name) return child;
        if (Object* found = child->FindBelow(name)) return found;
    }
    return nullptr;
}
Matrix Object::WorldMatrix() const { return _parent ? _parent->WorldMatrix() * LocalMatrix() : LocalMatrix(); }
Vec3 Object::WorldPosition() const { return _parent ? Vec3(_parent->WorldMatrix() * position, position.z) : position; }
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
    bind("scale", scale.x);
    scale.y = scale.x;
}

void Object::SetParent(Object* parent) {
    std::erase(_parent->_children, this);
    _parent = parent ? parent : &SceneRoot();
    _parent->_children.push_back(this);
    // The new parent may be inactive where the old one was active, or the other way round.
    Refresh();
}
void Object::SetSiblingIndex(int index) {
    auto& siblings = _parent->_children;
    std::erase(siblings, this);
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
// Counted in game time, which stands still at scale 0. Without a delay the object is buried at the
// end of this frame.
void Object::Destroy(float delay) { Loop::doomed.push_back({this, Time::now + delay}); }

// All of a tree is created before any of it is enabled.
void Object::Refresh() {
    vector<Component*> fresh, changed;
    Collect(!_parent || _parent->_isActive, fresh, changed);
    for (Component* component : fresh) Guard([&] { component->Created(); });
    for (Component* component : fresh) component->NextTurn();  // what it has found so far stays its own in a pool
    for (Component* component : changed) component->Tell();
}
void Object::Collect(bool active, vector<Component*>& fresh, vector<Component*>& changed) {
    _isActive = active && _active && !_isBuilding;
    for (Object* child : _children) child->Collect(_isActive, fresh, changed);
    for (Component* component : _components) {
        if (_isActive && !component->_isCreated) {
            // Set before the hook runs, so a Refresh caused by a hook doesn't create the component
            // again.
            component->_isCreated = true;
            fresh.push_back(component);
        }
        if (component->_isEnabled != _isActive) changed.push_back(component);
    }
}
void Object::EndAll() {
    for (Object* child : vector(_children))  // a hook may move some out, or add some
        if (child->_parent == this) child->EndAll();
    for (Component* component : vector(_components)) {
        // A component that was never active gets no Destroyed, as it had no Created.
        if (component->_isCreated) Guard([&] { component->Destroyed(); });
        component->End();
    }
    End();
}

Component::Component() : object(*objectInTheMaking) {}
Component::~Component() = default;

void Component::Tell() {
    if (_isEnabled == object._isActive) return;  // another hook has changed it back meanwhile
    _isEnabled = object._isActive;
    if (!_isEnabled) {
        StopRoutines();
        Guard([&] { Disabled(); });
        return;
    }
    // Started comes before the first update, so a component not yet started goes through the
    // queue.
    if (_isStarted) Loop::List(this);
    else Loop::starting.push_back(this);
    Guard([&] { Enabled(); });
}

void Game::Frame(float seconds) {
    Time::realDelta = seconds;
    Time::realNow += seconds;
    ++Time::frame;
    Time::delta = seconds * Time::scale;
    Time::now += Time::delta;

    ChooseSleepers();
    OnFrame();
    Loop::Start();
    // At scale 0 no time is added for fixed steps, so keys are told here instead of in the steps.
    if (Time::scale == 0) TellKeys();
    // What is left over is carried on: with steps of 0.02 and nothing left before, a frame of 0.05
    // makes two steps and leaves 0.01. A short frame may make none.
    for (Loop::unstepped += Time::delta; Loop::unstepped >= Time::fixedStep; Loop::unstepped -= Time::fixedStep) {
        TellKeys();
        Loop::Call(0);
        TellContacts();
        WakeInFixedStep();
    }
    Loop::Call(1);
    WakeInFrame();
    MoveTweens();
    MoveLists();
    Loop::Call(2);

    // The list is taken out first, since hooks run by Bury may doom more objects; these wait for
    // the next frame.
    for (auto& [object, when] : std::exchange(Loop::doomed, {}))
        if (object && when > Time::now) Loop::doomed.push_back({object, when});
        else if (object) Loop::Bury(*object);
    if (!Loop::nextScene.empty()) {
        // The root is set to null before the burial, and Make gets a new one from SceneRoot.
        if (Loop::scene) Loop::Bury(*std::exchange(Loop::scene, nullptr));
        // Emptied before Make, so that a hook of the new scene can ask for yet another.
        scene = std::exchange(Loop::nextScene, {});
        Guard([] { Make(scene); });
    }
    Loop::Clean();
}

// Just noted: of several calls in one frame the last one wins.
void Game::LoadScene(string_view name) { Loop::nextScene = name; }
bool Game::IsClosing() { return Loop::isClosing; }
void Game::Close() {
    // Holds during the burials, so that a last hook which asks for a missing manager gets an error
    // instead of a new object.
    Loop::isClosing = true;
    for (Object** root : {&Loop::scene, &Loop::kept})
        if (*root) Loop::Bury(*std::exchange(*root, nullptr));
    Loop::Clean();
    ForgetInput();
    // Cleared after the burials, as their hooks may have added to it.
    Loop::doomed.clear();
    Loop::nextScene.clear();
    ForgetSleepers();
    Loop::unstepped = 0;
    Loop::isClosing = false;
    scene.clear();
    Time::now = Time::realNow = 0;
    Time::scale = 1;
}

void ReportError() {
    string what = "unknown";
    try {
        // Needs an exception in flight, otherwise the program is terminated. One that is no
        // std::exception is reported as "unknown".
        throw;
    } catch (const std::exception& error) {
        what = error.what();
    } catch (...) {}
    LogError(what);
    Game::OnError(what);
}
