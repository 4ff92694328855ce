#pragma once

// Takes the place of the fight and its interface, inside the stage scene: saving and the jobs run on.
class SideScene : public Component {
public:
    static inline Ref<SideScene> current;

    static void Open(string_view layout);
    void Leave();  // to farming

private:
    void End();
};
