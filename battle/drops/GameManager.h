#pragma once

namespace InGameScene::GameManager {

void UpdateUserData(float money, float exp);  // grants both; an error says which grant has failed

}
