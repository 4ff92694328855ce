#pragma once
#include "scene/hud/banners/InGameUI_Announce.layout.h"

// A line that rises over the fight. Every stage begins without it.
class InGameUI_Announce : public layout::InGameUI_Announce {
public:
    void Init() {}
    void SetAnnounce(string_view text) { _announceText->text = text; }
    void StartFadeIn();
    void StartFandeOut();

private:
    void Created() override;
};
