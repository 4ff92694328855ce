#pragma once
#include "engine/base/color.h"
#include "engine/data/sprite.h"
#include "engine/scene/type.h"

// What is seen and touched. All fields are plain: drawing looks at them, nobody has to announce a change.
class Widget : public Component {
public:
    Color color;
    virtual Vec2 Wants(float) const { return {}; }  // the room it needs when it may be so wide

protected:
    void Bind(Binder& bind) override;
};

class Label : public Widget {
public:
    string text, font;
    float size = 34;
    Vec2 Wants(float width) const override;

protected:
    void Bind(Binder& bind) override;
};

class Image : public Widget {
public:
    Sprite sprite;

protected:
    void Bind(Binder& bind) override;
};

class Button : public Label {
public:
    Event<> press, release, click;
    bool isPressable = true, isOn = false;
    void Press();  // what a finger does
    void Release();
};

class Input : public Label {
public:
    int limit = 0;  // of characters

protected:
    void Bind(Binder& bind) override;
};

class Slider : public Widget {
public:
    float value = 0;  // 0 to 1
};

class Canvas : public Component {
public:
    int order = 0;  // the highest lies on top
};

class Shine : public Widget {  // a sweep of light
public:
    double start = -1;  // of the last one
    void Play();
};
