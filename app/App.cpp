#include "app/App.h"

#include "core/ui/UIManager.h"
#include "server/data/GameData.h"
#include "tables/BackendChart.h"

void App::Start(const string& dataFolder, string_view device, const Services::Options& options) {
    if (!Files::IsInside(device)) throw std::invalid_argument(Text("'{0}' is no name for a device", device));
    Device::Open(Text("{0}/{1}", dataFolder, device));
    Services::Open(dataFolder, options);
    LoadLayouts(Files::GameLayouts());
    CreateCharts();
    Make("static-root");
    Game::LoadScene(Scenes::login);
}

void App::Stop() {
    Game::Close();
    GameDataList.Clear();
    Services::Close();
}
