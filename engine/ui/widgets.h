#pragma once
#include "engine/draw/lettering.h"
#include "engine/scene/type.h"

// A finger or the mouse, in pixels from the screen's upper left.
struct Pointer {
    Vec2 position, start;
    Vec2 delta;  // since the last event
};

// What is seen and touched on the screen. All fields are plain: drawing looks at them, nobody announces a change.
class Widget : public Component {
public:
    Color color;
    Widget* next = nullptr;  // of the same object

    virtual Vec2 Wants(float) const { return {}; }  // the room it needs when it may be so wide
    virtual bool Arranged() { return false; }       // true when it has changed its parts
    virtual void DrawFrame(const Painter& painter) const;
    virtual void StyleContents(Painter&) const {}  // for itself and all below it
    virtual void Draw(const Painter&) const {}     // the origin is the middle of its box

    // A touch goes to the nearest object at or above the touched one that takes it, and so does a drag.
    enum class Gesture { Down, Up, Click, BeginDrag, Drag, EndDrag };
    virtual bool Takes(Gesture) const { return false; }  // asked for Down and BeginDrag
    virtual void Handle(Gesture, const Pointer&) {}

    Rect Area() const { return object.box.Area(); }  // its box, around the origin
    Rect Contents() const;                           // inside the padding

protected:
    Widget();
    void Bind(Binder& bind) override;
};

// A text wraps and shrinks until it fits into its box. The box's align says where it stands.
class Label : public Widget, public TextStyle {
public:
    string text;

    virtual string PlainText() const;        // as the player reads it
    Vec2 Wants(float width) const override;  // Wants(INFINITY): its measures on one line
    virtual bool IsCut() const;              // as last arranged
    void Draw(const Painter& painter) const override;

protected:
    void Bind(Binder& bind) override;
    virtual Lettering& Letters() const;
    Vec2 Alignment() const;
    mutable Lettering _lettering;
};

class Image : public Widget {
public:
    ENUM(Fit, inside, stretch, cover);
    ENUM(Fills, right, left, up, down, clockwise, counterclockwise);
    Sprite sprite;          // none shows nothing; "white" is a plain area
    Fit fit = Fit::inside;  // pictures with margins are always stretched
    float fillAmount = 1;
    Fills fills = Fills::right;  // round ones begin at the top
    bool isAdditive = false;

    Vec2 Wants(float width) const override;
    void Draw(const Painter& painter) const override;

protected:
    void Bind(Binder& bind) override;
};

// A sweep of light over its box.
class Shine : public Widget {
public:
    float seconds = 0.6f;
    float pause = -1;  // between sweeps; without one it sweeps once

    void Play();
    void Stop() { _start.reset(); }
    bool IsPlaying() const;
    void Draw(const Painter& painter) const override;

protected:
    void Bind(Binder& bind) override;

private:
    std::optional<double> _start;
};

// Puts its object and all below it on the screen, above all with a lower order, wherever in the tree they lie.
// Without a size, an edge or a frame it fills the room around it.
class Canvas : public Component {
public:
    int order = 0;
    Canvas() { object.visuals.canvas = this; }

protected:
    void Bind(Binder& bind) override;
};
