#pragma once
#include "core/defs/Locks.h"
#include "core/defs/Menus.h"
#include "core/ui/widgets/UI_MenuButton.layout.h"

// A tab that a screen makes for a row of a table: of a menu or a page. It may carry a red dot and a lock.
class UI_MenuButton : public layout::UI_MenuButton {
public:
    Event<> OnButton;  // not while it is locked

    // What it stands for, as its screen likes.
    MainType _mainType = MainType::None;
    SubType _subType = SubType::None;
    string _menuTitle = "None", _subMenuTitle;
    int _shopId = 0;

    void SetMainType(MainType mainType) { _mainType = mainType; }
    MainType GetMainType() const { return _mainType; }
    void SetSubType(SubType subType) { _subType = subType; }
    SubType GetSubType() const { return _subType; }
    UI_AlarmPoint& GetAlarmPoint() const;
    void SetText(string_view words) { text = words; }
    void SetAlarmButton(bool isSet);
    void SetContentLock(ContentLockType lockContentType);
    void PushButton();

private:
    void Clicked() override { PushButton(); }
};
