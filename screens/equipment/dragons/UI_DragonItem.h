#pragma once
#include "core/defs/Items.h"
#include "screens/equipment/dragons/OwnDragon.h"
#include "screens/equipment/dragons/UI_DragonItem.layout.h"

// One of the dragons: it is fed up to the top of its step, and then tries to evolve.
class UI_DragonItem : public layout::UI_DragonItem {
public:
    Event<> Changed;

    static Sprite PictureOf(Define::DragonType type, int step);
    static string LevelText(const OwnDragon& dragon);  // within its step; empty for an egg

    void SetDragonType(Define::DragonType type) { _dragonType = type; }
    void SetUI() override;
    double GetNeedCount() const { return OwnDragon(_dragonType).GetNeedCount(); }
    Routine OnUpgrade();

private:
    void Created() override;
    void ShowStats(const OwnDragon& dragon);
    void ShowGrowth(const OwnDragon& dragon);
    void PushLevelUpButton();
    void Celebrate();

    Define::DragonType _dragonType = Define::DragonType::None;
};
