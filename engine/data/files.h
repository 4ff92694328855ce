#pragma once
#include <optional>

#include "engine/base/words.h"

namespace Files {
const string& ProjectFolder();  // where content/ and the layouts lie

bool IsInside(string_view path);  // it cannot leave the folder that it starts from
// A file of content/, or of what the build has made of it. Empty when there is none, or when the path leads outside.
string FindContent(string_view path);
vector<string> ListContent(string_view folder);  // whole paths of the files directly in it, sorted

std::optional<string> Read(const string& path);
void Write(const string& path, string_view bytes);  // all or nothing, also when the power fails; throws
}
