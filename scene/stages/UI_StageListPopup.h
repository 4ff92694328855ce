#pragma once
#include "core/ui/widgets/TabButton.h"
#include "scene/stages/UI_StageListPopup.layout.h"

// The stages, a sector of ten at a time, and what the chosen one pays. The lord may move to any that he has reached.
class UI_StageListPopup : public layout::UI_StageListPopup {
public:
    void ShowChapter(int chapter) { ChooseTab(nowChapter, chapter); }
    void ShowDifficulty(int difficulty) { ChooseTab(nowStageDifficultStep, difficulty); }

    void OnPrevSectorButton() { ShowSector(nowStageStep - 1); }
    void OnNextSectorButton() { ShowSector(nowStageStep + 1); }

    void ClickStageItem(int index);
    void MoveStage();

    // Nothing in the game calls these yet.
    void SetSubMenuTopButton(int64_t stageNumber);  // from the fourth chapter, only the first is offered

private:
    void Shown() override;
    int FirstStage() const;
    void ShowSector(int sector);
    void ChooseTab(int& tab, int chosen);
    void RefreshMenuButton();
    void SetStageNumber();
    void SetRewardItems();

    int nowChapter = 0, nowStageDifficultStep = 0, nowStageStep = 0;
    int64_t nowFocusStageNum = 1;
};
