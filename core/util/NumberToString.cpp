#include "core/util/NumberToString.h"

#include <charconv>

namespace {

// Entry k stands for 10,000^k. There is neither CA to CD, nor CX, nor DX.
constexpr string_view CurrencyUnits[] = {
    "",   "만", "억", "조", "경", "해", "자", "양", "구", "간", "정", "재", "극", "항", "아", "나", "불", "무", "대",
    "업", "A",  "B",  "C",  "D",  "E",  "F",  "G",  "H",  "I",  "J",  "K",  "L",  "M",  "N",  "O",  "P",  "Q",  "R",
    "S",  "T",  "U",  "V",  "W",  "X",  "Y",  "Z",  "CE", "CF", "CG", "CH", "CI", "CJ", "CK", "CL", "CM", "CN", "CO",
    "CP", "CQ", "CR", "CS", "CT", "CU", "CV", "CW", "CY", "CZ", "DA", "DB", "DC", "DD", "DE", "DF", "DG", "DH", "DI",
    "DJ", "DK", "DL", "DM", "DN", "DO", "DP", "DQ", "DR", "DS", "DT", "DU", "DV", "DW", "DY", "DZ"};

struct Scientific {
    int digits;  // seven of them
    int exponent;
};

Scientific ToScientific(double amount) {  // of 1 or more
    char text[16];                        // 1.234568e+04
    char* end = std::to_chars(text, std::end(text), amount, std::chars_format::scientific, 6).ptr;
    text[1] = text[0];
    Scientific result{};
    std::from_chars(text + 1, end, result.digits);
    std::from_chars(text + 10, end, result.exponent);
    return result;
}

string Grouped(string whole) {
    size_t first = whole.starts_with('-');
    for (size_t at = whole.size(); at > first + 3;) whole.insert(at -= 3, 1, ',');
    return whole;
}

}

string NumberToString::ToCurrencyString(double number) {
    if (std::isinf(number)) return "Infinity";
    if (std::isnan(number)) {
        LogOnce("Failed - ToCurrencyString(NaN)");
        return "0";
    }
    if (std::abs(number) < 9999) return std::to_string(int(number));
    auto [digits, exponent] = ToScientific(std::abs(number));
    if (exponent < 4) return std::to_string(int(number));

    // In whole numbers, so that halves round alike on every machine.
    constexpr int perHundredth[] = {10000, 1000, 100, 10};
    int step = perHundredth[exponent % 4], hundredths = (digits + step / 2) / step;
    string text = number < 0 ? "-" : "";
    text += std::to_string(hundredths / 100);
    if (int rest = hundredths % 100) text += {'.', char('0' + rest / 10), char('0' + rest % 10)};
    text += CurrencyUnits[exponent / 4];
    return text;
}

string Extension::FormatCurrencyNumber(int64_t number) { return Grouped(std::to_string(number)); }

string Extension::FormatCurrencyNumber(double number) {
    return std::isfinite(number) ? Grouped(ToFixed(number, 0)) : NumberToString::ToCurrencyString(number);
}

string ToFixed(double number, int decimals) {
    decimals = std::clamp(decimals, 0, 15);
    double scale = std::pow(10.0, decimals);
    if (std::abs(number) < 1e15) number = std::round(number * scale) / scale + 0.0;  // no "-0"
    return Text("{0:.{1}f}", number, decimals);
}
