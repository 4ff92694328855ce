#include "screens/lord/dice/UI_DiceDetail.layout.h"

#include "core/ui/widgets/ToggleButton.h"
#include "records/profile/UserData.h"
#include "screens/shared/options/UI_OptionRoller.h"

// The pages of dice. Only the chosen one counts for the lord's stats.
class UI_DiceDetail : public layout::UI_DiceDetail {
public:
    void RefreshUI() override { _slotButtons->HandleToggle(UserData->NowDiceSlotNum); }

    void SetNowIndex() {
        int page = _slotButtons->GetNowToggleIndex();
        _roller->Show<DiceOptions>(page);
        if (page == UserData->NowDiceSlotNum) return;
        UserData->SetChangeSlotNum(page);
    }
};
COMPONENT(UI_DiceDetail);
