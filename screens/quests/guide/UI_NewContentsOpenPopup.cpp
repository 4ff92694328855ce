#include "screens/quests/guide/UI_NewContentsOpenPopup.h"

#include "core/ui/UIManager.h"

class NewContent : public layout::NewContent {};
COMPONENT(NewContent);
COMPONENT(UI_NewContentsOpenPopup);

// A reward that is shown in the same frame lies above it, and is read first.
Routine UI_NewContentsOpenPopup::ShowPopup() {
    object.alpha = 0;
    co_await NextFrame();
    co_await Until([this] { return UI->Top() == this; });
    Tween::Fade(object, 1, 0.1f, {.realTime = true});
}

void UI_NewContentsOpenPopup::CreateUILockContent(const vector<const Chart::ContentLock::Item*>& rows) {
    _entries.Fill(rows, [](NewContent& entry, auto* row) {
        entry.icon->sprite = {row->IconName};
        entry.title->text = row->ContentName;
        entry.detail->text = row->MenuDetailString;
    });
}
