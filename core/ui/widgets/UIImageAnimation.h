#pragma once

// Plays a sheet's frames on the image of its object. All go by the game's clock, and so keep in step.
class UIImageAnimation : public Component {
public:
    float framesPerSecond = 8;  // the pace at which the officers' portraits breathe

    void SetSpriteImage(string_view name);
    void Stop() { frameLists.clear(); }  // the image is free for a still picture
    void SetColor(Color color) { object.Get<Image>()->color = color; }

private:
    void Bind(Binder& bind) override { bind("framesPerSecond", framesPerSecond); }
    void Update() override;

    vector<Sprite> frameLists;
    Ref<Image> image;
};
