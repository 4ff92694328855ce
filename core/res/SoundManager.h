#pragma once

ENUM(SoundType, BGM, SFX, SFX_LOOP);
ENUM(SoundName, BGM, HitSound, PageSound, RangeSound, RoulletSound, SwordEnchantSound, UpgradeStartSound);

// The steps of a held button: they rise once, then wander in the middle. A rest starts them anew.
class RisingSeries {
public:
    int NextStep();  // 1 to 8; the same again within the same moment

private:
    size_t _count = 0;
    double _lastStep = -INFINITY;
};

// Plays every sound by its name, at the player's volumes. An idle source is used again.
class SoundManager : public Singleton<SoundManager> {
public:
    // None when there is no such sound, or when it is an effect and effects are off.
    Ref<AudioSource> PlaySound(string_view soundName);
    Ref<AudioSource> PlaySoundOneShop(string_view soundName);  // overlaps what its source plays next
    void StopBgmSound() { Stop(SoundType::BGM); }
    void StopLoopSound() { Stop(SoundType::SFX_LOOP); }

    // Volumes go from 0 to 1, and reach what is playing at once.
    float GetVolume(SoundType soundType) const { return soundType == SoundType::BGM ? _bgmVolume : _sfxVolume; }
    void SetBgmVolume(float volume);
    void SetSfxVolume(float volume);
    void SetAllSoundVolume(float volume);
    void SetAllSoundVolumeGetValue();  // as the player's options say

private:
    void Created() override { SetAllSoundVolumeGetValue(); }
    AudioSource* Prepare(string_view soundName);
    AudioSource& GetAudioSource(SoundType soundType);
    void Apply(SoundType soundType, float volume);
    void Stop(SoundType soundType);

    float _bgmVolume = 0, _sfxVolume = 0;
    RisingSeries _series;
    Map<SoundType, vector<Ref<AudioSource>>> audioSources;
};
