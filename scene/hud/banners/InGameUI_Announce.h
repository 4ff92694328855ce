#pragma once
#include "scene/hud/banners/InGameUI_Announce.layout.h"

// A line that rises over the fight. Every stage begins without it.
class InGameUI_Announce : public layout::InGameUI_Announce {
public:
    void StartFandeOut();

    // Nothing in the game calls these yet.
    void Init() {}
    void SetAnnounce(string_view text) { _announceText->text = text; }
    void StartFadeIn();

private:
    void Created() override;
};
