#pragma once
#include "draws/GachaManager.h"
#include "screens/summon/SpawnButton.layout.h"

// Tells how many a summon draws and what it takes now: a ticket, diamonds or an ad.
class SpawnButton : public layout::SpawnButton {
public:
    void SetPrice(SpawnMenu menu, int count);
    void SetAds(SpawnMenu menu);

private:
    void Show(string_view title, string_view sprite, string_view amount, bool isPossible);
};
