#pragma once
#include "core/defs/AlarmPoint.h"
#include "core/ui/widgets/UI_AlarmPoint.layout.h"

// The red dot on the corner of whatever holds something to take. The rule of its kind switches it, or its window does;
// a lit child lights it as well.
class UI_AlarmPoint : public layout::UI_AlarmPoint {
public:
    enum class Moment { Created, Enabled, Disabled, Destroyed, Asked, Doubted };

    AlarmPoint _alarmPoint = AlarmPoint::None;
    AlarmPoint parentKind = AlarmPoint::None;  // for one whose own kind names no parent

    void SetKind(AlarmPoint kind);  // of one that has none yet, such as a tab made from a table
    void OnOffPointImage(bool isOn);
    bool IsOnPoint() const { return _isOnPoint; }
    void CheckAalarmPoint();  // runs its rule now
    void SetRuleMet(bool isMet);

    void AddParentAlarmPoint(UI_AlarmPoint* parent);  // no dot changes by a link
    void AddAlarmPoint(UI_AlarmPoint& child);
    void OnParentAlarmPoint();
    void CheckChildAlarmPoint();
    UI_AlarmPoint* Parent() const { return _parentAlarmPoint; }
    const vector<Ref<UI_AlarmPoint>>& Children() const { return _childAlarmPoints; }

    // Nothing in the game calls these yet.
    void ClearChildAlarmPoint() { _childAlarmPoints.clear(); }

private:
    void Bind(Binder& bind) override;
    void Created() override;
    void Enabled() override;
    void Disabled() override { Announce(Moment::Disabled); }
    void Destroyed() override;
    void FollowButton();
    void Announce(Moment moment);
    bool IsAnyChildOn() const;

    bool _isOnPoint = false, _isRuleMet = false;
    bool _followsButton = false, _isCreated = false;
    Ref<Button> _button;  // that it follows
    Ref<UI_AlarmPoint> _parentAlarmPoint;
    vector<Ref<UI_AlarmPoint>> _childAlarmPoints;
};

namespace Above {
inline Event<UI_AlarmPoint&, UI_AlarmPoint::Moment> OnAlarmPointMoment;
}
