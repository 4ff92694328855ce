/*
 * Offers saving and logging out behind a confirmation, and answers five further buttons with a
 * notice. Both deeds go through Ask, which waits for the player and then calls the given
 * StarterScene method; a refusal ends it there.
 */
#include "devtools/starter/screens/InGameUI_Etc.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "devtools/starter/StarterScene.h"
#include "devtools/starter/screens/InGamePopupUI.h"

// The template's settings. Five of its buttons mark the places for a game's own features, and say so.
class InGameUI_Etc : public layout::InGameUI_Etc, public InGamePopupUI {
public:
    void SaveButton() { Ask("저장 안내", "확인을 누르면 수동저장이 진행됩니다.", &StarterScene::SaveByHand); }
    void LogOutButton() { Ask("로그아웃 안내", "확인을 누르면 로그아웃이 진행됩니다.", &StarterScene::LogOut); }

private:
    void Open() override {}
    void Init() override {
        // The handlers keep pointers to string literals, which outlive them.
        for (auto [button, text] : {std::pair(_friendButton, "친구 기능은 준비중입니다."),
                                    {_guildButton, "길드 기능은 준비중입니다."},
                                    {_eventButton, "이벤트/공지사항은 준비중입니다."},
                                    {_couponButton, "쿠폰은 준비중입니다."},
                                    {_gachaUIButton, "확률 뽑기은 준비중입니다."}})
            button->click += {this, [text] { UI->AlertUI().OpenWarningUI("미구현 안내", text); }};
    }

    // The strings come by value because the coroutine may still need them after its caller has
    // returned.
    Routine Ask(string title, string question, Routine (StarterScene::*deed)()) {
        if (co_await UI->Confirm(question, title)) (StarterScene::Current().*deed)();
    }
};
COMPONENT(InGameUI_Etc);
