#pragma once
#include "core/defs/Goals.h"
#include "screens/quests/guide/UI_TutorialIndicator.layout.h"

// A hand that shows where to touch for the guide quest. The TutorialManager decides which ones show.
class UI_TutorialIndicator : public layout::UI_TutorialIndicator {
public:
    int _sequence = 0;  // its step on the way to the goal
    bool isOn = false;  // it is on the screen

    void SetQuestType(Define::QuestType questType) { SetQuestTypes({questType}); }  // None: it stays dark
    void SetQuestTypes(vector<Define::QuestType> questTypes);
    bool EquipByQuestType(Define::QuestType questType) const;
    void OnTutorialImage();
    void OffTutorialImage() { tutorialImage->SetActive(false); }

    Button& Target() const { return *object.GetAbove<Button>(); }
    bool IsInTab() const;

    // Nothing in the game calls these yet.
    void AddQuestType(Define::QuestType questType) { _questType.push_back(questType); }  // from the next refresh on

private:
    void Bind(Binder& bind) override;
    void Started() override;
    void Enabled() override { SetOn(true); }
    void Disabled() override { SetOn(false); }
    void SetOn(bool isOnScreen);
    void FollowTab();

    vector<Define::QuestType> _questType;
};
