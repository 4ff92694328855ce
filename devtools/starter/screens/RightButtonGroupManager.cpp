#include "devtools/starter/screens/RightButtonGroupManager.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "core/ui/widgets/Shortcut.h"
#include "devtools/panel/SideScene.h"
#include "social/post/Post.h"
#include "social/rank/Rank.h"

class InGameUI_Etc;
class InGameUI_Post;
class InGameUI_Rank;

class RightButtonGroupManager : public layout::RightButtonGroupManager {
public:
    void OpenSettings() { UI->ShowPopupNewUI<InGameUI_Etc>(); }
    void Leave() { SideScene::current->Leave(); }

    void OpenRank() {
        if (!Rank->List().empty()) UI->ShowPopupNewUI<InGameUI_Rank>();
        else UI->AlertUI().OpenWarningUI("랭킹 미존재 오류", "랭킹이 존재하지 않습니다.\n랭킹을 생성해주세요.");
    }

    void OpenPost() {
        UI->ShowPopupNewUI<InGameUI_Post>();
        _postAlert->SetActive(false);
    }

private:
    void Init() override {
        _postAlert->SetActive(Post->HasPost());
        Post->HandleNewPost += {this, [this] { _postAlert->SetActive(true); }};
    }
};
COMPONENT(RightButtonGroupManager);
