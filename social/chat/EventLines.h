#pragma once
#include "core/defs/Kinds.h"

// A notable gain travels as a tag with numbers, "#GET_SSSS_CHOWAL#37|5", and each game writes the sentence itself.
namespace EventLines {

bool HasNumbers(EnumChatType type);                          // only those kinds travel
string Write(EnumChatType type, int number, int subNumber);  // empty for the others
EnumChatType TypeOf(string_view text);
// With colour tags. Empty unless the text is exactly a line that a game writes.
string Sentence(string_view sender, string_view text, string_view rankUpVerb);

}
