#pragma once
#include <optional>

#include "engine/base/words.h"

namespace Files {
// data/ beside the program: content/, what the build has made of it in made/, and the layouts. Throws when it is
// missing.
const string& DataFolder();
inline string GameLayouts() { return DataFolder() + "/layouts"; }
inline string DevLayouts() { return DataFolder() + "/dev-layouts"; }  // with those of devtools/; not installed

bool IsInside(string_view path);  // it cannot leave the folder that it starts from
// A file of content/, or of what the build has made of it. Empty when there is none, or when the path leads outside.
string FindContent(string_view path);
vector<string> ListContent(string_view folder);  // whole paths of the files directly in it, sorted

std::optional<string> Read(const string& path);
void Write(const string& path, string_view bytes);  // all or nothing, also when the power fails; throws
}
