#pragma once

// The two gifts that an account gets once.

// For a purchase with money, in the account's first five days.
namespace FirstPurchase {
const Map<int, float>& Gift();
DateTime End();
bool IsOffered();
bool Claim();
}

// For the first ten minutes of play.
namespace TenMinutes {
const Map<int, float>& Gift();
bool IsOffered();
bool IsDue();
int SecondsLeft();
bool Count(float seconds);  // of play; false when the count has ended, some hours after the gift
bool Claim();
}
