#include "devtools/content/Values.h"

#include <cstdio>

namespace Content {

static bool IsRange(string_view word, int& first, int& last) {
    char behind;
    return std::sscanf(string(word).c_str(), "%9d-%9d%c", &first, &last, &behind) == 2;
}

static void Expand(string_view word, vector<string>& words) {
    if (size_t open = word.find('{'), close = word.find('}'); open != word.npos) {
        vector<string> choices;
        for (auto& choice : Split(word.substr(open + 1, close - open - 1), ',')) Expand(choice, choices);
        for (auto& choice : choices)
            Expand(Text("{0}{1}{2}", word.substr(0, open), choice, word.substr(close + 1)), words);
    } else if (int first, last; IsRange(word, first, last)) {
        while (first <= last) words.push_back(std::to_string(first++));
    } else {
        words.emplace_back(word);
    }
}

vector<string> Words(string_view pattern) {
    vector<string> words;
    for (auto& word : Split(pattern, ' ')) Expand(word, words);
    return words;
}

Values Values::operator+(const Values& more) const {
    Values sum = *this;
    sum.words.insert(more.words.begin(), more.words.end());
    sum.name += " or " + more.name;
    return sum;
}

Values Values::operator-(const Values& less) const {
    Values rest = *this;
    for (auto& word : less.words) rest.words.erase(word);
    rest.name += " without " + less.name;
    return rest;
}

}
