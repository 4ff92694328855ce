#include "engine/scene/loop.h"

#include "engine/scene/game.h"
#include "engine/scene/make.h"
#include "engine/scene/phases.h"

namespace {
struct Doomed {
    Ref<Object> object;
    double when;
};

Object *sceneRoot = nullptr, *keptRoot = nullptr;
vector<Component*> starting, lists[3];  // one list for each hook
vector<Doomed> doomed;
vector<Object*> dead;
string nextScene;
double unstepped = 0;  // game time that no fixed step has covered yet
bool isClosing = false;
}

Object& Loop::NewRoot(string_view name) { return *new Object(name, nullptr, false); }
Object& SceneRoot() { return *(sceneRoot ? sceneRoot : sceneRoot = &Loop::NewRoot("scene")); }
Object& KeptRoot() { return *(keptRoot ? keptRoot : keptRoot = &Loop::NewRoot("kept")); }

void Loop::Join(Component& enabled) {
    if (enabled._isStarted) List(enabled);
    else starting.push_back(&enabled);
}

void Loop::Start() {
    for (size_t i = 0; i < starting.size(); ++i) {  // one may make others
        Component& component = *starting[i];
        if (!component._isEnabled || std::exchange(component._isStarted, true)) continue;
        Guard(component, "Started", [&] { component.Started(); });
        List(component);
    }
    starting.clear();
}

void Loop::List(Component& component) {
    for (Hook hook : {FixedStep, Update, AfterUpdate}) {
        int bit = 1 << hook;
        if (!(component._wants & bit) || component._listed & bit) continue;
        component._listed |= bit;
        lists[hook].push_back(&component);
    }
}

void Loop::Call(Hook hook) {
    static constexpr void (Component::* methods[])() = {&Component::FixedStep, &Component::Update,
                                                        &Component::AfterUpdate};
    static constexpr string_view names[] = {"FixedStep", "Update", "AfterUpdate"};
    auto& components = lists[hook];
    size_t count = components.size(), staying = 0;  // what joins meanwhile runs from the next frame on
    for (size_t i = 0; i < count; ++i) {
        Component* component = components[i];
        if (component->_isEnabled) Guard(*component, names[hook], [&] { (component->*methods[hook])(); });
        if (component->_isEnabled && component->_wants & 1 << hook) components[staying++] = component;
        else component->_listed &= ~(1 << hook);
    }
    components.erase(components.begin() + staying, components.begin() + count);
}

void Loop::Doom(Object& object, double when) { doomed.push_back({&object, when}); }

void Loop::Bury(Object& object) {
    object._isHeldBack = true;  // no hook can show it again
    object.Refresh();
    while (object.TellDestroyed()) {}  // a hook may bring in others
    object.EndAll();
    if (object._parent) std::erase(object._parent->_children, &object);
    dead.push_back(&object);
}

void Loop::Clean() {
    if (dead.empty()) return;
    auto isDead = [](Component* component) { return !component->life()->owner; };
    std::erase_if(starting, isDead);
    for (auto& list : lists) std::erase_if(list, isDead);
    for (Object* object : std::exchange(dead, {})) delete object;
}

static void EndFrame() {
    for (auto& [object, when] : std::exchange(doomed, {}))
        if (object && when > Time::now) doomed.push_back({object, when});
        else if (object) Loop::Bury(*object);
    if (!nextScene.empty()) {
        if (sceneRoot) Loop::Bury(*std::exchange(sceneRoot, nullptr));
        Game::scene = std::exchange(nextScene, {});
        try {
            Make(Game::scene);
        } catch (...) {
            ReportError();
        }
    }
    Loop::Clean();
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
    if (Time::scale == 0) TellKeys();
    for (unstepped += Time::delta; unstepped >= Time::fixedStep; unstepped -= Time::fixedStep) {
        TellKeys();
        Loop::Call(Loop::FixedStep);
        TellContacts();
        WakeInFixedStep();
    }
    Loop::Call(Loop::Update);
    WakeInFrame();
    MoveTweens();
    FollowFinger();
    Loop::Call(Loop::AfterUpdate);
    Loop::Start();  // a window that was opened in this frame is not drawn before it has filled itself
    EndFrame();
}

void Game::LoadScene(string_view name) { nextScene = name; }
bool Game::IsClosing() { return isClosing; }
void Game::Close() {
    isClosing = true;
    for (Object** root : {&sceneRoot, &keptRoot})
        if (*root) Loop::Bury(*std::exchange(*root, nullptr));
    Loop::Clean();
    ForgetInput();
    doomed.clear();
    nextScene.clear();
    ForgetSleepers();
    unstepped = 0;
    isClosing = false;
    scene.clear();
    Time::now = Time::realNow = 0;
    Time::scale = 1;
}
