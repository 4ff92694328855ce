#pragma once
// The engine's own: what the camera sees.
#include "engine/scene/scene.h"

class Drawing;

void DrawWorld(Drawing& drawing);
vector<Object*> VisibleInWorld();  // those that draw nothing first, then the others from below
