#include "engine/device/window.h"

#include <SDL.h>
#include <signal.h>

#include "records/profile/UserData.h"
#include "tests/app/Started.h"

// A player at the window: all that he does reaches the game as the system's events.
class AtTheWindow : public Started {
protected:
    static void Push(SDL_Event event) { SDL_PushEvent(&event); }
    static void Click(string_view name) {
        Vec2 at = Screen::SeenRectOf(*Find(name)).Center();
        for (Uint32 type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP})
            Push({.button = {.type = type, .button = SDL_BUTTON_LEFT, .x = int(at.x), .y = int(at.y)}});
    }
    static void Press(SDL_Keycode key) { Push({.key = {.type = SDL_KEYDOWN, .keysym = {.sym = key}}}); }
    static void Tell(SDL_WindowEventID what) { Push({.window = {.type = SDL_WINDOWEVENT, .event = Uint8(what)}}); }

    // A minimised window has no frames that could count the time, so the system ends a wait that takes too long.
    auto Await(string what, auto condition) {
        awaited = std::move(what);
        alarm(60);
        return Until(condition);
    }

    Routine Play() {
        co_await Await("the title's start button", [] { return Find("touchStartButton"); });
        co_await RealSeconds(0.6);
        Click("logoutButton");
        co_await Await("the login buttons", [] { return Find("customLoginButton"); });
        Click("customLoginButton");
        co_await Await("the login form", [] { return Find("idInput"); });
        Click("idInput");
        Press(SDLK_TAB);
        Push({.text = {.type = SDL_TEXTINPUT, .text = "secret"}});
        co_await Await("the password, typed after Tab",
                       [] { return Find("passwordInput")->Get<Input>()->text == "secret"; });
        Press(SDLK_ESCAPE);  // ends the typing
        Press(SDLK_ESCAPE);
        co_await Await("the form to close on Escape", [] { return !Find("idInput"); });
        Click("guestLoginButton");
        co_await Await("the start button of the guest", [] { return Find("touchStartButton"); });
        co_await RealSeconds(0.6);
        Click("touchStartButton");
        co_await Await("the stage scene", [] { return Game::scene == Scenes::stage; });
        co_await RealSeconds(1);

        Press(SDLK_ESCAPE);
        co_await Await("the question that Escape opens", [] { return Find("UI_ConfirmPopup"); });

        UserData->AddDiamond(7);
        Tell(SDL_WINDOWEVENT_MINIMIZED);
        co_await Await("the save of a minimised game", [] { return Stored("UserData", "Jewel") == "7"; });
        Tell(SDL_WINDOWEVENT_RESTORED);

        UserData->AddDiamond(70);
        raise(SIGHUP);  // his terminal closes
    }

    string awaited;
};

TEST_F(AtTheWindow, ATouchStartsEscapeAsksAndLeavingSaves) {
    setenv("SDL_VIDEODRIVER", "dummy", true);
    Screen::size = {480, 270};
    BeKnown();
    Routine player = Play();
    signal(SIGALRM, [](int) { raise(SIGHUP); });
    RunWindow();
    alarm(0);
    ASSERT_FALSE(player.IsRunning()) << "still waits for " << awaited;
    Restart();
    TouchStart();
    EXPECT_EQ(UserData->Jewel, 77);
}
