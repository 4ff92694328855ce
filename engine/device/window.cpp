#include "engine/device/window.h"

#include <SDL.h>
#include <malloc.h>

#include <array>
#include <csignal>
#include <filesystem>

#include "engine/device/audio.h"
#include "engine/device/device.h"
#include "engine/device/keys.h"
#include "engine/device/x11.h"
#include "engine/draw/atlas.h"
#include "engine/draw/display.h"
#include "engine/scene/game.h"
#include "engine/ui/controls.h"
#include "engine/ui/screen.h"

namespace {
[[noreturn]] void Fail() { throw std::runtime_error(Text("no window can be opened: {0}", SDL_GetError())); }

// Linux offers OpenGL without one too, by drivers that imitate it slowly. Even to ask them costs 50 MB.
bool HasGraphicsCard() {
    if (SDL_GetPlatform() != string_view("Linux")) return true;
    auto exists = [](const char* file) { return std::filesystem::exists(file); };
    if (std::ranges::none_of(std::array{"/dev/dri", "/dev/nvidiactl", "/dev/dxg"}, exists)) return false;
    SDL_Window* window = SDL_CreateWindow("", 0, 0, 1, 1, SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN);
    if (!window) return false;
    SDL_GLContext context = SDL_GL_CreateContext(window);
    constexpr unsigned rendererName = 0x1F01;
    auto ask = reinterpret_cast<const char* (*)(unsigned)>(SDL_GL_GetProcAddress("glGetString"));
    const char* name = context && ask ? ask(rendererName) : nullptr;
    bool isReal = name && !SDL_strstr(name, "llvmpipe") && !SDL_strstr(name, "softpipe");
    SDL_GL_DeleteContext(context);
    SDL_DestroyWindow(window);
    return isReal;
}

// SDL quits by itself when the system asks for it, but not when the terminal closes. Under nohup the game plays on.
volatile std::sig_atomic_t isHungUp = false;
void HearHangUp() {
#ifdef SIGHUP
    if (std::signal(SIGHUP, [](int) { isHungUp = true; }) == SIG_IGN) std::signal(SIGHUP, SIG_IGN);
#endif
}

void SetIcon(SDL_Window* window) {
    const Picture& icon = Atlas::Get("window-icon");
    const Texels& page = icon.texture->Read();
    auto* pixels = const_cast<Pixel*>(&page.At(int(icon.source.x), int(icon.source.y)));
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels, int(icon.source.width), int(icon.source.height),
                                                              32, page.width * 4, SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window, surface);
    SDL_FreeSurface(surface);
}

// From one input of a window to the next, or back.
void FocusNext(const Input& input, bool isBack) {
    Object* window = &input.object;
    while (window->Parent() && !window->visuals.canvas) window = window->Parent();
    vector<Input*> inputs = window->GetAllBelow<Input>(false);
    size_t place = size_t(std::ranges::find(inputs, &input) - inputs.begin());
    inputs[(place + (isBack ? inputs.size() - 1 : 1)) % inputs.size()]->Focus();
}

class Window {
public:
    Window() : _window(Open(), Close), _display(RendererOf(_window.get())) {
        Screen::size = _display.Size();
        SetIcon(_window.get());
        SDL_StopTextInput();
        HearHangUp();
        X11::HearLostDisplay();
    }

    void Run() {
        double last = Now(), due = last;
        while (!Game::isQuitting) {
            for (SDL_Event event; SDL_PollEvent(&event);) Handle(event);
            if (isHungUp) Game::isQuitting = true;
            Screen::size = _display.Size();
            constexpr double longest = 0.25;  // after a stall the game goes on where it was
            double now = Now();
            float seconds = float(std::min(now - std::exchange(last, now), longest));
            if (!_isPaused || now < _runsUntil) Game::Frame(seconds);
            OfferKeyboard();
            if (!_isPaused) {
                Screen::Draw(_drawing);
                _display.Show(_drawing);
                FreeIdlePages();
            }
            due = std::max(due + 1.0 / std::max(Device::frameRate, 1), Now());
            SDL_Delay(Truncate<uint32_t>((due - Now()) * 1000));
        }
    }

private:
    static double Now() { return double(SDL_GetPerformanceCounter()) / double(SDL_GetPerformanceFrequency()); }

    static SDL_Window* Open() {
        SDL_setenv("SDL_VIDEO_X11_WMCLASS", "lords-march", false);  // GNOME shows it, and reads Latin letters alone
        SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
        SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Fail();
        if (SDL_GetCurrentVideoDriver() == string_view("offscreen") && !SDL_getenv("SDL_VIDEODRIVER"))
            throw std::runtime_error("no window can be opened: there is no display");
        Vec2 size = Screen::size;
        int top = SDL_WINDOWPOS_CENTERED;
        if (SDL_Rect desk; SDL_GetDisplayUsableBounds(0, &desk) == 0) {
            float height = 0.95f * float(desk.h);  // the rest is for its title
            size = size * std::min({1.f, float(desk.w) / size.x, height / size.y});
            top = desk.y + int(height - size.y) / 2;
        }
        SDL_Window* window = SDL_CreateWindow(Device::appName, SDL_WINDOWPOS_CENTERED, top, int(size.x), int(size.y),
                                              SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
        if (!window) Fail();
        SDL_SetWindowMinimumSize(window, 320, 180);
        return window;
    }
    static void Close(SDL_Window* window) {
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
    static SDL_Renderer* RendererOf(SDL_Window* window) {
        SDL_Renderer* renderer = nullptr;
        if (!HasGraphicsCard()) {
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
            renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_SOFTWARE);
        }
        if (!renderer) renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC);
        if (!renderer) Fail();
        return renderer;
    }

