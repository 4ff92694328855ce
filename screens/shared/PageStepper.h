#pragma once
#include "screens/shared/PageStepper.layout.h"

// Turns pages that count from 0, and are shown from 1.
class PageStepper : public layout::PageStepper {
public:
    Event<int> changed;

    void Show(int page, int count);
    void Step(int by);

private:
    int _page = 0, _count = 1;
};
