#pragma once
#include "screens/lord/growth/UI_StatDetail.layout.h"

// The stats that are raised with stat points, which can be taken back for free.
class UI_StatDetail : public layout::UI_StatDetail {
public:
    void RefreshStat();

private:
    void Created() override;
};
