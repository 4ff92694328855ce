#pragma once

struct SoundData;
struct Template;

// Makes and removes objects whose layout is named by data. Those marked Poolable go through the pool.
namespace ResourceManager {

// None when there is no such thing. A template is named by the path's last part; a path that leads outside names none.
template <class T> std::optional<T> Load(string_view path);
template <> std::optional<Template> Load(string_view path);
template <> std::optional<Sprite> Load(string_view path);
template <> std::optional<SoundData> Load(string_view path);

// Only a pooled object is put at `start`. A missing layout is logged once and gives none.
Object* Instantiate(string_view path, Object* parent = nullptr, std::optional<Vec3> start = {});
Object* Instantiate(const Template& original, Object* parent = nullptr, std::optional<Vec3> start = {});
void Destroy(Object* go, float delay = 0);  // a pooled one is parked at once

// Nothing in the game calls these yet.
Object* InstantiatePosition(const auto& what, Vec3 startPosition) { return Instantiate(what, nullptr, startPosition); }
Object* InstantiatePosition(const auto& what, const Object& start) {
    return Instantiate(what, nullptr, start.WorldPosition());
}

}
