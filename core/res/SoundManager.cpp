#include "core/res/SoundManager.h"

#include "core/PlayerOptionManager.h"
#include "core/res/ResourceManager.h"

COMPONENT(SoundManager);

int RisingSeries::NextStep() {
    static constexpr int rise[] = {1, 2, 3, 4, 5, 6, 7, 8};
    static constexpr int wander[] = {6, 5, 4, 5, 6, 4, 5, 4, 6, 5, 4};
    if (Time::realNow - _lastStep > 0.4) _count = 0;
    if (Time::realNow - _lastStep >= 0.06) {
        _lastStep = Time::realNow;
        _count++;
    }
    size_t index = _count - 1;
    return index < std::size(rise) ? rise[index] : wander[(index - std::size(rise)) % std::size(wander)];
}

Ref<AudioSource> SoundManager::PlaySound(string_view soundName) {
    AudioSource* source = Prepare(soundName);
    if (source) source->Play();
    return source;
}

Ref<AudioSource> SoundManager::PlaySoundOneShop(string_view soundName) {
    AudioSource* source = Prepare(soundName);
    if (source) source->PlayOneShot(source->clip);
    return source;
}

Ref<AudioSource> SoundManager::PlaySound(const SoundData& soundData) {
    if (soundData.soundType != SoundType::BGM) return isCutSceneStarted ? nullptr : &SetAudio(soundData);
    SetAudio(soundData);
    return nullptr;
}

void SoundManager::PlaySoundVoiceAsync(string_view soundName, Action<AudioSource&> OnComplete) {
    auto soundData = ResourceManager::Load<SoundData>(soundName);
    if (soundData && OnComplete) OnComplete(SetAudio(*soundData));
}

AudioSource* SoundManager::Prepare(string_view soundName) {
    const SoundData* soundData = soundDatas.Find(soundName);
    if (!soundData) {
        auto loaded = ResourceManager::Load<SoundData>(soundName);
        if (!loaded) {
            ReportMissing(Text("there is no sound {0}", soundName));
            return nullptr;
        }
        soundData = &(soundDatas[soundName] = *loaded);
    }
    return soundData->soundType == SoundType::BGM || _sfxVolume > 0 ? &Prepare(*soundData) : nullptr;
}

AudioSource& SoundManager::Prepare(const SoundData& soundData) {
    if (soundData.soundType == SoundType::BGM) StopBgmSound();  // it fades out while the new piece fades in
    AudioSource& source = GetAudioSource(soundData.soundType);
    source.clip = soundData.isSeries ? Text("{0}_{1}", soundData.audioClip, _series.NextStep()) : soundData.audioClip;
    source.volume = GetVolume(soundData.soundType);
    if (auto* ear = soundData.is3DSound ? Object::FindAny<Camera>() : nullptr)
        source.volume /= std::max((ear->object.WorldPosition() - source.object.WorldPosition()).Length(), 1.f);
    source.loop = soundData.isLoop;
    source.pitch = soundData.pitch;
    return source;
}

AudioSource& SoundManager::SetAudio(const SoundData& soundData) {
    AudioSource& source = Prepare(soundData);
    source.Play();
    return source;
}

AudioSource* SoundManager::GetAudioSourceLoop(SoundType soundType) {
    auto& sources = audioSources[soundType];
    return sources.empty() ? nullptr : &*sources.front();
}

AudioSource& SoundManager::GetAudioSource(SoundType soundType) {
    auto& sources = audioSources[soundType];
    for (auto& source : sources)
        if (!source->IsPlaying()) return *source;
    return *sources.emplace_back(&Object::Create("Audio Source", &object).Add<AudioSource>());
}

void SoundManager::Stop(SoundType soundType) {
    for (auto& source : audioSources[soundType]) source->Stop();
}

void SoundManager::ClearAllSound() {
    for (auto type : {SoundType::BGM, SoundType::SFX, SoundType::SFX_LOOP}) Stop(type);
}

void SoundManager::SetCutSceneSound(bool isCutSceneStart) {
    isCutSceneStarted = isCutSceneStart;
    for (auto& source : audioSources[SoundType::BGM]) source->volume = isCutSceneStart ? 0 : _bgmVolume;
}

void SoundManager::HangleOnChangedAudioSound(SoundType changeSoundType) {
    for (auto& source : audioSources[changeSoundType]) source->volume = GetVolume(changeSoundType);
}

void SoundManager::bgmVolume(float volume) {
    if (std::exchange(_bgmVolume, volume) != volume) HangleOnChangedAudioSound(SoundType::BGM);
}

void SoundManager::sfxVolume(float volume) {
    if (std::exchange(_sfxVolume, volume) == volume) return;
    HangleOnChangedAudioSound(SoundType::SFX);
    HangleOnChangedAudioSound(SoundType::SFX_LOOP);
}

void SoundManager::SetAllSoundVolume(float volume) {
    bgmVolume(volume);
    sfxVolume(volume);
}

void SoundManager::SetAllSoundVolumeGetValue() {
    bgmVolume(PlayerOptionManager::instance->GetBgmVolume());
    sfxVolume(PlayerOptionManager::instance->GetSfxVolume());
}
