#pragma once
#include "core/res/SoundManager.h"
#include "core/ui/UIManager.h"

// A small root, "@Managers", for scenes that have windows and sounds but no connection.
class Managers : public Component {
public:
    static Managers& Instance();
    static void Init();
    static void Clear() { UI().Clear(); }
    static UIManager& UI() { return *Instance()._ui; }
    static SoundManager& Sound() { return *Instance()._sound; }

private:
    void Started() override { Init(); }

    static inline Ref<Managers> s_instance;
    Ref<UIManager> _ui;
    Ref<SoundManager> _sound;
};
