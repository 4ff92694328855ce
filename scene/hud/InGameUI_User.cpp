#include "scene/hud/InGameUI_User.layout.h"

#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "services/Service.h"

// The lord's panel: flag, level, name and experience.
class InGameUI_User : public layout::InGameUI_User {
    void Started() override {
        UserData->SetMaxExp();
        UserData->HandleGetExp += {this, &InGameUI_User::UpdateUI};
        UpdateUI();
    }

    void UpdateUI() {
        _flagImage->sprite = {Text("Flag_{0}", UserData->FlagNum)};
        _markImage->sprite = {Text("Mark_{0}", UserData->FlagMarkNum)};
        _levelText->text = Text("LV.{0}", UserData->Level);
        _nicknameText->text = Service::Nickname();
        _expSlider->value = UserData->Exp / UserData->MaxExp;
        _expSlider->text = ToFixed(_expSlider->value * 100, 2) + "%";
    }
};
COMPONENT(InGameUI_User);
