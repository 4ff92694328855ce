#pragma once
#include "core/defs/Define.h"

// Small services on scene objects.
namespace Util {

template <class T> T& GetOrAddComponent(Object& go) {
    T* component = go.Get<T>();
    return component ? *component : go.Add<T>();
}

// Nothing in the game calls these yet.
void StartParticleObjectChild(Object& go);
void StopParticleObjectChild(Object& go);

// Among its children; recursive, among itself and all that is visible below it. No name fits all.
Object* FindChild(Object* go, string_view name, bool recursive, bool (*fits)(const Object&));
inline Object* FindChild(Object* go, string_view name = {}, bool recursive = false) {
    return FindChild(go, name, recursive, [](const Object&) { return true; });
}
template <class T> T* FindChild(Object* go, string_view name = {}, bool recursive = false) {
    Object* found = FindChild(go, name, recursive, [](const Object& it) { return it.Get<T>() != nullptr; });
    return found ? found->Get<T>() : nullptr;
}

}

namespace Extension {

using ::Util::GetOrAddComponent;
string DeleteClone(string_view str);  // without "(clone)" and the blanks around

// Nothing in the game calls these yet.
inline bool IsValid(const Object* go) { return go && go->IsActiveSelf(); }

}
