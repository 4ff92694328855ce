#pragma once

// When Korea's date has moved on since the last reset: resets what the records limit by the day, and what they limit
// by the week or the month if one of those has begun too, saves, and redraws the open windows. A clock that was turned
// back resets nothing.
bool RefreshIfNewDay();
