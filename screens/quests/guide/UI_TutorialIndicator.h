#pragma once
#include "core/defs/Define.h"
#include "screens/quests/guide/UI_TutorialIndicator.layout.h"

// The hand that shows where to touch for the guide quest. Of those on the screen that serve the quest, only the ones
// of the deepest step show: so it walks from the menu to the tab, and on to the button.
class UI_TutorialIndicator : public layout::UI_TutorialIndicator {
public:
    void SetQuestTypes(vector<Define::QuestType> questTypes);
    void SetQuestType(Define::QuestType questType) { SetQuestTypes({questType}); }

private:
    static void RefreshTutorialIndicator();
    void Bind(Binder& bind) override;
    void Created() override;
    void Enabled() override;
    void AfterUpdate() override;
    void Disabled() override;

    static inline vector<Ref<UI_TutorialIndicator>> _onScreen;
    static inline bool _isStale = false;
    vector<Define::QuestType> _questType;
    int _sequence = 0;
};
