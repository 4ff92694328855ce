#pragma once

class Control;

// Keeps the HUD's bar on the one whom its owner fights.
class FoeBar : public Owner {
public:
    void Follow(Control* foe);  // none leaves it as it is

private:
    void ShowHp();
    Ref<Control> _foe;
};
