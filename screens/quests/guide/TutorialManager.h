#pragma once
#include "core/defs/Goals.h"

class UI_TutorialIndicator;

// Knows every pointer. Of those that serve the guide quest, the deepest step on the screen shows, until the goal is
// reached.
class TutorialManager : public Singleton<TutorialManager> {
public:
    void AddTutorialIndicator(UI_TutorialIndicator& indicator);
    void RefreshTutorialIndicator();
    void OnTutorialIndicator(Define::QuestType questType);
    void AllOffTutorialIndicator();
    vector<UI_TutorialIndicator*> FindIndicatorByQuestType(Define::QuestType questType) const;

    vector<UI_TutorialIndicator*> Shown() const;                 // those that the player sees
    bool Concerns(const UI_TutorialIndicator& indicator) const;  // it serves the quest of the last refresh

private:
    void Created() override;
    Routine RevealFirst();

    vector<Ref<UI_TutorialIndicator>> tutorialIndicators;
    Define::QuestType _questType = Define::QuestType::None;
    Ref<UI_TutorialIndicator> _revealed;
    Routine _revealing;
};
