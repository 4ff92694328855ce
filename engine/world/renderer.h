#pragma once
#include "engine/draw/lettering.h"
#include "engine/scene/type.h"

// Anything that draws itself: in the world at its object's place, or on a canvas at the middle of its object's box.
// In the world higher orders lie on top, and of equal ones what stands lower.
class Renderer : public Component {
public:
    int order = 0;
    Color color;                                          // the painter comes tinted with it
    Renderer* next = nullptr;                             // of the same object
    virtual void Draw(const Painter& painter) const = 0;  // engine/draw/painter.h: in units, y down

protected:
    Renderer();
    void Bind(Binder& bind) override;
};

// All below it is sorted among itself, by order and then as in the tree, and lies among the others as one.
class SortingGroup : public Component {
public:
    int order = 0;
    SortingGroup() { object.visuals.group = this; }

protected:
    void Bind(Binder& bind) override;
};

class SpriteRenderer : public Renderer {
public:
    Sprite sprite;
    bool flipX = false, isAdditive = false;
    void Draw(const Painter& painter) const override;

protected:
    void Bind(Binder& bind) override;

private:
    mutable Sprite _found;
    mutable const Picture* _picture = nullptr;
};

// Boxes and widgets in the world, around its object's place: a bar over a head. They take no touches.
class WorldCanvas : public Renderer {
public:
    WorldCanvas() { object.visuals.hasWorldCanvas = true; }
    void Draw(const Painter& painter) const override;
};
