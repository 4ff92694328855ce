#pragma once

constexpr float swingSeconds = 0.1f;  // each way

// Of a button that was chosen or has done its work: it gives way, then settles.
inline void Swing(Object& button, float firstScale = 0.9f, float settledScale = 1) {
    Tween::Stop(button);
    Tween::Scale(button, firstScale, swingSeconds, {.realTime = true});
    Tween::Scale(button, settledScale, swingSeconds, {.delay = swingSeconds, .realTime = true});
}
