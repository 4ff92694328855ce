#include "tools/sound/build.h"

#include <atomic>
#include <future>
#include <random>

#include "tools/sound/files/ogg.h"
#include "tools/sound/instruments/soundfont.h"

namespace {
string HashOf(const string& bytes) { return std::to_string(std::hash<string>()(bytes)); }

fs::path CacheFolder() {
    const char *cache = getenv("XDG_CACHE_HOME"), *home = getenv("HOME");
    return (cache && *cache ? cache : fs::path(home ? home : "build") / ".cache") / "lords-march/sound";
}

// Named after all that it is made from: its text, this program, the soundfont.
fs::path CachedFile(const Track& track) {
    static const string tools =
        HashOf(ReadFile("/proc/self/exe")) + std::to_string(fs::file_size(FontInstrument::file));
    return CacheFolder() / (track.name + "-" + HashOf(tools + track.source) + ".ogg");
}

// Whole or not at all, so that builds may run side by side.
void Put(const fs::path& file, const std::function<void(const fs::path&)>& write) {
    fs::create_directories(file.parent_path());
    fs::path draft = file.string() + ".draft" + std::to_string(std::random_device()());
    write(draft);
    fs::rename(draft, file);
}

void RenderIntoCache(const vector<const Track*>& tracks) {
    std::atomic<size_t> next = 0;
    auto work = [&] {
        for (size_t i; (i = next++) < tracks.size();) {
            Stereo sound = At(tracks[i]->name, tracks[i]->make);
            Put(CachedFile(*tracks[i]), [&](const fs::path& draft) { WriteOgg(draft, sound); });
        }
    };
    const char* jobs = getenv("CMAKE_BUILD_PARALLEL_LEVEL");
    vector<std::future<void>> workers(std::max<int>(1, jobs ? atoi(jobs) : std::thread::hardware_concurrency()));
    for (auto& worker : workers) worker = std::async(std::launch::async, work);
    for (auto& worker : workers) worker.get();
}
}

void Build(const vector<Track>& tracks, const fs::path& folder) {
    vector<const Track*> missing;
    for (const Track& track : tracks)
        if (!fs::exists(CachedFile(track))) missing.push_back(&track);
    if (!missing.empty()) printf("rendering %zu of %zu sounds\n", missing.size(), tracks.size());
    RenderIntoCache(missing);

    for (const Track& track : tracks) {
        fs::path cached = CachedFile(track), file = folder / track.FileName();
        if (!fs::exists(file) || ReadFile(file) != ReadFile(cached))
            Put(file, [&](const fs::path& draft) { fs::copy_file(cached, draft); });
    }
    for (const fs::path& file : vector<fs::path>(fs::directory_iterator(folder), {}))
        if (file.extension() == ".ogg" && !std::ranges::count(tracks, file.stem().string(), &Track::name))
            fs::remove(file);
}
