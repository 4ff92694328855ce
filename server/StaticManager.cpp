#include "server/StaticManager.h"

#include "server/AnalyticsManager.h"

COMPONENT(StaticManager);

void StaticManager::Created() {
    if (Instance) {  // two connections would save over each other
        object.Destroy();
        Game::isQuitting = true;
        return;
    }
    Instance = this;
    HasErrorBackTitle = false;
    object.KeepAcrossScenes();
    Analytics->Init();
}
