#pragma once
#include "scene/hud/banners/InGameUI_StageName.layout.h"

// A name that crosses the screen, and rests for a moment in its middle.
class InGameUI_StageName : public layout::InGameUI_StageName {
public:
    void ShowChapterName(string_view chapterName);

private:
    void Created() override;
    Routine Cross();
};
