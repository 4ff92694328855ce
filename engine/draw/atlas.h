#pragma once
#include "engine/base/geometry.h"
#include "engine/data/sprite.h"

class Texture;

// What a sprite's name stands for. It lasts as long as the program: keep the pointer.
struct Picture {
    Texture* texture = nullptr;
    Rect source;          // pixels on the texture
    Vec2 size;            // its own box, in units
    Rect bounds;          // where the source is drawn, from the box's upper left: beyond it for shadows
    Vec2 pivot;           // from the box's upper left
    float slice[4] = {};  // margins that are not stretched: left, top, right, bottom
    bool isSliced = false;
    const Picture* smaller = nullptr;  // the same with half the pixels: where it is drawn small it would flicker
};

// The pictures of all indexes in content/atlas. "white" is always there.
namespace Atlas {
const Picture* Find(string_view name);
const Picture& Get(string_view name);       // a missing one is logged once and shows as a placeholder
vector<Sprite> Members(string_view sheet);  // Sheet/0, Sheet/1 ... Sheet/10, then those with names
void LogMissing(string_view name);
void Add(const string& indexFile);  // throws, naming file and sprite
}
