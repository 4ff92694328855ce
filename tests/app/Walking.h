#pragma once
#include "battle/stage/StageManager.h"
#include "core/defs/Stages.h"
#include "tests/app/Started.h"

// A player who finds his way by what he sees, in peace and in long frames.
class Walking : public Playing {
protected:
    Walking() { KeepPeace(); }

    static void Wait() {
        for (int frame = 0; frame < 3; ++frame) Game::Frame(0.25f);
    }

    static void Touch(Object& target) {  // whatever lies there takes it
        Screen::Arrange();
        Vec2 middle = Screen::SeenRectOf(target).Center();
        Screen::PointerDown(middle);
        Screen::PointerUp(middle);
    }

    static void WatchAd() {
        if (!Find("adCloseButton")) return;
        Pass(6);
        Tap("adCloseButton");
        Wait();
    }

    static void ReturnToTheField() {
        auto& stage = *StageManager::instance;
        for (int tries = 0; tries < 40; ++tries, Wait()) {
            if (UI->Top()) UI->BackKey();
            else if (stage.StageType != StageType::Normal) Pass(2);
            else if (stage.IsFighting()) return;
        }
        FAIL() << "no way back";
    }
};
