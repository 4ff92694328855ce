#include <cstdio>

#include "app/App.h"
#include "engine/device/window.h"
#include "services/Service.h"

static string UsualFolder() {
    if (const char* data = getenv("XDG_DATA_HOME"); data && *data) return Text("{0}/lords-march", data);
    const char* home = getenv("HOME");
    return Text("{0}/.local/share/lords-march", home ? home : ".");
}

int App::Play(int count, char** arguments, void (*started)()) try {
    string folder = UsualFolder(), device = "device";
    for (int i = 1; i < count; i += 2) {
        string_view option = arguments[i];
        string* value = option == "--data" ? &folder : option == "--device" ? &device : nullptr;
        if (!value || i + 1 == count) {
            puts("game [--data DIR] [--device NAME]");
            return option != "--help";
        }
        *value = arguments[i + 1];
    }
    AtEnd stop = [] {
        Stop();
        Audio::Close();
    };
    Audio::Open();
    Start(folder, device);
    if (started) started();
    RunWindow();
    return Service::IsStarted() ? 0 : 1;
} catch (const std::exception& error) {
    fprintf(stderr, "%s\n", error.what());
    return 1;
}
