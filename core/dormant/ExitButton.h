#pragma once

// Closes the panel that its button lies in: + ExitButton
class ExitButton : public Component {
public:
    ENUM(ExitType, Exit, ActiveFalse);  // ActiveFalse only hides the object two levels above the button
    ExitType exitType = ExitType::Exit;

private:
    void Bind(Binder& bind) override { bind("exitType", exitType); }
    void Created() override;
};
