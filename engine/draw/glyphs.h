#pragma once
#include "engine/draw/atlas.h"
#include "engine/draw/lettering.h"

// Letters from the fonts, drawn once for each size and kept on pages. What a font lacks comes from another one, or is
// left out.
namespace Glyphs {
float AdvanceOf(TextStyle::Font font, char32_t character);  // in shares of its size
enum class Pass { Face, Edge };
// White, in pixels from the pen on the base line; wider by `thicker`. Good until the next MakeRoom.
const Picture& Get(TextStyle::Font font, char32_t character, float size, float thicker, Pass pass);
void MakeRoom();  // between frames: starts anew when the pages have become too many
}
