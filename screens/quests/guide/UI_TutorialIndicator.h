#pragma once
#include "core/defs/Define.h"
#include "screens/quests/guide/UI_TutorialIndicator.layout.h"

// The hand that shows where to touch for the guide quest. Of the pointers in the top window that serve the quest, one
// shows: that in a tab which is not chosen yet, else the deepest step, a grey button last.
class UI_TutorialIndicator : public layout::UI_TutorialIndicator {
public:
    static UI_TutorialIndicator* Leading();  // none when there is nothing to show

    void SetQuestTypes(vector<Define::QuestType> questTypes) { _questType = std::move(questTypes); }
    Button& Target() const { return *object.GetAbove<Button>(); }
    bool IsInTab() const;

private:
    void Bind(Binder& bind) override;
    void Enabled() override { _onScreen.push_back(this); }
    void AfterUpdate() override;
    void Disabled() override;

    static inline vector<Ref<UI_TutorialIndicator>> _onScreen;
    vector<Define::QuestType> _questType;
    int _sequence = 0;
};
