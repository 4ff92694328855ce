#pragma once
#include "engine/base/words.h"

void LogDebug(string_view line);  // shown with SPDLOG_LEVEL=debug
void Log(string_view line);

// These two may be given the text of an exception: they hide what looks like a secret.
void LogError(string_view line);
void LogOnce(string_view line);  // for what would come every frame: a missing picture, a missing sound
