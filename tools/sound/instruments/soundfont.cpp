#include "tools/sound/instruments/soundfont.h"

#include <mutex>

constexpr int bendRange = 12, expressionController = 11;

FontInstrument::FontInstrument(int program) {
    static std::mutex oneAtATime;  // the library sets itself up at its first use
    std::lock_guard lock(oneAtATime);
    _settings.reset(new_fluid_settings());
    fluid_settings_setnum(_settings.get(), "synth.sample-rate", sampleRate);
    fluid_settings_setnum(_settings.get(), "synth.gain", .6);
    fluid_settings_setint(_settings.get(), "synth.reverb.active", 0);
    fluid_settings_setint(_settings.get(), "synth.chorus.active", 0);
    fluid_settings_setint(_settings.get(), "synth.dynamic-sample-loading", 1);
    _synth.reset(new_fluid_synth(_settings.get()));
    if (fluid_synth_sfload(_synth.get(), file, 1) < 0) throw std::runtime_error(string(file) + " cannot be read");
    if (fluid_synth_program_change(_synth.get(), 0, program) != FLUID_OK)
        throw std::runtime_error("there is no instrument " + std::to_string(program));
    fluid_synth_set_interp_method(_synth.get(), -1, FLUID_INTERP_HIGHEST);
    fluid_synth_pitch_wheel_sens(_synth.get(), 0, bendRange);
}

void FontInstrument::Press(int key, double force) {
    fluid_synth_noteon(_synth.get(), 0, key, std::clamp(int(force * 127), 1, 127));
}

void FontInstrument::Release(int key) { fluid_synth_noteoff(_synth.get(), 0, key); }

void FontInstrument::Bend(double semitones) {
    fluid_synth_pitch_bend(_synth.get(), 0, std::clamp(int(8192 * (1 + semitones / bendRange)), 0, 16383));
}

void FontInstrument::Swell(double level) {
    fluid_synth_cc(_synth.get(), 0, expressionController, std::clamp(int(level * 127), 0, 127));
}

void FontInstrument::AppendBlock(Wave& wave) {
    float left[block], right[block];
    fluid_synth_write_float(_synth.get(), block, left, 0, 1, right, 0, 1);
    for (size_t i = 0; i < block; i++) wave.push_back(left[i] + right[i]);
}
