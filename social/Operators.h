#pragma once
#include "core/defs/Constants.h"

// Operators are not ranked, and what they write in chat is a notice. The service gives their names to nobody else.
inline bool IsOperator(string_view nickname) { return std::ranges::count(Constants::NicknameCheckWords, nickname); }
