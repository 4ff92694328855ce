// The template's save and logout. They are the scene's routines, so that no closed window ends them.
#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "devtools/starter/StarterScene.h"
#include "server/BackendManager.h"
#include "server/data/GameData.h"
#include "services/Service.h"

Routine StarterScene::SaveByHand() {
    if (!Any(GameDataList, [](auto& entry) { return entry.second->Unsaved().has_value(); }))
        co_return UI->AlertUI().OpenAlertUI("저장 데이터 미존재", "저장할 데이터가 존재하지 않습니다.");
    LoadingIcon icon;
    Reply reply = co_await Backend->UpdateAllGameData();
    if (reply.IsSuccess()) UI->AlertUI().OpenAlertUI("저장 성공", "저장에 성공했습니다.");
    else UI->AlertUI().OpenErrorUIWithText("수동 저장 실패", "수동 저장에 실패했습니다.\n" + reply.ToString());
}

// It saves first: afterwards nobody could.
Routine StarterScene::LogOut() {
    LoadingIcon icon;
    Reply reply = co_await Backend->UpdateAllGameData();
    if (reply.IsSuccess()) reply = co_await Service::LogOut();
    LogDebug(reply.ToString());
    if (!reply.IsSuccess()) co_return UI->AlertUI().OpenErrorUI("InGameUI_Etc", "LogOutButton", reply.ToString());
    Backend->StopUpdate();
    UI->ChangeScene(Scenes::login);
}
