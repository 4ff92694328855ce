#include "tools/sound/measures/spectrum.h"

#include <complex>

static void Fourier(vector<std::complex<double>>& values) {
    size_t size = values.size();
    for (size_t i = 1, mirrored = 0; i < size; i++) {
        size_t bit = size / 2;
        for (; mirrored & bit; bit /= 2) mirrored ^= bit;
        mirrored ^= bit;
        if (i < mirrored) std::swap(values[i], values[mirrored]);
    }
    for (size_t half = 1; half < size; half *= 2) {
        std::complex<double> turn = 1, step = std::polar(1., -pi / half);
        for (size_t offset = 0; offset < half; offset++, turn *= step)
            for (size_t i = offset; i < size; i += 2 * half) {
                std::complex<double> turned = values[i + half] * turn;
                values[i + half] = values[i] - turned;
                values[i] += turned;
            }
    }
}

Wave Mono(const Stereo& sound) {
    Wave mono = sound.left;
    for (size_t i = 0; i < mono.size(); i++) mono[i] = (mono[i] + sound.right[i]) / 2;
    return mono;
}

vector<double> SpectrumAt(const Wave& wave, size_t middle, size_t size) {
    vector<std::complex<double>> values(size);
    for (size_t i = 0; i < size; i++)
        if (middle + i >= size / 2 && middle + i - size / 2 < wave.size())
            values[i] = wave[middle + i - size / 2] * std::sin(pi * i / size);
    Fourier(values);
    vector<double> power(size / 2);
    for (size_t i = 0; i < power.size(); i++) power[i] = std::norm(values[i]);
    return power;
}
