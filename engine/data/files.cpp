#include "engine/data/files.h"

#include <fcntl.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <sstream>

namespace fs = std::filesystem;

const string& Files::DataFolder() {
    static const string folder = [] {
        string beside = fs::read_symlink("/proc/self/exe").parent_path() / "data";
        if (!fs::is_directory(beside)) throw std::runtime_error("the game's data folder is missing: " + beside);
        return beside;
    }();
    return folder;
}

bool Files::IsInside(string_view path) {
    if (path.find_first_of(string_view("\\:\0", 3)) != path.npos || path.starts_with('/')) return false;
    return !Any(fs::path(path), [](auto& step) { return step == ".."; });
}

static vector<fs::path> PlacesOf(string_view path) {
    if (!Files::IsInside(path)) return {};
    fs::path data = Files::DataFolder();
    return {data / "made" / path, data / "content" / path};
}

string Files::FindContent(string_view path) {
    std::error_code ignored;
    for (auto& place : PlacesOf(path))
        if (fs::is_regular_file(place, ignored)) return place;
    return {};
}

vector<string> Files::ListContent(string_view folder) {
    vector<string> files;
    std::error_code ignored;
    for (auto& place : PlacesOf(folder))
        for (auto& entry : fs::directory_iterator(place, ignored))
            if (entry.is_regular_file()) files.push_back(entry.path());
    std::ranges::sort(files);
    return files;
}

std::optional<string> Files::Read(const string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return {};
    std::ostringstream bytes;
    bytes << file.rdbuf();
    return std::move(bytes).str();
}

void Files::Write(const string& path, string_view bytes) {
    fs::create_directories(fs::absolute(path).parent_path());
    string draft = Text("{0}.{1}.new", path, getpid());
    int file = open(draft.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    bool isWhole = file >= 0 && write(file, bytes.data(), bytes.size()) == ssize_t(bytes.size()) && fsync(file) == 0;
    int error = errno;
    if (file >= 0) close(file);
    if (isWhole) return fs::rename(draft, path);
    unlink(draft.c_str());
    throw std::system_error(error, std::generic_category(), path + " cannot be written");
}
