#include "engine/base/log.h"

#include <spdlog/cfg/env.h>
#include <spdlog/sinks/stdout_sinks.h>
#include <spdlog/spdlog.h>

#include <set>

#include "engine/base/secrets.h"

static spdlog::logger& Logger() {
    static auto& logger = *new auto([] {  // never freed: destructors of statics may log
        spdlog::cfg::load_env_levels();
        auto made = spdlog::stderr_logger_mt("game");
        made->set_pattern("[%l] %v");
        return made;
    }());
    return *logger;
}

void LogDebug(string_view line) { Logger().debug(line); }
void Log(string_view line) { Logger().info(line); }
void LogError(string_view line) { Logger().error(HideSecrets(line)); }
void LogOnce(string_view line) {
    static std::set<string, std::less<>> told;
    if (!told.contains(line)) Logger().warn(HideSecrets(*told.emplace(line).first));
}
void ReportMissing(const string& what) {
    LogOnce(what);
    OnMissingContent(what);
}
