// Turns the loading icon. It fades in, so that a quick reply does not make it flicker.
class Spinner : public Component {
    void Enabled() override {
        Tween::Stop(object);
        object.alpha = 0;
        Tween::Fade(object, 1, 0.3f, {.ease = Ease::InQuad, .realTime = true});
    }
    void Update() override { object.rotation = -float(std::fmod(Time::realNow, 1)) * 360; }
};
COMPONENT(Spinner);
