#include "core/PlayerOptionManager.h"
#include "screens/quests/guide/UI_GuidePopup.layout.h"
#include "services/Community.h"
#include "services/Settings.h"

// Tells a beginner who has lost against a boss how to grow.
class UI_GuidePopup : public layout::UI_GuidePopup {
public:
    void ShowBoard() { Community::OpenBoard(Settings::GetInt("guideBoard")); }

private:
    void Shown() override {
        object.alpha = 0;
        Tween::Fade(object, 1, 1);
    }

    void Clear() override {
        if (_toggle->isOn) PlayerOptionManager::instance->SetOpenGuide(false);
    }
};
COMPONENT(UI_GuidePopup);
