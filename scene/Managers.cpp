#include "screens/offline/OfflineRewardManager.h"
#include "server/BackendManager.h"

namespace InGameScene {

// The root of the stage scene: brings it up.
class Managers : public Component {
    void Started() override {
        Backend->StartUpdate();
        OfflineRewardManager::instance->GetOfflineRewardFromGameStart();
    }
};

}
COMPONENT(InGameScene::Managers);
