/*
 * Walks the object tree, sorts what is visible and draws it from below to above. Collect turns
 * renderers into items and places each in a group through an entry; Visit then goes through the
 * sorted entries and enters a nested group where its own entry stands. DrawWorld and
 * VisibleInWorld share the one sorter and its lists, so a visit must not start another Run.
 */
#include "engine/world/world.h"

#include "engine/ui/layers.h"
#include "engine/world/camera.h"
#include "engine/world/renderer.h"

namespace {
struct Item {
    const Renderer* renderer;
    Matrix matrix;
    float alpha;
};

// A renderer or a group, among the others of its group.
struct Entry {
    int group, order;
    float depth;
    int sequence;
    int item, opens;  // one of them is -1
    bool operator<(const Entry& other) const {
        if (group != other.group) return group < other.group;
        if (order != other.order) return order < other.order;
        // The greater depth comes first: what stands higher in the world is drawn earlier and lies
        // behind. The sequence settles ties by the order in the tree.
        return depth != other.depth ? depth > other.depth : sequence < other.sequence;
    }
};

class Sorter {
public:
    // Calls visit(item) from below. others, if given, gets the objects that draw nothing.
    void Run(auto visit, vector<Object*>* others = nullptr) {
        _items.clear();
        _entries.clear();
        _groups = 0;
        _others = others;
        _view = &Camera::View();
        for (Object* root : {&SceneRoot(), &KeptRoot()})
            for (Object* object : root->Children()) Collect(*object, {}, 1, 0);
        // The check spares the sort when the tree already gives the right order.
        if (!std::is_sorted(_entries.begin(), _entries.end())) std::sort(_entries.begin(), _entries.end());
        Visit(0, visit);
    }

private:
    void Enter(int group, int order, float y, int item, int opens) {
        // Height counts in the outermost group only. A y that is not a number becomes 0, since it
        // would break the ordering that std::sort relies on.
        _entries.push_back({group, order, group || std::isnan(y) ? 0 : y, int(_entries.size()), item, opens});
    }
    void Collect(Object& object, const Matrix& above, float alpha, int group) {
        // Alphas multiply on the way down: 0.5 inside 0.5 gives 0.25. At 0 the whole branch is
        // left out.
        alpha *= object.alpha;
        if (!object.IsActive() || alpha <= 0 || BeginsCanvas(object)) return;
        const auto& visuals = object.visuals;
        Matrix matrix = above * object.LocalMatrix();
        if (visuals.group) {
            // The group's own entry still belongs to the outer group. Only after it does group
            // change, so this object's renderers and all below it land inside.
            Enter(group, visuals.group->order, matrix.origin.y, -1, ++_groups);
            group = _groups;
        }
        if (_others && !visuals.renderer) _others->push_back(&object);
        // A hidden layer hides this object's renderers but not its parts, which have layers of
        // their own.
        for (Renderer* each = visuals.renderer; each && _view->ShowsLayer(object.layer); each = each->next) {
            Enter(group, each->order, matrix.origin.y, int(_items.size()), -1);
            _items.push_back({each, matrix, alpha});
        }
        // A world canvas draws its parts itself, so going on would draw their renderers a second
        // time.
        if (visuals.hasWorldCanvas) return;
        for (Object* part : object.Children()) Collect(*part, matrix, alpha, group);
    }
    void Visit(int group, auto& visit) {
        // Entries of one group lie side by side, since group is the first thing compared.
        auto entry = std::ranges::lower_bound(_entries, group, {}, &Entry::group);
        for (; entry != _entries.end() && entry->group == group; ++entry)
            if (entry->item >= 0) visit(_items[entry->item]);
            else Visit(entry->opens, visit);
    }

    vector<Item> _items;
    vector<Entry> _entries;
    int _groups = 0;
    vector<Object*>* _others = nullptr;
    const CameraView* _view = nullptr;
} sorter;
}

void DrawWorld(Drawing& drawing) {
    const CameraView& view = Camera::View();
    Painter painter{&drawing, view.Pixels()};
    if (view.background != Black) painter.Fill(painter.clip, view.background);
    painter.world = Camera::ToScreen();
    const Matrix fromUnits = Matrix::Of({}, 0, {1 / unitsPerWorldUnit, -1 / unitsPerWorldUnit});
    sorter.Run([&](const Item& item) {
        // Read from the right: units with y down become world units, then the object's matrix
        // places them, then the camera turns them into pixels.
        painter.matrix = painter.world * item.matrix * fromUnits;
        // Set anew for each item, or the alpha of one would carry over to the next.
        painter.tint = item.renderer->color;
        painter.tint.a *= item.alpha;
        item.renderer->Draw(painter);
    });
}

// Adds the parts of a world canvas, which Collect does not enter.
static void AddAllBelow(const Object& object, vector<Object*>& visible) {
    for (Object* part : object.Children()) {
        if (!part->IsActive() || part->alpha <= 0) continue;
        visible.push_back(part);
        AddAllBelow(*part, visible);
    }
}

vector<Object*> VisibleInWorld() {
    vector<Object*> visible;
    auto add = [&](const Item& item) {
        Object& object = item.renderer->object;
        // An object with several renderers comes up once for each; counting the first alone lists
        // it once.
        if (item.renderer != object.visuals.renderer) return;
        visible.push_back(&object);
        if (object.visuals.hasWorldCanvas) AddAllBelow(object, visible);
    };
    // Objects without a renderer are added during the walk and so stand before the drawn ones,
    // which follow from below.
    sorter.Run(add, &visible);
    return visible;
}
