#pragma once
#include "screens/lord/parts/RankUpButton.layout.h"

// It shines when the next rank is earned. Before that it is grey, and its owner tells what is missing.
class RankUpButton : public layout::RankUpButton {
public:
    void SetReady(bool isReady);
};
