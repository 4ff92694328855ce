#pragma once

// The base of everything on screens.
class UI_Base : public Component {
public:
    using EndsWhenHidden = void;  // its routines end when it is hidden

    virtual void RefreshUI() {}  // shows what has changed

protected:
    bool isInit = false;

private:
    virtual void Init() {}  // once, when whoever opened it has filled it
    void Started() final;
};
