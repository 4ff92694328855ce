/*
 * Compares the player's progress with the row of a content to tell whether it is open, to word the
 * condition of a locked one, and to announce what has just opened.
 */
#include "server/data/ContentLock.h"

#include "core/defs/Display.h"
#include "core/util/StatText.h"

namespace BackendData::Chart::ContentLock {

bool Manager::GetIsConditionOK(ContentLockType content) const {
    auto item = GetItem(content);
    return item && progress->Reached(item->LockConditionType) >= item->OpenValue;
}

string Manager::GetConditionString(ContentLockType content) const {
    auto item = GetItem(content);
    if (!item) return {};
    string color = Define::Util::RGBAtoHex(Define::UI_CHAT_OTHERNAME);
    // The lock opens once the current quest is OpenValue, so the one to clear is the one before:
    // OpenValue 8 names quest 7.
    if (item->LockConditionType == LockConditionType::Quest)
        return Text("해당 콘텐츠는 <#{0}>가이드 퀘스트 ({1})</color> 클리어 후 해금됩니다.", color,
                    item->OpenValue - 1);
    return Text("해당 콘텐츠는 <#{0}>{1}</color> {2} 후 해금됩니다.", color,
                progress->NameOf(item->LockConditionType, item->OpenValue),
                item->LockConditionType == LockConditionType::Stage ? "스테이지 클리어" : "전직");
}

void Manager::CheckNowContentUnLock(LockConditionType type, int64_t reached) const {
    // Equal, not at least: OpenValue 10 is announced at 10 and not again at 11. A caller that goes
    // from 9 straight to 11 announces nothing for it.
    auto opened = Where(List(), [&](const Item& item) {
        return item.LockConditionType == type && item.OpenValue == reached && item.IconName != "None" && item.IsPopup;
    });
    if (!opened.empty()) Above::ShowNewContents(opened);
}

string Manager::TextOf(ContentLockType content, string Item::* column) const {
    auto item = GetItem(content);
    return item ? (*item).*column : "";
}

}
