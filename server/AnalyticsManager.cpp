#include "server/AnalyticsManager.h"

#include "services/Phone.h"

COMPONENT(AnalyticsManager);

void AnalyticsManager::Init() {
    if (!Prefs::HasKey("SkillAutoOption")) Analytics::LogEvent("game_launch");
}

void AnalyticsManager::CreateAccount() { Analytics::LogEvent("create_account"); }
void AnalyticsManager::LogAccountCreated() { Analytics::LogEvent("account_created"); }
void AnalyticsManager::LogTutorialStart() { Analytics::LogEvent("tutorial_start"); }
void AnalyticsManager::LogTutorialComplete() { Analytics::LogEvent("tutorial_complete"); }
