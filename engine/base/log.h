#pragma once
#include "engine/base/words.h"

void LogDebug(string_view line);  // shown with SPDLOG_LEVEL=debug
void Log(string_view line);
void LogError(string_view line);
void LogOnce(string_view line);  // for what would come every frame: a missing picture, a missing sound
