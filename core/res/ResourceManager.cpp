#include "core/res/ResourceManager.h"

#include "core/res/PoolManager.h"
#include "core/res/SoundManager.h"
#include "engine/draw/atlas.h"

template <> std::optional<Template> ResourceManager::Load(string_view path) {
    string_view layout = path.substr(path.rfind('/') + 1);
    if (!Files::IsInside(path) || !HasLayout(layout)) return {};
    return Template{string(layout)};
}

template <> std::optional<Sprite> ResourceManager::Load(string_view path) {
    return Atlas::Find(path) ? std::optional(Sprite{string(path)}) : std::nullopt;
}

template <> std::optional<SoundData> ResourceManager::Load(string_view path) {
    static const Map<string_view, SoundData> unusual = {
        {"BGM", {.soundType = SoundType::BGM, .isLoop = true}},
        {"Lobby", {.soundType = SoundType::BGM, .isLoop = true}},
        {"RangeLoopSound", {.soundType = SoundType::SFX_LOOP, .isLoop = true}},
        {"LevelUpSound", {.isSeries = true}},
    };
    if (!Audio::Has(path)) return {};
    SoundData sound = unusual.Get(path);
    sound.audioClip = path;
    return sound;
}

Object* ResourceManager::Instantiate(string_view path, Object* parent, std::optional<Vec3> start) {
    if (auto original = Load<Template>(path)) return Instantiate(*original, parent, start);
    ReportMissing(Text("there is no layout {0}", path));
    return nullptr;
}

Object* ResourceManager::Instantiate(const Template& original, Object* parent, std::optional<Vec3> start) {
    if (LayoutHas(original.name, TypeOf<Poolable>())) return &PoolManager::instance->Pop(original.name, parent, start);
    return &Make(original.name, parent);
}

void ResourceManager::Destroy(Object* go, float delay) {
    if (!go) return;
    if (go->Get<Poolable>()) PoolManager::instance->Push(*go);
    else go->Destroy(delay);
}
