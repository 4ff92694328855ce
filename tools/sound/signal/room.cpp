/*
 * Makes the echo of a sound, without the sound itself. EchoOf delays the input, sends each side
 * through its own Entrance into a ring of Paths, and writes what they give over the delayed input,
 * sample by sample.
 */
#include "tools/sound/signal/room.h"

#include "tools/sound/signal/filter.h"

namespace {
class Delay {
public:
    explicit Delay(double milliseconds) : _cells(std::max<size_t>(1, Samples(milliseconds / 1000))) {}
    // This is what went in _cells.size() calls ago, so it must be read before In overwrites it.
    double Out() const { return _cells[_at]; }
    void In(double sample) {
        _cells[_at] = sample;
        if (++_at == _cells.size()) _at = 0;
    }

private:
    vector<double> _cells;
    size_t _at = 0;
};

// Takes away rumble and hiss, and blurs the first echoes.
class Entrance {
public:
    Entrance(double brightest, double stretch) : _roof(brightest * 1.4, .6) {
        for (double milliseconds : {5.3, 7.9, 12.7, 17.1}) _blurs.emplace_back(milliseconds * stretch);
    }
    double operator()(double sample) {
        sample = _roof(_floor(sample).high).low;
        for (Delay& blur : _blurs) {
            // Each blur lets all frequencies through equally loud and only spreads them in time.
            double old = blur.Out(), stored = sample + .6 * old;
            blur.In(stored);
            sample = old - .6 * stored;
        }
        return sample;
    }

private:
    Filter _floor{190, .6}, _roof;
    vector<Delay> _blurs;
};

// A way from wall to wall.
struct Path {
    Delay delay;
    double kept, dulled = 0;
    double Out() const { return dulled * kept; }
};
}

// Eight paths feed each other; the even ones are heard on the left.
Stereo Room::EchoOf(const Stereo& sound) const {
    vector<Path> paths;
    // Each trip loses its share of 60 dB: with size 1 and 1.6 seconds, the path of 31.3 ms loses
    // about 1.17 dB and keeps .87.
    for (double milliseconds : {31.3, 37.9, 43.1, 50.9, 58.7, 66.1, 73.3, 81.7})
        paths.push_back({Delay(milliseconds * size), FromDb(-60 * milliseconds * size / 1000 / seconds)});
    Entrance left(brightest, 1), right(brightest, 1.07);
    double dullness = std::exp(-tau * brightest / sampleRate);

    Stereo echo;
    echo.Add(sound, .018 * size);
    echo.Resize(sound.Size() + Samples(seconds * 1.1 + .1));
    for (size_t i = 0; i < echo.Size(); i++) {
        double entering[] = {left(echo.left[i]), right(echo.right[i])}, heard[2] = {}, sum = 0;
        for (Path& path : paths) {
            path.dulled = std::lerp(path.delay.Out(), path.dulled, dullness);
            sum += path.Out();
        }
        for (size_t n = 0; n < paths.size(); n++) {
            double weight = n & 2 ? -.5 : .5;
            heard[n % 2] += paths[n].Out() * weight;
            // Taking a quarter of the sum, 2 divided by 8 paths, from each path keeps their energy
            // unchanged, so only kept and the dulling make it fade. Another number of paths needs
            // another divisor.
            paths[n].delay.In(paths[n].Out() - sum / 4 + entering[n % 2] * weight);
        }
        echo.left[i] = heard[0];
        echo.right[i] = heard[1];
    }
    return echo;
}
