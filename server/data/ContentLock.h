#pragma once
#include "core/defs/Locks.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::ContentLock {

using ContentLockType = ::ContentLockType;
ENUM(LockConditionType, Quest, Stage, RankUp);

// What the locks ask of the layers above them: the records answer.
class Progress : public Owner {
public:
    virtual int64_t Reached(LockConditionType type) const = 0;  // the current guide quest, cleared stage or rank
    virtual string NameOf(LockConditionType type, int value) const = 0;  // of a stage or a rank
};
inline Ref<Progress> progress;

ROW(Item,
    ContentLockType ContentType;
    ContentLock::LockConditionType LockConditionType COLUMN(LockType);
    int OpenValue;
    string ContentName;
    string IconName;  // "None": it opens silently
    string MenuDetailString;
    bool IsPopup;
);

// What opens each menu and dungeon. A content without a row stays shut.
class Manager : public Base::Table<Item, &Item::ContentType> {
public:
    bool GetIsConditionOK(ContentLockType content) const;
    string GetConditionString(ContentLockType content) const;                   // what a locked button says
    void CheckNowContentUnLock(LockConditionType type, int64_t reached) const;  // announces what opens at exactly this

    // Nothing in the game calls these yet.
    string GetContentString(ContentLockType content) const { return TextOf(content, &Item::ContentName); }
    string GetContentDetail(ContentLockType content) const { return TextOf(content, &Item::MenuDetailString); }
    string GetIconName(ContentLockType content) const { return TextOf(content, &Item::IconName); }

private:
    string TextOf(ContentLockType content, string Item::* column) const;
};

}
namespace Chart {
inline Ref<BackendData::Chart::ContentLock::Manager> ContentLock;
}

namespace Above {
inline Event<const vector<const Chart::ContentLock::Item*>&> ShowNewContents;
}
