#include "devtools/content/Values.h"

namespace Content {

static void Expand(string_view word, vector<string>& words) {
    if (size_t open = word.find('{'), close = word.find('}'); open != word.npos) {
        vector<string> choices;
        for (auto& choice : Split(word.substr(open + 1, close - open - 1), ',')) Expand(choice, choices);
        for (auto& choice : choices)
            Expand(Text("{0}{1}{2}", word.substr(0, open), choice, word.substr(close + 1)), words);
    } else if (size_t dash = word.find('-'); dash != word.npos && word.find_first_not_of("-0123456789") == word.npos) {
        int first, last;
        Parse(word.substr(0, dash), first);
        Parse(word.substr(dash + 1), last);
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
