#include "screens/equipment/panels/UI_MakePanelItem.layout.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/equipment/UserEquipment.h"
#include "screens/equipment/UI_EquipItem.h"

// Crafts a Z item out of the four unique ones of its kind.
class UI_MakePanelItem : public layout::UI_MakePanelItem {
public:
    Routine Make();

private:
    void RefreshUI() override;
};
COMPONENT(UI_MakePanelItem);

static bool IsFullyAwakened(int itemID) {
    return UserEquipment->GetChowalLevel(itemID) >= BackendData::GameData::MaxChowalLevel;
}

void UI_MakePanelItem::RefreshUI() {
    _ingredients.Fill(UserEquipment->IngredientsOf(Item()), [](UI_EquipItem& cell, int itemID) {
        cell.SetItem(itemID);
        cell._chowalText->color = Color::Hex(IsFullyAwakened(itemID) ? 0x7CF59A : 0xFF8A78);
        cell.ShowCopies(UserEquipment->CopiesForZ);
    });
    _makeButton->isOff = !UserEquipment->IsMakeZItem(&Item());
}

Routine UI_MakePanelItem::Make() {
    if (!All(UserEquipment->IngredientsOf(Item()), IsFullyAwakened))
        co_return Announce("재료 장비를 모두 5단계까지 각성해야 합니다.");
    if (!UserEquipment->IsMakeZItem(&Item())) co_return Announce("제작 재료가 부족합니다.");
    if (co_await UI->Confirm(Text("유일 장비 4종을 {0}개씩 소모해\n{1} 제작을 진행하겠습니까?",
                                  UserEquipment->CopiesForZ, Item().ItemName)))
        Forge::Make(Item());
}
