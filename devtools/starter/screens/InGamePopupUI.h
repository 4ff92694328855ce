#pragma once

// What the right-hand buttons ask of the popups that they open.
class InGamePopupUI {
public:
    virtual void Init() = 0;  // once
    virtual void Open() = 0;  // at every opening, after Init

protected:
    ~InGamePopupUI() = default;
};
