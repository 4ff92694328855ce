#include "core/res/PoolManager.h"

COMPONENT(Poolable);
COMPONENT(PoolManager);

PoolManager::Pool& PoolManager::PoolOf(string_view layout) {
    Pool& pool = _pool[layout];
    if (!pool.Root) {
        pool.Root = &Object::Create(Text("{0}_Root", layout), &object);
        pool.Root->SetActive(false);
    }
    return pool;
}

// Below the hidden root, so that it wakes only when it stands in its place.
static Poolable& Create(string_view layout, Object& root) {
    Object& made = Make(layout, &root);
    auto* poolable = made.Get<Poolable>();
    return poolable ? *poolable : made.Add<Poolable>();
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
    if (!poolable || !_pool.Contains(used.name)) return used.Destroy();
    if (!std::exchange(poolable->IsUsing, false)) return;  // parked twice, it would go to two owners
    poolable->IsInit = false;
    used.SetActive(false);
    Pool& pool = PoolOf(used.name);
    used.SetParent(pool.Root);
    pool.parked.push_back(poolable);
}

void PoolManager::Clear() {
    for (auto& [layout, pool] : _pool) pool.Root->Destroy();
    _pool.Clear();
}
