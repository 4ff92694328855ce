#pragma once
// The engine's own: whom the loop calls, and whom it has to end.
#include "engine/base/event.h"
#include "engine/scene/scene.h"

class Loop {
public:
    static void Join(Component& enabled);
    static void Doom(Object& object, double when);

    static void Start();
    enum Hook { FixedStep, Update, AfterUpdate };
    static void Call(Hook hook);
    static Object& NewRoot(string_view name);
    static void Bury(Object& object);  // it is ended at once, and freed by Clean
    static void Clean();

private:
    static void List(Component& component);
};

void ReportError(const Component& component, string_view hook);

// An error in a hook is reported, and all others run on.
void Guard(const Component& component, string_view hook, auto&& call) {
    try {
        call();
    } catch (...) {
        ReportError(component, hook);
    }
}
