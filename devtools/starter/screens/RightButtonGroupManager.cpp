/*
 * Opens the popups of the right-hand buttons by class name and keeps the alert on the post button.
 * The alert starts from what Post already holds, returns with new mail and goes out when the post
 * is opened.
 */
#include "devtools/starter/screens/RightButtonGroupManager.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "core/ui/widgets/Shortcut.h"
#include "devtools/starter/StarterScene.h"
#include "devtools/starter/screens/InGamePopupUI.h"
#include "social/post/Post.h"
#include "social/rank/Rank.h"

class RightButtonGroupManager : public layout::RightButtonGroupManager {
public:
    void OpenSettings() { OpenPopup("InGameUI_Etc"); }
    void Leave() { StarterScene::Current().Quit(); }
    void SetPostIconAlert(bool isActive) { _postAlert->SetActive(isActive); }

    void OpenRank() {
        if (!Rank->List().empty()) OpenPopup("InGameUI_Rank");
        else UI->AlertUI().OpenWarningUI("랭킹 미존재 오류", "랭킹이 존재하지 않습니다.\n랭킹을 생성해주세요.");
    }

    void OpenPost() {
        OpenPopup("InGameUI_Post");
        SetPostIconAlert(false);
    }

private:
    // The name comes by value, to last through the wait. The popup it names must implement
    // InGamePopupUI.
    Routine OpenPopup(string className) {
        Ref<UI_Popup> popup = UI->ShowPopupUI(className);
        co_await NextFrame();  // its Init
        // Skips a popup that is gone by the next frame.
        if (popup) popup->object.Get<InGamePopupUI>()->Open();
    }

    void Init() override {
        SetPostIconAlert(Post->HasPost());
        Post->HandleNewPost += {this, [this] { SetPostIconAlert(true); }};
    }
};
COMPONENT(RightButtonGroupManager);
