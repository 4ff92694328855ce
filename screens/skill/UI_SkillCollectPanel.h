#pragma once
#include "screens/skill/UI_SkillCollectPanel.layout.h"

// Groups of skills, each with a bonus that may follow the lowest level among them.
class UI_SkillCollectPanel : public layout::UI_SkillCollectPanel {
public:
    void CreateCollectionItems();
};
