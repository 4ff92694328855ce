#pragma once

struct SDL_Window;

// What SDL leaves undone on this kind of display. On others these do nothing.
namespace X11 {
void HearLostDisplay();  // saves before Xlib ends the program
void LetScreenSleep(SDL_Window* window);
}
