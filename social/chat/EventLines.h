#pragma once
#include "core/defs/Define.h"

// A notable gain travels as a tag with numbers, "#GET_SSSS_CHOWAL#37|5", and each game writes the sentence itself.
namespace EventLines {

string Write(EnumChatType type, int number, int subNumber);  // empty for a kind that does not travel
EnumChatType GetChatContentType(string_view text);           // by the tag that it begins with; else Normal
// With colour tags. Empty unless the text is exactly a line that a game writes.
string Sentence(string_view sender, string_view text, string_view rankUpVerb);
string_view ChooseEulReul(string_view word);

}
