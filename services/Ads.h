#pragma once

// Rewarded ads, one at a time. Everything is told on the main thread, at the start of a later frame or at a touch.
namespace Ads {

Later<bool> Start();  // unit, keyword and test devices are settings
Later<bool> Load();
bool CanShow();  // from a load until the reward is earned: an ad that was closed early can be shown again
void Show();

inline Event<> OnOpened;
inline Event<> OnEarned;  // while the ad is still on the screen
inline Event<> OnClosed;
inline Event<string> OnFailedToShow;

}
