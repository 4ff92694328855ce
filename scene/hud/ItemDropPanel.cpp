#include "scene/hud/ItemDropPanel.layout.h"

#include "battle/drops/ItemDropManager.h"
#include "core/defs/Display.h"
#include "core/util/NumberToString.h"
#include "server/data/Item.h"

constexpr float lineHeight = 52, slideSeconds = 0.15f;

class UIItemDropItem : public layout::UIItemDropItem {
public:
    void SetUI(const Chart::Item::Item& item, float count) {
        _itemImage->sprite = item.ItemSprite;
        _itemName->text = item.ItemName;
        _itemName->color = Define::UIGradeNameColorDict[item.Grade];
        _itemAmount->text = "x" + Extension::ToMoneyStringCount(count);
        SetActive(false);  // ends the notice that it was
        SetActive(true);
        Tween::Stop(object);
        object.position.y = 0;
        object.alpha = 1;
        Live();
    }

private:
    Routine Live() {
        co_await Tween::Fade(object, 0, 0.3f, {.delay = 2});
        SetActive(false);
    }
};
COMPONENT(UIItemDropItem);

// What the last kills have paid, the newest below. When it is full, the oldest makes room.
class ItemDropPanel : public layout::ItemDropPanel {
    void Created() override { ItemDropManager::instance->OnDrop += {this, &ItemDropPanel::CreateDropItem}; }

    void CreateDropItem(int itemID, float itemCount) {
        auto item = Chart::Item->GetItem(itemID);
        if (!item || !IsActive()) return;
        for (UIItemDropItem* notice : _notices) notice->object.position.y += lineHeight;
        _notices[_shown++ % _notices.size()]->SetUI(*item, itemCount);

        // They rise as one, or those that come in quick turns would cover each other.
        Tween::Stop(*_content);
        _content->position.y = -lineHeight;
        Tween::Move(*_content, {}, slideSeconds);
    }

    size_t _shown = 0;
};
COMPONENT(ItemDropPanel);
