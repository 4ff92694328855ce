#pragma once

class Control;

// Keeps the fighters below it from standing on one spot: those too close give way to each other, but for the lords.
class Crowd : public Component {
public:
    void Join(Control& fighter);
    // Whether a comrade who reaches no farther than he stands right before him.
    bool IsBlocked(const Control& fighter) const;

private:
    void Update() override;
    vector<Ref<Control>> _fighters;
};
