#pragma once
#include <fluidsynth.h>

#include <memory>

#include "tools/sound/signal/wave.h"

// One instrument of the soundfont, by its General MIDI number.
class FontInstrument {
public:
    static constexpr char file[] = "/usr/share/sounds/sf3/FluidR3Mono_GM.sf3";
    static constexpr size_t block = 64;  // samples

    explicit FontInstrument(int program);

    void Press(int key, double force);
    void Release(int key);
    void Bend(double semitones);
    void Swell(double level);
    void AppendBlock(Wave& wave);

private:
    std::unique_ptr<fluid_settings_t, void (*)(fluid_settings_t*)> _settings{nullptr, delete_fluid_settings};
    std::unique_ptr<fluid_synth_t, void (*)(fluid_synth_t*)> _synth{nullptr, delete_fluid_synth};
};
