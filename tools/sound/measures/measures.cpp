#include "tools/sound/measures/measures.h"

#include "tools/sound/files/ogg.h"
#include "tools/sound/measures/spectrum.h"
#include "tools/sound/signal/filter.h"
#include "tools/sound/signal/loudness.h"

static Stereo OnAPhone(Stereo sound) {
    for (Wave* side : {&sound.left, &sound.right}) {
        KeepBetween(*side, 450, 9000);
        KeepBetween(*side, 450, 0);
    }
    return sound;
}

Measured::Measured(const Track& track, const fs::path& folder)
    : track(&track), sound(ReadOgg(folder / track.FileName())) {
    auto loudnessOf = track.score ? WholeLoudness : LoudestMoment;
    peak = ToDb(TruePeak(sound));
    loudness = loudnessOf(sound);
    phone = loudnessOf(OnAPhone(sound)) - loudness;
    MeasureSpectrum();
    MeasureShape();
}

void Measured::MeasureSpectrum() {
    constexpr size_t size = 8192;
    Wave heard = AsHeard(Mono(sound));
    vector<double> power(size / 2);
    for (size_t middle = 0; middle < heard.size() + size / 2; middle += size / 2)
        std::ranges::transform(power, SpectrumAt(heard, middle, size), power.begin(), std::plus());

    double total = 1e-12, weighted = 0, biting = 0;
    std::array<double, 18> bands{};
    for (size_t i = 0; i < power.size(); i++) {
        double hertz = i * sampleRate / size;
        total += power[i];
        weighted += power[i] * hertz;
        if (hertz > 2500 && hertz < 7000) biting += power[i];
        if (hertz > 45) bands.at(size_t(2 * std::log2(hertz / 45))) += power[i];
    }
    auto shareOf = [&](double part) { return std::max(-40., ToDb(part / total) / 2); };
    centre = weighted / total;
    strongest = (std::max_element(power.begin() + 1, power.end()) - power.begin()) * sampleRate / size;
    bite = shareOf(biting);
    std::ranges::transform(bands, colour.begin(), shareOf);
}

void Measured::MeasureShape() {
    constexpr double audible = .001;
    size_t first = 0, end = sound.Size();
    while (first < end && sound.LevelAt(first) < audible) first++;
    while (end > first && sound.LevelAt(end - 1) < audible) end--;
    silenceBefore = first / sampleRate;
    silenceAfter = (sound.Size() - end) / sampleRate;

    double highest = std::max(PeakOf(sound.left), PeakOf(sound.right));
    auto timeOf = [&](double share) {
        size_t i = 0;
        while (sound.LevelAt(i) < share * highest) i++;
        return i / sampleRate;
    };
    attack = timeOf(.8) - timeOf(.1);

    seam = 0;
    for (const Wave* side : {&sound.left, &sound.right}) {
        double usual = 1e-9;
        for (size_t i = 1; i < side->size(); i++) usual += std::fabs((*side)[i] - (*side)[i - 1]) / side->size();
        seam = std::max(seam, std::fabs(side->front() - side->back()) / usual);
    }
}

double Measured::Over(const Measured& music) const {
    double most = -INFINITY;
    for (size_t band = 0; band < colour.size(); band++)
        if (colour[band] > -30) most = std::max(most, colour[band] - music.colour[band]);
    return most + loudness - music.loudness;
}

double Measured::DistanceTo(const Measured& other) const {
    double squares = std::pow(std::log2(sound.Seconds() / other.sound.Seconds()) * .7, 2) +
                     std::pow(std::log2((attack + .005) / (other.attack + .005)) * .5, 2);
    for (size_t band = 0; band < colour.size(); band++)
        squares += std::pow((std::max(-25., colour[band]) - std::max(-25., other.colour[band])) / 10, 2);
    return std::sqrt(squares);
}

const Measured& Named(const vector<Measured>& all, const string& name) {
    for (const Measured& each : all)
        if (each.track->name == name) return each;
    throw std::runtime_error("there is no sound " + name);
}
