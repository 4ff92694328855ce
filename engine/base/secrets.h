#pragma once
#include "engine/base/words.h"

// For a text that is shown, logged or sent: the value of whatever is named like a password or a token becomes ***.
string HideSecrets(string_view text);
