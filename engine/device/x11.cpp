#include "engine/device/x11.h"

#include <SDL.h>
#undef SDL_VIDEO_DRIVER_X11  // its headers use names of ours, such as Time and Screen
#include <SDL_syswm.h>

#include <cstdlib>
#include <cstring>

#include "engine/device/device.h"

template <class Function> static Function* Find(const char* library, const char* name) {
    return reinterpret_cast<Function*>(SDL_LoadFunction(SDL_LoadObject(library), name));
}

// At a logout the display goes away, and Xlib ends the program. Nothing is closed: the window would need the display.
void X11::HearLostDisplay() {
    if (SDL_GetCurrentVideoDriver() != string_view("x11")) return;
    using Handler = int(void* display);
    auto* set = Find<Handler*(Handler*)>("libX11.so.6", "XSetIOErrorHandler");
    if (!set) return;
    set([](void*) -> int {
        Device::OnQuit();
        std::_Exit(0);
    });
}

// SDL keeps it awake by the desktop's service, or where there is none by the display, and only ends the former.
void X11::LetScreenSleep(SDL_Window* window) {
    SDL_SysWMinfo system;
    SDL_VERSION(&system.version);
    if (!SDL_GetWindowWMInfo(window, &system) || system.subsystem != SDL_SYSWM_X11) return;
    void* display;
    std::memcpy(&display, &system.info, sizeof display);
    constexpr char library[] = "libXss.so.1";
    auto* exists = Find<int(void*, int*, int*)>(library, "XScreenSaverQueryExtension");
    int ignored;
    if (exists && exists(display, &ignored, &ignored))
        Find<void(void*, int isSuspended)>(library, "XScreenSaverSuspend")(display, false);
}
