#pragma once
#include "engine/base/clock.h"
#include "engine/base/event.h"
#include "engine/base/log.h"

// The loop. Whoever shows the game, or tests it, drives this.
namespace Game {

struct Failure {
    string className, functionName;  // whose hook, handler or routine an exception has left
    string place;                    // "battle/stage/StageManager.cpp:62"; empty for a hook
    string what;
    string ToString() const;
};

inline Event<Failure> OnError;   // the game itself goes on
inline Event<> OnFrame;          // first thing in a frame: what has come from outside is handed over
inline string scene;             // the running one
inline bool isQuitting = false;  // at the frame's end

void Frame(float seconds);         // one frame of real time
void LoadScene(string_view name);  // its layout takes the place of the running one at the frame's end
void Close();                      // ends every object
bool IsClosing();
}
