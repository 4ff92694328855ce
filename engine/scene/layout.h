#pragma once
// Layout files. A line is a part: what it is, its name, its text, its properties; what lies inside is indented.
//     UI_ConfirmPopup: dialog
//       title titleText "알림"
//       row
//         gold confirmButton "확인" click=OnConfirm()
#include <map>

#include "engine/base/words.h"

struct LayoutPlace {
    string file;
    int line = 0;
    friend string operator+(const LayoutPlace& place, string_view what) {
        return (place.line ? place.file + ":" + std::to_string(place.line) + ": " : "") + string(what);
    }
};

struct Setting {
    string key, value;
    LayoutPlace place;
    bool isCode = false;   // .level=3, click=Buy(3)
    bool isInner = false;  // said by the part's own layout, not by the one that uses it
};

struct LayoutLine {
    string kind, name;
    LayoutPlace place;
    bool isBeside = false;  // "+ Buff buff": one more component of the object above
    bool isOpen = false;    // "Button? closeButton": only where a layout built on this one names it
    bool isQuoted = false;  // a head "WeeSkill 1": any name, and no class need bear it
    bool isCells = false;   // "UI_Item _items[]": as many as the class fills
    int count = 0;          // "UI_Slot _slots[4]"
    vector<Setting> settings;
    vector<LayoutLine> lines;

    bool NeedsClass() const { return !isQuoted && name[0] >= 'A' && name[0] <= 'Z'; }
};

// What a line comes to: its looks, and all that later layouts say of it, put together.
struct LayoutPart {
    string name, type;  // a bare object has no type
    LayoutPlace place;
    bool isInner = false;  // a part of the one above; else of the one whose part that is
    bool isBeside = false, isCells = false, isList = false;
    int index = 0;
    vector<Setting> settings;  // the last of a key counts
    vector<LayoutPart> parts;
};

class Layouts {
public:
    explicit Layouts(bool (*isClass)(const string& name)) : _isClass(isClass) {}
    void Read(const string& file, string_view source);
    void Clear() { _heads.clear(); }
    const std::map<string, LayoutLine, std::less<>>& All() const { return _heads; }
    string ClassOf(const string& kind, const LayoutPlace& place) const;  // none for a bare object
    LayoutPart Merge(const string& name, bool withOpen = false) const;

private:
    vector<const LayoutLine*> HeadsOf(const string& kind, const LayoutPlace& place) const;
    using Additions = Map<string, vector<const LayoutLine*>>;  // what later layouts say of a part
    LayoutPart Merge(const vector<const LayoutLine*>& said, const Additions& additions, bool withOpen, int depth) const;

    bool (*_isClass)(const string& name);
    std::map<string, LayoutLine, std::less<>> _heads;
};