    float PixelsPerPoint() const {
        int width = 1;
        SDL_GetWindowSize(_window.get(), &width, nullptr);
        return Screen::size.x / float(std::max(width, 1));
    }
    Vec2 Pixel(int x, int y) const { return Vec2{float(x), float(y)} * PixelsPerPoint(); }

    void Handle(const SDL_Event& event) {
        bool isLeft = event.button.button == SDL_BUTTON_LEFT;  // a finger comes as that one
        switch (event.type) {
            case SDL_QUIT:
            case SDL_APP_TERMINATING: Game::isQuitting = true; break;
            case SDL_APP_WILLENTERBACKGROUND: Pause(true); break;
            case SDL_APP_DIDENTERFOREGROUND: Pause(false); break;
            case SDL_RENDER_DEVICE_RESET: _display.ForgetTextures(); break;
            case SDL_WINDOWEVENT: Handle(event.window); break;
            case SDL_KEYDOWN: Handle(event.key); break;
            case SDL_KEYUP: Keys::Release(SDL_GetScancodeName(event.key.keysym.scancode)); break;
            case SDL_TEXTINPUT: Screen::Type(event.text.text); break;
            case SDL_TEXTEDITING:
                if (Input* input = Input::Focused()) input->Compose(event.edit.text);
                break;
            case SDL_MOUSEBUTTONDOWN:
                if (isLeft) Screen::PointerDown(Pixel(event.button.x, event.button.y));
                break;
            case SDL_MOUSEBUTTONUP:
                if (isLeft) Screen::PointerUp(Pixel(event.button.x, event.button.y));
                break;
            case SDL_MOUSEMOTION: Screen::PointerMove(Pixel(event.motion.x, event.motion.y)); break;
            case SDL_MOUSEWHEEL:
                Screen::Wheel(Pixel(event.wheel.mouseX, event.wheel.mouseY), event.wheel.preciseY * -120);
                break;
        }
    }
    void Handle(const SDL_WindowEvent& event) {
        _display.Invalidate();
        switch (event.event) {
            case SDL_WINDOWEVENT_MINIMIZED: Pause(true); break;
            case SDL_WINDOWEVENT_MAXIMIZED:
            case SDL_WINDOWEVENT_RESTORED: Pause(false); break;
            case SDL_WINDOWEVENT_FOCUS_GAINED: Device::OnFocus(true); break;
            case SDL_WINDOWEVENT_FOCUS_LOST:
                Screen::CancelPointer();
                Device::OnFocus(false);
                break;
        }
    }
    static void Handle(const SDL_KeyboardEvent& event) {
        SDL_Keycode key = event.keysym.sym;
        if ((key == SDLK_ESCAPE || key == SDLK_AC_BACK) && !event.repeat) Screen::PressBack();
        if (!Input::Focused()) Keys::Press(SDL_GetScancodeName(event.keysym.scancode));
        if (Input* input = Input::Focused(); input && key == SDLK_TAB) FocusNext(*input, event.keysym.mod & KMOD_SHIFT);
        if (key == SDLK_BACKSPACE) Screen::Type("\b");
        if (key == SDLK_RETURN || key == SDLK_KP_ENTER) Screen::Type("\n");
        if (key == SDLK_v && event.keysym.mod & KMOD_CTRL) Screen::Type(Replace(Device::Clipboard(), "\n", ""));
    }
    void Pause(bool isPaused) {
        if (std::exchange(_isPaused, isPaused) == isPaused) return;
        constexpr double timeToSave = 2;  // then it stands still, as on a phone
        _runsUntil = Now() + timeToSave;
        Audio::Pause(isPaused);
        Device::KeepAwake(!isPaused);
        if (isPaused) X11::LetScreenSleep(_window.get());
        Device::OnPause(isPaused);
    }

    // The pages of scenes, lands and windows that were left give their memory back.
    void FreeIdlePages() {
        constexpr int idleSeconds = 20, notInLastFrame = 2;
        _display.ForgetTextures(_scene == Game::scene ? idleSeconds * Device::frameRate : notInLastFrame);
        _scene = Game::scene;
    }

    void OfferKeyboard() {
        Input* input = Input::Focused();
        if (std::exchange(_typingInto, input) == input) return;
        SDL_StopTextInput();
        if (!input) return;
        Rect at = Matrix::Of({}, 0, Vec2{1, 1} * (1 / PixelsPerPoint())).Around(Screen::RectOf(input->object));
        SDL_Rect field{int(at.x), int(at.y), int(at.width), int(at.height)};
        SDL_SetTextInputRect(&field);
        SDL_StartTextInput();
    }

    std::unique_ptr<SDL_Window, decltype(&Close)> _window;
    Display _display;
    Drawing _drawing;
    string _scene;                       // last drawn
    const Input* _typingInto = nullptr;  // only compared
    bool _isPaused = false;
    double _runsUntil = 0;
};
}

void RunWindow() {
#ifdef __GLIBC__
    mallopt(M_MMAP_THRESHOLD, 1 << 20);  // else freed pages stay in the heap
    mallopt(M_TRIM_THRESHOLD, 8 << 20);  // but what one frame frees, the next one wants
    mallopt(M_TOP_PAD, 4 << 20);
#endif
    Window window;
    window.Run();
    Device::OnQuit();
}
