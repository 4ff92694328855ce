#include "screens/equipment/dragons/UI_DragonPopup.layout.h"

#include "core/defs/Display.h"
#include "core/ui/widgets/ToggleButton.h"
#include "screens/equipment/dragons/UI_DragonItem.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/shared/UI_NeedCountPanel.h"

using Define::DragonType;

class DragonTab : public layout::DragonTab {
public:
    void SetUI(DragonType type) {
        OwnDragon dragon(type);
        int step = dragon.State().NowStep;
        _gleam->Show(dragon.IsDue());
        _picture->sprite = UI_DragonItem::PictureOf(type, step);
        _elementText->text = Define::ElementType[type] + "속성";
        _levelText->text = step == 1 ? "알" : UI_DragonItem::LevelText(dragon);
    }
};
COMPONENT(DragonTab);

// The five dragons, one at a time.
class UI_DragonPopup : public layout::UI_DragonPopup {
public:
    void RefreshUI() override { SetDragonUI(); }

    void SetDragonUI() {
        int chosen = _tabs->Value<int>();
        for (int index = 0; auto& item : _dragonItems) {
            _dragonTabs[index]->SetUI(DragonType(index));
            item->SetDragonType(DragonType(index));
            item->SetActive(index++ == chosen);
        }
        _dragonItems[chosen]->SetUI();
        _needCountPanel->SetNeedPanel(OwnDragon(DragonType(chosen)).CanEvolve() ? ItemType::SHINY_STONE
                                                                                : ItemType::GROW_POTION);
    }
};
COMPONENT(UI_DragonPopup);
