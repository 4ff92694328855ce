#include "screens/quests/guide/UI_TutorialIndicator.h"

#include "battle/stage/StageManager.h"
#include "core/Catalog.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "screens/quests/guide/QuestManager.h"

COMPONENT(UI_TutorialIndicator);

void UI_TutorialIndicator::Bind(Binder& bind) {
    layout::UI_TutorialIndicator::Bind(bind);
    bind("quests", _questType);
    bind("step", _sequence);
}

void UI_TutorialIndicator::Disabled() {
    std::erase_if(_onScreen, [this](auto& pointer) { return !pointer || pointer == this; });
}

bool UI_TutorialIndicator::IsInTab() const { return Target().object.Parent()->Get<ToggleButton>(); }

UI_TutorialIndicator* UI_TutorialIndicator::Leading() {
    if (StageManager::instance->StageType > StageType::Boss) return nullptr;  // in a dungeon
    auto goal = QuestManager::NextDeed();
    // Later a stage takes days: the hand would never leave.
    if (goal == Define::QuestType::StageClear && !catalog->IsBeginner()) return nullptr;
    auto urgency = [](const UI_TutorialIndicator& pointer) {
        bool isInTab = pointer.IsInTab();
        return std::tuple(isInTab, !pointer.Target().isOff, isInTab ? -pointer._sequence : pointer._sequence);
    };
    UI_TutorialIndicator* leading = nullptr;
    for (UI_TutorialIndicator* pointer : _onScreen) {
        if (!pointer || !std::ranges::count(pointer->_questType, goal)) continue;
        if (pointer->object.GetAbove<UI_Popup>() != UI->Top() || pointer->Target().isOn) continue;
        if (!leading || urgency(*pointer) > urgency(*leading)) leading = pointer;
    }
    return leading && !QuestManager::NowCompleteQuest() ? leading : nullptr;
}

void UI_TutorialIndicator::AfterUpdate() {
    static Ref<UI_TutorialIndicator> leading;
    static int64_t chosenInFrame = -1;
    if (std::exchange(chosenInFrame, Time::frame) != Time::frame) leading = Leading();
    if (leading == this && !tutorialImage->object.IsActiveSelf()) Screen::Reveal(Target().object);
    tutorialImage->SetActive(leading == this);
    if (leading != this) return;
    float away = 7 + 7 * std::sin(7 * float(Time::realNow));
    tutorialImage->object.position = {away / 2, -away, 0};
}
