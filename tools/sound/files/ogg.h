#pragma once
#include "tools/sound/files/text.h"

void WriteOgg(const fs::path& file, const Stereo& sound);
Stereo ReadOgg(const fs::path& file);
