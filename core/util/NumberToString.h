#pragma once
#include <concepts>

// Amounts as the player reads them: at most four digits and two decimals, then a unit for each power of 10,000.
namespace NumberToString {
string ToCurrencyString(double number);  // 15000 is 1.50만
string ToCurrencyString(std::integral auto number) { return ToCurrencyString(float(number)); }
}

namespace Extension {
string ToMoneyStringCount(auto number) { return NumberToString::ToCurrencyString(number); }

// In full, for prices and counts: 1,234,567.
string FormatCurrencyNumber(double number);
string FormatCurrencyNumber(int64_t number);
inline string FormatCurrencyNumber(int number) { return FormatCurrencyNumber(int64_t(number)); }

// Nothing in the game calls these yet.
inline string ToMoneyString(int64_t number) { return NumberToString::ToCurrencyString(number); }
}

// With so many decimals; halves round away from zero.
string ToFixed(double number, int decimals);
