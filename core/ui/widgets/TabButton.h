#pragma once
#include "core/ui/widgets/TabButton.layout.h"

// A tab of a ToggleButton. In a layout: tab "군마" page=_horseDetail,_fodder value=Horse
class TabButton : public layout::TabButton {
public:
    vector<Ref<Object>> pages;  // the parts of its window that show while it is on
    string value;               // what it stands for; without one, its number
    int item = 0;               // the good that is spent there

    template <class T> T& Page() const { return *pages.at(0)->template Get<T>(); }
    template <class T> T Value() const {
        T parsed;
        Parse(value, parsed);
        return parsed;
    }
    void Turn(bool on, float firstScale = 0.9f, float chosenScale = 1.1f);  // the same again leaves it alone

protected:
    void Bind(Binder& bind) override;
};
