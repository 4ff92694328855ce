#pragma once

class Control;

// How monsters share the ground.
namespace Crowd {

// For one frame: those too close give way to each other, and to the one whom they fight.
void KeepApart(const vector<Control*>& monsters);
// Whether one who reaches no farther stands right before it. Past archers it pushes on.
bool IsBlocked(const Control& monster, const vector<Control*>& monsters);

}
