#pragma once
#include "core/defs/AlarmPoint.h"
#include "core/ui/widgets/UI_AlarmPoint.layout.h"

// The red dot on the corner of whatever holds something to take. One with a kind switches itself.
class UI_AlarmPoint : public layout::UI_AlarmPoint {
public:
    AlarmPoint kind = AlarmPoint::None;

    void OnOffPointImage(bool isOn) { _pointImage->SetActive(isOn); }
    bool IsOnPoint() const { return _pointImage->object.IsActiveSelf(); }

private:
    void Bind(Binder& bind) override;
    void AfterUpdate() override;
};

namespace Above {
inline Event<AlarmPoint, bool&> IsAlarmPointLit;
}
