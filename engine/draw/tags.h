#pragma once
#include "engine/draw/lettering.h"

// The letters of a text as its tags colour and size them. What only looks like a tag stays text; a closing tag too
// many does nothing.
void ReadLetters(string_view text, const TextStyle& style, vector<Lettering::Letter>& letters);
