#include "scene/hud/InGameUI_User.layout.h"

#include "battle/stage/StageManager.h"
#include "battle/stats/CombatManager.h"
#include "core/Above.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/Emblem.h"
#include "core/util/NumberToString.h"
#include "records/account/UserServerData.h"
#include "records/profile/UserData.h"
#include "services/Service.h"
#include "social/rank/Rank.h"

class UI_FlagChangePopup;

// The lord's panel: face, emblem, level, name, place on the leaderboard, experience and combat power.
class InGameUI_User : public layout::InGameUI_User {
public:
    void OpenFlagPopup() { UI->ShowPopupUI<UI_FlagChangePopup>(); }

private:
    void Started() override {
        UserData->SetMaxExp();
        Above::UpdateUserUI += {this, &InGameUI_User::UpdateUI};
        Above::UpdateUserAvatarImageAndFlagImage += {this, &InGameUI_User::UpdateUserAvatarImageAndFlagImage};
        StageManager::instance->OnStageSet += {this, &InGameUI_User::UpdateUserAvatarImageAndFlagImage};
        CombatManager::instance->OnChangeCombat += {this, &InGameUI_User::SetCombatText};
        _NickNameText->text = Service::Nickname();
        UpdateUI();
        SetCombatText();
        UpdateUserAvatarImageAndFlagImage();
    }

    void UpdateUI() {
        auto* place = Rank->GetStageRank();
        _rankText->text = place ? Text("[{0}위]", place->rank) : "[순위없음]";
        _levelText->text = Text("Lv.{0}", UserData->Level);
        float ratio = UserData->MaxExp > 0 ? std::clamp(UserData->Exp / UserData->MaxExp, 0.f, 1.f) : 0;
        _bottomExpSlider->value = ratio;
        _bottomExpSlider->text = Text("EXP {0}%", ToFixed(ratio * 100, 2));
    }

    void SetCombatText() { _combatText->text = Extension::ToMoneyStringCount(CombatManager::instance->GetNowCombat()); }

    void UpdateUserAvatarImageAndFlagImage() {
        _emblem->Show(UserData->FlagNum, UserData->FlagMarkNum);
        _faceBackImage->sprite = {Text("{0}_Slot", UserServerData->GetNowEquipCostumeNumber())};
    }
};
COMPONENT(InGameUI_User);
