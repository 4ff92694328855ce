#pragma once

ENUM(SoundType, BGM, SFX, SFX_LOOP);
ENUM(SoundName, BGM, HitSound, PageSound, RangeSound, RoulletSound, SwordEnchantSound, UpgradeStartSound);

// A sound and how it is played: ResourceManager::Load<SoundData>(name).
struct SoundData {
    SoundType soundType = SoundType::SFX;
    string audioClip;
    float pitch = 1;
    bool isLoop = false;
    bool is3DSound = false;  // it grows fainter with its source's distance from the camera
    bool isSeries = false;   // its variations are the steps of a scale
};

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
    Ref<AudioSource> PlaySound(const SoundData& soundData);    // a button's: no effect plays during a cut scene
    void StopBgmSound() { Stop(SoundType::BGM); }
    void StopLoopSound() { Stop(SoundType::SFX_LOOP); }

    // Volumes go from 0 to 1, and reach what is playing at once.
    float bgmVolume() const { return _bgmVolume; }
    void bgmVolume(float volume);
    float sfxVolume() const { return _sfxVolume; }
    void sfxVolume(float volume);
    float GetVolume(SoundType soundType) const { return soundType == SoundType::BGM ? _bgmVolume : _sfxVolume; }
    void SetAllSoundVolume(float volume);
    void SetAllSoundVolumeGetValue();  // as the player's options say
    void HangleOnChangedAudioSound(SoundType changeSoundType);

    AudioSource& GetAudioSource(SoundType soundType);  // an idle one

    // Nothing in the game calls these yet.
    void PlaySoundVoiceAsync(string_view soundName, Action<AudioSource&> OnComplete);  // only for a listener
    void ClearAllSound();
    void SetCutSceneSound(bool isCutSceneStart);           // the music runs on in silence
    AudioSource* GetAudioSourceLoop(SoundType soundType);  // the first, idle or not

private:
    void Created() override { SetAllSoundVolumeGetValue(); }
    AudioSource* Prepare(string_view soundName);
    AudioSource& Prepare(const SoundData& soundData);
    AudioSource& SetAudio(const SoundData& soundData);
    void Stop(SoundType soundType);

    bool isCutSceneStarted = false;
    float _bgmVolume = 0, _sfxVolume = 0;
    RisingSeries _series;
    Map<SoundType, vector<Ref<AudioSource>>> audioSources;
    Map<string, SoundData> soundDatas;
};
