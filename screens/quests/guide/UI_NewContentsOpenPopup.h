#pragma once
#include "screens/quests/guide/UI_NewContentsOpenPopup.layout.h"
#include "server/data/ContentLock.h"

// Announces the menus and dungeons that have just opened.
class UI_NewContentsOpenPopup : public layout::UI_NewContentsOpenPopup {
public:
    Routine ShowPopup();  // it fades in
    void CreateUILockContent(const vector<const Chart::ContentLock::Item*>& rows);
};
