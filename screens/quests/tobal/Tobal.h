#pragma once

// Quick subjugation: the spoils of two hours away, at once.
namespace Tobal {

enum class Payment { Ad, Diamonds, Ticket };
constexpr int Hours = 2, AdsADay = 2, PaidADay = 3, Price = 500;

float Kills();
int Left(Payment payment);             // today; of tickets, those that the player has
string_view Refusal(Payment payment);  // empty when he may go
bool Go(Payment payment);              // pays, grants and saves

}
