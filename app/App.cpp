#include "app/App.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <filesystem>

#include "core/ui/UIManager.h"
#include "server/StaticManager.h"
#include "server/data/GameData.h"
#include "tables/BackendChart.h"

static int deviceLock = -1;

// Two games on one device would share its login, and save over each other.
static bool IsTaken(const string& folder) {
    std::error_code ignored;  // a folder that cannot be written is told of by whoever needs it
    std::filesystem::create_directories(folder, ignored);
    deviceLock = open(folder.c_str(), O_RDONLY | O_CLOEXEC);
    return flock(deviceLock, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK;
}

void App::Start(const string& dataFolder, string_view device, const Services::Options& options) {
    if (!Files::IsInside(device)) throw std::invalid_argument(Text("'{0}' is no name for a device", device));
    string folder = Text("{0}/{1}", dataFolder, device);
    LoadLayouts(Files::GameLayouts());
    if (IsTaken(folder)) {
        LogError("Another game is running on " + folder);
        return BackendManager::RefuseToStart("게임이 이미 실행 중입니다.");
    }
    Device::Open(folder);
    Services::Open(dataFolder, options);
    CreateCharts();
    Make("static-root");
    Game::LoadScene(Scenes::login);
}

void App::Stop() {
    if (StaticManager::Instance) Backend->SendDueSaves();
    Game::Close();
    GameDataList.Clear();
    Services::Close();
    if (deviceLock >= 0) close(std::exchange(deviceLock, -1));
}
