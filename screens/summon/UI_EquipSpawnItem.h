#pragma once
#include "draws/GachaManager.h"
#include "screens/summon/UI_EquipSpawnItem.layout.h"

class UI_EquipSpawnItem : public layout::UI_EquipSpawnItem {
public:
    void SetUI(const SpawnResult::Card& card);  // face up, at rest. A count of 0 is not shown
    void SetWidth(float width);
    void Conceal() { canvasGroup->object.scale = {0, 0, 1}; }
    void SetFaceDown(bool isDown);
    void StartTweenSize();
    void Flash();  // with the effect of its grade

private:
    string _effectName;
    Ref<Object> particleObj;
};

// Cards as large as their number lets them be.
class SpawnCardGrid : public layout::SpawnCardGrid {
public:
    void Show(const vector<SpawnResult::Card>& shown, Vec2 room);
};
