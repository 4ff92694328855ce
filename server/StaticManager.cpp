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
    object.KeepAcrossScenes();
    Analytics->Init();
}
