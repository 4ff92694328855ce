#pragma once

// Sets up all outside services, in their embedded form. From then on they are pumped from Game::OnFrame.
namespace Services {

struct Options {
    string tables = Files::DataFolder() + "/content/tables";
    string world = Files::DataFolder() + "/content/world";
    bool hasCheapHashes = false;  // for tests only: passwords are then quick to guess
};

// After Device::Open. The service keeps its data in dataFolder/service, which several games may share.
void Open(const string& dataFolder, const Options& options = {});
void Close();      // calls that still wait are made, but not answered; the knobs go back to where they were
bool PressBack();  // closes the topmost window of an ad, the store or the community; false when there is none

}
