#include "engine/device/audio.h"

#include <map>
#include <random>

#include "engine/device/speaker.h"

COMPONENT(AudioSource);

namespace {
struct Take {
    string file;
    double seconds;
};

// From the file's first and last page, so that nothing is decoded that is not heard.
double LengthOf(const string& file) {
    string bytes = Files::Read(file).value_or("");
    size_t format = bytes.find("\1vorbis"), last = bytes.rfind("OggS");
    if (format == string::npos || last == string::npos || std::max(format, last) + 16 > bytes.size()) return 0;
    uint32_t rate;
    int64_t samples;
    std::memcpy(&rate, &bytes[format + 12], sizeof rate);
    std::memcpy(&samples, &bytes[last + 6], sizeof samples);
    return rate ? double(samples) / rate : 0;
}

// All variations of one name.
class Sound {
public:
    static Sound& Named(string_view name) {
        static std::map<string, Sound, std::less<>> all;
        auto found = all.find(name);
        return found != all.end() ? found->second : all.emplace(name, Sound(name)).first->second;
    }
    bool Exists() const { return !_takes.empty(); }

    const Take& Next() {
        static std::minstd_rand chance;  // not the game's: turning the sound off must not change a draw
        if (_takes.size() > 1) _last = (_last + 1 + chance() % (_takes.size() - 1)) % _takes.size();
        return _takes[_last];
    }

    // A crowd of blows would only be noise: three of a kind at once, and not in the same moment.
    bool Admit(double seconds) {
        if (Time::realNow < _started) _ends.clear();  // the game has begun anew
        std::erase_if(_ends, [](double end) { return end <= Time::realNow; });
        if (_ends.size() >= 3 || (!_ends.empty() && Time::realNow < _started + 0.06)) return false;
        _started = Time::realNow;
        _ends.push_back(_started + std::min(seconds, 0.25));  // its tail is in nobody's way
        return true;
    }

private:
    explicit Sound(string_view name) {
        if (Add(Text("sounds/{0}.ogg", name))) return;
        while (Add(Text("sounds/{0}_{1}.ogg", name, _takes.size() + 1))) {}
    }
    bool Add(const string& path) {
        string file = Files::FindContent(path);
        if (!file.empty()) _takes.push_back({file, LengthOf(file)});
        return !file.empty();
    }

    vector<Take> _takes;
    size_t _last = 0;
    vector<double> _ends;
    double _started = 0;
};
}

bool Audio::Has(string_view name) { return Sound::Named(name).Exists(); }

void AudioSource::Play() {
    for (auto& voice : _voices)
        if (voice.isOwn) Speaker::Stop(voice.id);
    std::erase_if(_voices, [](auto& voice) { return voice.isOwn; });
    Start(clip, 1, true);
}
void AudioSource::PlayOneShot(string_view name, float loudness) { Start(name, loudness, false); }

void AudioSource::Start(string_view name, float loudness, bool isOwn) {
    Sound& sound = Sound::Named(name);
    if (!sound.Exists()) return LogOnce(Text("there is no sound {0}", name));
    if (!IsActive()) return;
    const Take& take = sound.Next();
    bool loops = isOwn && loop, isLong = take.seconds > 15;
    float speed = isLong || !(pitch > 0) ? 1 : std::clamp(pitch, 0.25f, 4.f);
    if (!loops && !isLong && !sound.Admit(take.seconds / speed)) return;
    double end = loops ? INFINITY : Time::realNow + take.seconds / speed;
    _voices.push_back({end, loudness, isOwn, Speaker::Play({take.file, volume * loudness, speed, loops, isLong})});
}

void AudioSource::Stop() {
    for (auto& voice : std::exchange(_voices, {})) Speaker::Stop(voice.id);
}

bool AudioSource::IsPlaying() const {
    return Any(_voices, [](auto& voice) { return voice.end > Time::realNow; });
}

void AudioSource::AfterUpdate() {
    std::erase_if(_voices, [](auto& voice) { return voice.end <= Time::realNow; });
    if (std::exchange(_toldVolume, volume) == volume) return;
    for (auto& voice : _voices) Speaker::SetVolume(voice.id, volume * voice.loudness);
}

void AudioSource::Bind(Binder& bind) {
    bind("clip", clip);
    bind("volume", volume);
    bind("pitch", pitch);
    bind("loop", loop);
}
