#pragma once

// Plays a sheet's frames on the image of its object. All go by the game's clock, and so keep in step.
class UIImageAnimation : public Component {
public:
    float framesPerSecond = 60;  // the officers' portraits breathe at 8

    void SetSpriteImage(string_view name);
    void PlayAnimation();  // shows the frame that is due
    void StopAtFirst();
    void Stop() { frameLists.clear(); }  // the image is free for a still picture

    // Nothing in the game calls these yet.
    void SetColor(Color color) { object.Get<Image>()->color = color; }

private:
    void Bind(Binder& bind) override { bind("framesPerSecond", framesPerSecond); }
    void Update() override { PlayAnimation(); }

    vector<Sprite> frameLists;
    Ref<Image> image;
};
