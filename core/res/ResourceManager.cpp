#include "core/res/ResourceManager.h"

#include "core/res/PoolManager.h"

Object* ResourceManager::Instantiate(string_view path, Object* parent, std::optional<Vec3> start) {
    string_view layout = path.substr(path.rfind('/') + 1);
    if (!Files::IsInside(path) || !HasLayout(layout)) {
        LogOnce(Text("there is no layout {0}", path));
        return nullptr;
    }
    if (LayoutHas(layout, TypeOf<Poolable>())) return &PoolManager::instance->Pop(layout, parent, start);
    Object& made = Make(layout, parent);
    if (start) made.SetWorldPosition(*start);
    return &made;
}

void ResourceManager::Destroy(Object* go, float delay) {
    if (!go) return;
    if (go->Get<Poolable>()) PoolManager::instance->Push(*go);
    else go->Destroy(delay);
}
