#pragma once
#include "core/ui/widgets/UI_AlarmPoint.layout.h"

// The red dot on the corner of whatever holds something to take.
class UI_AlarmPoint : public layout::UI_AlarmPoint {
public:
    void OnOffPointImage(bool isOn) { _pointImage->SetActive(isOn); }
    bool IsOnPoint() const { return _pointImage->object.IsActiveSelf(); }
};
