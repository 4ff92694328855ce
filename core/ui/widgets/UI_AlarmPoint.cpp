#include "core/ui/widgets/UI_AlarmPoint.h"

COMPONENT(UI_AlarmPoint);

void UI_AlarmPoint::Bind(Binder& bind) {
    layout::UI_AlarmPoint::Bind(bind);
    bind("kind", _alarmPoint);
    bind("parent", parentKind);
    bind("followsButton", _followsButton);
}

void UI_AlarmPoint::Created() {
    _isCreated = true;
    if (_followsButton && _alarmPoint == AlarmPoint::None) _button = object.GetAbove<Button>();
    if (_button) _button->isOff.changed += {this, &UI_AlarmPoint::FollowButton};
    Announce(Moment::Created);
}

void UI_AlarmPoint::Enabled() {
    FollowButton();
    Announce(Moment::Enabled);
}

void UI_AlarmPoint::FollowButton() {
    if (_button && IsActive()) OnOffPointImage(!_button->isOff);
}

void UI_AlarmPoint::Destroyed() {
    Announce(Moment::Destroyed);
    UI_AlarmPoint* parent = _parentAlarmPoint;
    AddParentAlarmPoint(nullptr);
    if (parent && _isOnPoint) parent->Announce(Moment::Doubted);
}

void UI_AlarmPoint::Announce(Moment moment) {
    if (_alarmPoint != AlarmPoint::None || parentKind != AlarmPoint::None) Above::OnAlarmPointMoment(*this, moment);
}

void UI_AlarmPoint::SetKind(AlarmPoint kind) {
    if (_alarmPoint != AlarmPoint::None || kind == AlarmPoint::None) return;
    _alarmPoint = kind;
    _button = nullptr;
    if (!_isCreated) return;
    Announce(Moment::Created);
    if (IsActive()) Announce(Moment::Enabled);
}

void UI_AlarmPoint::OnOffPointImage(bool isOn) {
    _isOnPoint = isOn;
    _pointImage->SetActive(isOn);
    OnParentAlarmPoint();
}

void UI_AlarmPoint::CheckAalarmPoint() { Announce(Moment::Asked); }

void UI_AlarmPoint::SetRuleMet(bool isMet) {
    _isRuleMet = isMet;
    if (bool isOn = isMet || IsAnyChildOn(); isOn != _isOnPoint) OnOffPointImage(isOn);
}

void UI_AlarmPoint::AddParentAlarmPoint(UI_AlarmPoint* parent) {
    if (_parentAlarmPoint && _parentAlarmPoint != parent)
        std::erase_if(_parentAlarmPoint->_childAlarmPoints, [this](UI_AlarmPoint* child) { return child == this; });
    _parentAlarmPoint = parent;
    if (parent) parent->AddAlarmPoint(*this);
}

void UI_AlarmPoint::AddAlarmPoint(UI_AlarmPoint& child) {
    if (!Any(_childAlarmPoints, [&](UI_AlarmPoint* known) { return known == &child; }))
        _childAlarmPoints.push_back(&child);
}

void UI_AlarmPoint::OnParentAlarmPoint() {
    if (_parentAlarmPoint) _parentAlarmPoint->CheckChildAlarmPoint();
}

void UI_AlarmPoint::CheckChildAlarmPoint() {
    bool isAnyChildOn = IsAnyChildOn();
    if (_isRuleMet && !isAnyChildOn) Announce(Moment::Doubted);  // what met it may be what a child has just lost
    OnOffPointImage(_isRuleMet || isAnyChildOn);
}

bool UI_AlarmPoint::IsAnyChildOn() const {
    return Any(_childAlarmPoints, [](UI_AlarmPoint* child) { return child && child->_isOnPoint; });
}
