#pragma once
#include "engine/scene/type.h"

// Plays sounds/NAME.ogg, or one of its variations NAME_1, NAME_2 ...: never the same twice in a row.
// At most three of one name sound at once, 60 ms apart. Music fades in and out.
// It falls silent when it is hidden. A missing sound is logged once.
class AudioSource : public Component {
public:
    string clip;
    float volume = 1;  // may change while it plays
    float pitch = 1;
    bool loop = false;

    void Play();                                             // its clip, from the start
    void PlayOneShot(string_view name, float loudness = 1);  // on top of what it plays
    void Stop();
    bool IsPlaying() const;

protected:
    void Bind(Binder& bind) override;

private:
    void AfterUpdate() override;
    void Disabled() override { Stop(); }
    void Start(string_view name, float loudness, bool isOwn);

    struct Voice {
        double end;  // in real time
        float loudness, toldVolume;
        bool isOwn;   // its clip, not a one-shot
        uint64_t id;  // at the loudspeaker
    };
    vector<Voice> _voices;
};

namespace Audio {
void Open();                // the loudspeaker; without it sounds run their time in silence
void Pause(bool isPaused);  // the loudspeaker alone
void Close();
bool Has(string_view name);
}
