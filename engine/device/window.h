#pragma once

// Opens the window and runs the game in it until Game::isQuitting or until it is closed; then raises Device::OnQuit.
// Throws when there is no display.
void RunWindow();
