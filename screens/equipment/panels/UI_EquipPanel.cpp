#include "screens/equipment/panels/UI_EquipPanel.h"

#include "core/ui/AlarmManager.h"
#include "records/Goods.h"

COMPONENT(UI_EquipPanel);

bool UI_EquipPanel::RefuseWithoutDiamonds(double price) {
    if (Goods::Owned(Goods::Diamond) >= price) return false;
    Announce("다이아가 부족합니다.", AnnounceType::Warning);
    return true;
}
