#pragma once

// Makes and removes objects whose layout is named by data. Those marked Poolable go through the pool.
namespace ResourceManager {

// The layout is the path's last part. A missing one, or a path that leads outside, is logged once and gives none.
Object* Instantiate(string_view path, Object* parent = nullptr, std::optional<Vec3> start = {});
void Destroy(Object* go, float delay = 0);  // a pooled one is parked at once

}
