#pragma once
#include "engine/base/event.h"

void LogDebug(string_view line);  // shown with SPDLOG_LEVEL=debug
void Log(string_view line);

// These two may be given the text of an exception: they hide what looks like a secret.
void LogError(string_view line);
void LogOnce(string_view line);  // for what would come every frame

// A sprite, sound, clip, layout or the like: no reason to stop a player, but a fault for the test that meets it.
void ReportMissing(const string& what);
inline Event<const string& /*what*/> OnMissingContent;
