#pragma once

// Whether the service may send notices to this device. The record follows the service's answer.
class PushAlarm : public Singleton<PushAlarm> {
public:
    Later<bool> Set(bool isOn);  // false: nothing has changed
    Routine RenewToken();        // of a player who wants them
};
