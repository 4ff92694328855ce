#include "core/util/KoreanParticles.h"

// Its place among the final consonants: 0 when there is none, -1 when the word does not end in Hangul.
static int FinalConsonantOf(string_view word) {
    constexpr int finalConsonants = 28;
    std::u32string letters = Characters(word);
    return letters.empty() || !IsHangul(letters.back()) ? -1 : int(letters.back() - U'가') % finalConsonants;
}

string_view Define::Util::ChooseEulReul(string_view word) {
    int final = FinalConsonantOf(word);
    return final < 0 ? "을(를)" : final == 0 ? "를" : "을";
}

string_view Define::Util::ChooseEuroRo(string_view word) {
    constexpr int rieul = 8;
    int final = FinalConsonantOf(word);
    return final < 0 ? "(으)로" : final == 0 || final == rieul ? "로" : "으로";
}
