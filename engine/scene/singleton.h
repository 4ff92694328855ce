#pragma once
#include "engine/scene/make.h"

Component& MakeManager(const ComponentType& type);

// What exists once: class SoundManager : public Singleton<SoundManager>, reached as
// SoundManager::instance->PlaySound(). It is found in the scene or made at its first use, from its layout if it has
// one, and survives scene changes.
template <class T, class Base = Component> class Singleton : public Base {
public:
    struct Instance {
        T* operator->() const { return &**this; }
        T& operator*() const {
            static Ref<T> instance;
            if (!instance) {
                instance = Object::FindAny<T>();
                if (!instance) instance = static_cast<T*>(&MakeManager(TypeOf<T>()));
                instance->object.KeepAcrossScenes();
            }
            return *instance;
        }
    };
    static constexpr Instance instance{};
};
