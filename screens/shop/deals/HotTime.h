#pragma once

// The hours in which kills pay more. A lamp starts them, or makes them longer.
namespace HotTime {

constexpr int Lamp = 5027;

double GetRemainSeconds();  // 0 or less while it is off
bool UseLamp();             // and saves; false without one

}
