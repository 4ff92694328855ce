#include "tools/sound/measures/pictures.h"

#include <png.h>

#include "tools/sound/measures/spectrum.h"

namespace {
constexpr double lowestHertz = 60, highestHertz = 16000;

struct Tile {
    int left, top, width, height;
};

class Picture {
public:
    Picture(int width, int height) : _width(width), _height(height), _pixels(width * height * 3, 16) {}

    void Draw(const Stereo& sound, double seconds, Tile tile) {
        Wave wave = Mono(sound);
        int waveHeight = tile.height / 4;
        double samplesPerColumn = seconds * sampleRate / tile.width;
        tile.width = std::min(tile.width, int(wave.size() / samplesPerColumn));
        DrawWave(wave, samplesPerColumn, {tile.left, tile.top, tile.width, waveHeight});
        DrawSpectrum(wave, samplesPerColumn, {tile.left, tile.top + waveHeight, tile.width, tile.height - waveHeight});
    }

    void Save(const fs::path& file) const {
        png_image image{.version = PNG_IMAGE_VERSION,
                        .width = png_uint_32(_width),
                        .height = png_uint_32(_height),
                        .format = PNG_FORMAT_RGB};
        if (!png_image_write_to_file(&image, file.c_str(), 0, _pixels.data(), 0, nullptr))
            throw std::runtime_error(file.string() + " cannot be written");
    }

private:
    void Put(int x, int y, std::array<double, 3> colour) {
        for (int i = 0; i < 3; i++) _pixels[(y * _width + x) * 3 + i] = uint8_t(std::clamp(colour[i], 0., 255.));
    }

    void DrawWave(const Wave& wave, double samplesPerColumn, Tile tile) {
        for (int x = 0; x < tile.width; x++) {
            auto from = wave.begin() + size_t(x * samplesPerColumn);
            double reach = std::max(.5, PeakOf({from, from + size_t(samplesPerColumn)}) * tile.height / 2.);
            for (int y = 0; y < tile.height; y++)
                if (std::fabs(y - tile.height / 2.) <= reach) Put(tile.left + x, tile.top + y, {224, 179, 84});
        }
    }

    void DrawSpectrum(const Wave& wave, double samplesPerColumn, Tile tile) {
        size_t size = samplesPerColumn > 1000 ? 8192 : 2048;
        auto hertzAt = [&](int y) { return highestHertz * std::pow(lowestHertz / highestHertz, 1. * y / tile.height); };
        vector<double> powers;
        double strongest = 1e-9;
        for (int x = 0; x < tile.width; x++) {
            vector<double> spectrum = SpectrumAt(wave, size_t(x * samplesPerColumn), size);
            auto entryAt = [&](int y) { return spectrum.begin() + size_t(hertzAt(y) * size / sampleRate); };
            for (int y = 0; y < tile.height; y++) {
                powers.push_back(*std::max_element(entryAt(y + 1), entryAt(y) + 1) *
                                 hertzAt(y));  // high tones are thin
                strongest = std::max(strongest, powers.back());
            }
        }
        for (int x = 0; x < tile.width; x++)
            for (int y = 0; y < tile.height; y++) {
                double heat = std::max(0., 1 + ToDb(powers[x * tile.height + y] / strongest) / 100);
                bool isDot = x % 8 == 0 && int(std::log10(hertzAt(y))) != int(std::log10(hertzAt(y + 1)));
                if (isDot) Put(tile.left + x, tile.top + y, {120, 120, 120});
                else
                    Put(tile.left + x, tile.top + y,
                        {420 * heat, 460 * heat * heat - 40, 500 * heat * heat * heat - 200});
            }
    }

    int _width, _height;
    vector<uint8_t> _pixels;
};
}

void WritePictures(const vector<Measured>& all, const fs::path& folder) {
    constexpr int columns = 6, rows = 4, width = 280, height = 240, gap = 6;
    constexpr double tileSeconds = 1.4;
    vector<const Measured*> effects;
    for (const Measured& each : all) {
        if (!each.track->score) {
            effects.push_back(&each);
            continue;
        }
        Picture picture(columns * width, 500);
        picture.Draw(each.sound, each.sound.Seconds(), {0, 0, columns * width, 500});
        picture.Save(folder / ("sound." + each.track->name + ".png"));
    }
    for (size_t next = 0, number = 1; next < effects.size(); number++) {
        fs::path file = folder / ("sound.effects-" + std::to_string(number) + ".png");
        printf("%s", file.c_str());
        Picture sheet(columns * width, rows * height);
        for (int place = 0; place < columns * rows && next < effects.size(); place++, next++) {
            Tile tile{place % columns * width, place / columns * height, width - gap, height - gap};
            sheet.Draw(effects[next]->sound, tileSeconds, tile);
            printf("%s%s", tile.left ? " " : "\n  ", effects[next]->track->name.c_str());
        }
        puts("");
        sheet.Save(file);
    }
}
