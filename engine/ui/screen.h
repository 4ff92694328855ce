#pragma once
#include "engine/ui/widgets.h"

class Drawing;

// The screen, with or without a window. Places are pixels from its upper left.
// Nothing is arranged until somebody looks or touches: frames without a picture cost nothing.
namespace Screen {
inline Vec2 size{1920, 1080};
inline float cutouts[4] = {};  // left, top, right, bottom
Rect SafeArea();
float Unit();  // pixels

void Arrange();
vector<Object*> Visible();          // in drawing order: the world, then the canvases; not what is scrolled out of view
Rect RectOf(const Object& object);  // of something in the world: its place, without a size
Rect SeenRectOf(const Object& object);           // what lists and the screen's edges leave of it
Vec2 ToLocal(const Object& object, Vec2 point);  // units from the middle of its box, y down
void Reveal(const Object& object);               // scrolls the lists around it until it is in view
vector<Label*> CutLabels();                      // visible ones whose text does not fit

void Draw(Drawing& drawing);
void SavePicture(const string& file);  // PNG or JPG; needs no display; throws

// What a finger does.
inline Event<Vec2> OnTouch;    // it has come down, wherever, but not too soon after a change
Object* ObjectAt(Vec2 point);  // that would take the touch: a control, else the ground that stops it
void PointerDown(Vec2 point);
void PointerMove(Vec2 point);
void PointerUp(Vec2 point);
void CancelPointer();  // it lets go without a click
// What lies under the finger has changed. Quick taps that go on there press nothing for a moment, for they would meet
// what nobody has seen; a new window takes no touch at all so soon, nor the back key.
void Settle(bool hasOpened = false);
void Wheel(Vec2 point, float units);

// Keys. The back key ends typing or closes a dropdown. Otherwise it is told in the next fixed step, or, while game time
// stands still, in the next frame.
inline Event<> OnBack;
void PressBack();
void Type(string_view text);  // into the input that has been touched; \b rubs out, \n is the enter key
}
