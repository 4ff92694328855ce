#include "core/res/PoolManager.h"

#include "core/util/Objects.h"

COMPONENT(Poolable);
COMPONENT(PoolManager);

void PoolManager::Init() {
    if (!_root) _root = &Object::Create("@Pool_Root", &object);
}

PoolManager::Pool& PoolManager::PoolOf(string_view layout) {
    Pool& pool = _pool[layout];
    if (!pool.Root) {
        Init();
        pool.Root = &Object::Create(Text("{0}_Root", layout), _root);
        pool.Root->SetActive(false);
    }
    return pool;
}

// Below the hidden root, so that it wakes only when it stands in its place.
static Poolable& Create(string_view layout, Object& root) {
    return Util::GetOrAddComponent<Poolable>(Make(layout, &root));
}

Object& PoolManager::Pop(string_view layout, Object* parent, std::optional<Vec3> start) {
    Pool& pool = PoolOf(layout);
    Poolable* poolable = nullptr;
    for (; !poolable && !pool.parked.empty(); pool.parked.pop_back()) poolable = pool.parked.back();
    if (poolable) poolable->object.HandOut();
    else poolable = &Create(layout, *pool.Root);

    Object& taken = poolable->object;
    poolable->IsUsing = true;
    taken.SetActive(false);
    taken.SetParent(parent);
    if (start) taken.SetWorldPosition(*start);
    taken.SetActive(true);
    return taken;
}

void PoolManager::Push(Object& used) {
    auto* poolable = used.Get<Poolable>();
    if (!_pool.Contains(used.name)) used.name = Extension::DeleteClone(used.name);
    if (!poolable || !_pool.Contains(used.name)) return used.Destroy();
    if (!std::exchange(poolable->IsUsing, false)) return;  // parked twice, it would go to two owners
    poolable->IsInit = false;
    used.SetActive(false);
    Pool& pool = PoolOf(used.name);
    used.SetParent(pool.Root);
    pool.parked.push_back(poolable);
}

void PoolManager::CreatePool(string_view layout, int count) {
    for (Object& root = *PoolOf(layout).Root; count > 0; --count) Push(Create(layout, root).object);
}

std::optional<Template> PoolManager::GetOriginal(string_view name) const {
    return _pool.Contains(name) ? std::optional(Template{string(name)}) : std::nullopt;
}

void PoolManager::ClearPool(string_view name) {
    if (Pool* pool = _pool.Find(name)) pool->Root->Destroy();
    _pool.Remove(name);
}

void PoolManager::Clear() {
    for (auto& [layout, pool] : _pool) pool.Root->Destroy();
    _pool.Clear();
}
