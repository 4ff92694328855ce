#pragma once

// The particle that a word asks for by its last syllable.
namespace Define::Util {

string_view ChooseEulReul(string_view word);  // 을, 를
string_view ChooseEuroRo(string_view word);   // 으로, 로

}
