#include "scene/hud/InGameUI_User.layout.h"

#include "battle/stage/StageManager.h"
#include "battle/stats/CombatManager.h"
#include "core/Above.h"
#include "core/ui/ContentLock.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/Emblem.h"
#include "core/util/NumberToString.h"
#include "records/account/UserServerData.h"
#include "records/profile/AdsBuffManager.h"
#include "records/profile/UserData.h"
#include "screens/ads/UI_AdsBuffItem.h"
#include "screens/shared/Windows.h"
#include "services/Service.h"
#include "social/rank/Rank.h"

class UI_FlagChangePopup;

class AdsBuffIcon : public layout::AdsBuffIcon {
public:
    void Show(AdsType type) {
        bool isOn = UserData->GetIsAdsBuffOn(type);
        sprite = UI_AdsBuffItem::IconOf(type);
        object.box.isGrey = !isOn;
        if (isOn) _shiny->Play();
        else _shiny->Stop();
    }
};
COMPONENT(AdsBuffIcon);

// The lord's panel: face, emblem, level, name, place on the leaderboard, experience, combat power and ad buffs.
class InGameUI_User : public layout::InGameUI_User {
public:
    void OpenFlagPopup() { UI->ShowPopupUI<UI_FlagChangePopup>(); }
    void OpenAdsPopup() { Windows::Open("UI_AdsPopup"); }

private:
    void Started() override {
        UserData->SetMaxExp();
        Above::UpdateUserUI += {this, &InGameUI_User::UpdateUI};
        Above::UpdateUserAvatarImageAndFlagImage += {this, &InGameUI_User::UpdateUserAvatarImageAndFlagImage};
        StageManager::instance->OnStageSet += {this, &InGameUI_User::UpdateUserAvatarImageAndFlagImage};
        CombatManager::instance->OnChangeCombat += {this, &InGameUI_User::SetCombatText};
        Above::OnAdsBuffOn += {this, &InGameUI_User::SetAdsIcon};
        AdsBuffManager::instance->OnRefresh += {this, &InGameUI_User::SetAdsIcon};
        AdsBuffManager::instance->OffAdsBuff += {this, &InGameUI_User::SetAdsIcon};
        ContentLockManager::instance->OnCheck += {this, &InGameUI_User::SetAdsIcon};
        SetAdsIcon();
        _NickNameText->text = Service::Nickname();
        UpdateUI();
        SetCombatText();
        UpdateUserAvatarImageAndFlagImage();
    }

    void UpdateUI() {
        auto* place = Rank->GetStageRank();
        _rankText->text = place ? Text("[{0}위]", place->rank) : "[순위없음]";
        _levelText->text = std::to_string(UserData->Level);
        float ratio = UserData->MaxExp > 0 ? std::clamp(UserData->Exp / UserData->MaxExp, 0.f, 1.f) : 0;
        _bottomExpSlider->value = ratio;
        _bottomExpSlider->text = Text("EXP {0}%", ToFixed(ratio * 100, 2));
    }

    void SetAdsIcon() {
        bool isLocked = !Windows::IsUnlocked("UI_AdsPopup");
        _adsLock->SetActive(isLocked);
        for (int type = 0; auto& icon : _adsIcons) {
            icon->Show(AdsType(type++));
            icon->object.alpha = isLocked ? 0.4f : 1;
        }
    }

    void SetCombatText() { _combatText->text = Extension::ToMoneyStringCount(CombatManager::instance->GetNowCombat()); }

    void UpdateUserAvatarImageAndFlagImage() {
        _emblem->Show(UserData->FlagNum, UserData->FlagMarkNum);
        _faceBackImage->sprite = {Text("{0}_Slot", UserServerData->GetNowEquipCostumeNumber())};
    }
};
COMPONENT(InGameUI_User);
