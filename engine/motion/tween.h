#pragma once
#include "engine/base/color.h"
#include "engine/base/routine.h"
#include "engine/scene/scene.h"

ENUM(Ease, Linear, InQuad, OutQuad, InOutQuad, InBack, OutBack, InOutBack, InBounce, OutBounce, InQuint, OutQuint,
     InOutQuint);
float Eased(Ease ease, float way);

// Movement over time. A routine that waits for one goes on at its end: so they are chained.
//     co_await Tween::Scale(object, 1, 0.3f, {.ease = Ease::OutBack});
// It starts from the value that it finds when its delay is over, and ends with its object.
namespace Tween {

struct How {
    Ease ease = Ease::OutQuad;
    float delay = 0;
    bool backAndForth = false;  // without end
    bool bySpeed = false;       // the time is given as units a second
    bool realTime = false;      // also while the game stands still
};

// Any field of the object or of one of its components: a slider's value, a camera's size, a label's colour.
Routine To(Object& object, float& field, float to, float seconds, How how = {});
Routine To(Object& object, Vec3& field, Vec3 to, float seconds, How how = {});
Routine To(Object& object, Color& field, Color to, float seconds, How how = {});

Routine Move(Object& object, Vec3 to, float seconds, How how = {});  // its position, from where it lies
Routine Scale(Object& object, float to, float seconds, How how = {});
Routine Fade(Object& object, float to, float seconds, How how = {});
Routine Punch(Object& object, float by = 0.1f, float seconds = 0.15f);  // its scale swings and settles; one at a time

void Stop(Object& object);  // all of its tweens; nobody who waits for them goes on

}
