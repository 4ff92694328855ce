#include <filesystem>

#include "devtools/panel/DevTools.h"

// Shows changed layouts in the running game.
class LayoutWatch : public Component {
    void Update() override {
        if (Time::realNow < _next) return;
        _next = Time::realNow + 0.5;
        auto newest = Newest();
        if (std::exchange(_newest, newest) == newest) return;
        try {
            LoadLayouts(Files::DevLayouts());
            RestyleObjects();
            Log("the layouts have been read again");
        } catch (const std::exception& error) {
            LogError(error.what());
        }
    }

    static std::filesystem::file_time_type Newest() {
        auto newest = std::filesystem::file_time_type::min();
        std::error_code beingSaved;
        for (const string& file : LayoutFiles())
            newest = std::max(newest, std::filesystem::last_write_time(file, beingSaved));
        return newest;
    }

    std::filesystem::file_time_type _newest = Newest();
    double _next = 0;
};
COMPONENT(LayoutWatch);

void DevTools::WatchLayouts() { Object::Create("LayoutWatch", &KeptRoot()).Add<LayoutWatch>(); }
