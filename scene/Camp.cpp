/*
 * Dresses the resting scene from the records as it starts: the backdrop follows the act of the
 * player's current stage, and the lord gets his equipped costume and weapon.
 */
#include "scene/Camp.layout.h"

#include "battle/backdrop/Backdrop.h"
#include "engine/motion/figure/figure.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "tables/stages/Stage.h"

// The lord at rest, in the land of his stage.
class Camp : public layout::Camp {
    void Started() override {
        backdrop->Show(Text("Stage_{0:02}", Chart::Stage->GetItem(UserData->NowStage)->StageAct));
        lord->SetLook(Text("Costume{0}", UserServerData->GetNowEquipCostumeNumber()));
        // With an ID of 0 no weapon is put on.
        if (int weapon = UserEquipment->GetEquipID(Define::EnumEquipmentType::Weapon))
            lord->Wear(Figure::Slot::Weapon, std::to_string(weapon));
        // The negative x mirrors the figure.
        lord->object.scale = {-1.25f, 1.25f, 1};
    }
};
COMPONENT(Camp);
