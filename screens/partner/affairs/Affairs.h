#pragma once

// What waits to be taken in the domestic affairs.
namespace Affairs {

constexpr int pointsPerDraw = 100;

bool CanDraw();
bool IsAnyPostOver();
bool IsAnyTrainingOver();

}
