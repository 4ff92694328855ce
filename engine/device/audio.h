#pragma once
#include "engine/scene/type.h"

// Plays sounds/NAME.ogg, or one of its variations NAME_1, NAME_2 ...: never the same twice in a row.
// It falls silent when it is hidden. A missing sound is logged once.
class AudioSource : public Component {
public:
    string clip;
    float volume = 1, pitch = 1;  // may change while it plays
    bool loop = false;

    void Play();  // its clip, from the start
    void PlayOneShot(string_view name, float loudness = 1);  // on top of what it plays
    void Stop();
    bool IsPlaying() const;

protected:
    void Bind(Binder& bind) override;

private:
    void AfterUpdate() override;
    void Disabled() override { Stop(); }
};

namespace Audio {
void Open();  // the loudspeaker; without it sounds run their time in silence
void Close();
bool Has(string_view name);
}
