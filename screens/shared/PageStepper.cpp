#include "screens/shared/PageStepper.h"

COMPONENT(PageStepper);

void PageStepper::Show(int page, int count) {
    _page = page;
    _count = count;
    _pageText->text = std::to_string(page + 1);
    _prevButton->isPressable = page > 0;
    _nextButton->isPressable = page + 1 < count;
}

void PageStepper::Step(int by) {
    Show(_page + by, _count);
    changed(_page);
}
