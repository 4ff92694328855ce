#pragma once
#include "services/Services.h"

// The whole game, put together. Whoever starts it drives Game::Frame.
namespace App {

// The folder holds the service's store and the device. Another device on the same folder is another player.
// When the device is in use or the store cannot be opened, the game only says so and quits.
void Start(const string& dataFolder, string_view device = "device", const Services::Options& options = {});
void Stop();

// A whole run in a window, by its command line. Answers the exit code.
int Play(int count, char** arguments, void (*started)() = nullptr);

}
