#pragma once

// Sends one or two clouds across the field, every few seconds.
class CloudManager : public Component {
public:
    void Init() { _isStart = true; }
    void CreateCloud();

private:
    void Update() override;

    float _createTime = 0, _currentTime = 0;
    bool _isStart = false;
};
