#pragma once

// Marks a layout whose objects come and go all the time: + Poolable
class Poolable : public Component {
public:
    bool IsUsing = true;  // false while it is parked
    bool IsInit = false;  // for whoever prepares it once; parking clears it
};

// What objects are copied from: a layout that exists.
struct Template {
    string name;
};

// Parks objects instead of destroying them, by the name of their layout. Parked ones survive scene changes.
class PoolManager : public Singleton<PoolManager> {
public:
    // The one parked last, or a new one. Without a parent it lies in the scene itself.
    Object& Pop(string_view layout, Object* parent = nullptr, std::optional<Vec3> start = {});
    template <class T> T& Pop(Object& parent) { return *Pop(TypeOf<T>().name, &parent).template Get<T>(); }
    void Push(Object& used);  // what belongs to no pool is destroyed

    void Init();  // makes "@Pool_Root"; the first pool does so too

    // Nothing in the game calls these yet.
    void CreatePool(string_view layout, int count);  // ahead of need
    std::optional<Template> GetOriginal(string_view name) const;
    void ClearPool(string_view name);
    void Clear();

private:
    struct Pool {
        Ref<Object> Root;
        vector<Ref<Poolable>> parked;
    };
    Pool& PoolOf(string_view layout);
    Map<string, Pool> _pool;
    Ref<Object> _root;
};
