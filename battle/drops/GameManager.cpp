#include "battle/drops/GameManager.h"

#include "records/profile/UserData.h"

void InGameScene::GameManager::UpdateUserData(float money, float exp) {
    try {
        UserData->UpdateUserData(money, exp);
    } catch (const std::exception& error) {
        throw std::runtime_error(
            Text("UpdateUserData({0}, {1}) 중 에러가 발생하였습니다\n{2}", money, exp, error.what()));
    }
}
