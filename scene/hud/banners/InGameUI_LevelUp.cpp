#include "scene/hud/banners/InGameUI_LevelUp.layout.h"

#include "core/Above.h"
#include "records/profile/UserData.h"

// The banner of a new level. Another level begins it anew.
class InGameUI_LevelUp : public layout::InGameUI_LevelUp {
public:
    void CloseLevelUpPopup() {
        if (!_countText->text.empty()) Hide();  // else it is still coming
    }

private:
    void Started() override { Above::StartLevelUpPopup += {this, &InGameUI_LevelUp::StartPopup}; }

    void Hide() {
        _showing.Stop();
        _levelUpPanel->SetActive(false);
    }

    void StartPopup() {
        LogDebug("레벨 업");
        _showing.Stop();
        _showing = Show();
    }

    Routine Show() {
        _levelText->text = std::to_string(UserData->Level);
        _countText->text.clear();
        _levelUpPanel->SetActive(true);
        Tween::Stop(object);
        object.alpha = 0;
        Tween::Fade(object, 1, 0.3f);
        co_await Seconds(0.8);
        for (int left = 9; left >= 0; --left) {
            _countText->text = Text("터치하여 닫기 ({0}초 후 닫힘)", left);
            co_await Seconds(1);
        }
        _levelUpPanel->SetActive(false);
    }

    Routine _showing;
};
COMPONENT(InGameUI_LevelUp);
