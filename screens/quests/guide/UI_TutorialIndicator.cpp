#include "screens/quests/guide/UI_TutorialIndicator.h"

#include "screens/quests/guide/QuestManager.h"

COMPONENT(UI_TutorialIndicator);

void UI_TutorialIndicator::Bind(Binder& bind) {
    layout::UI_TutorialIndicator::Bind(bind);
    bind("quests", _questType);
    bind("step", _sequence);
}

void UI_TutorialIndicator::Created() {
    QuestManager::instance->OnQuestChange += {this, [] { _isStale = true; }};
}

void UI_TutorialIndicator::SetQuestTypes(vector<Define::QuestType> questTypes) {
    _isStale |= questTypes != _questType;
    _questType = std::move(questTypes);
}

void UI_TutorialIndicator::Enabled() {
    _onScreen.push_back(this);
    _isStale = true;
}

void UI_TutorialIndicator::Disabled() {
    std::erase_if(_onScreen, [this](auto& pointer) { return !pointer || pointer == this; });
    _isStale = true;
}

// Once for a frame, however many have come or gone in it.
void UI_TutorialIndicator::AfterUpdate() {
    if (std::exchange(_isStale, false)) RefreshTutorialIndicator();
    if (!tutorialImage->object.IsActiveSelf()) return;
    float away = 7 + 7 * std::sin(7 * float(Time::realNow));
    tutorialImage->object.position = {away / 2, -away, 0};
}

void UI_TutorialIndicator::RefreshTutorialIndicator() {
    std::erase_if(_onScreen, [](auto& pointer) { return !pointer; });
    auto quest = QuestManager::NowQuestType();
    bool isOpen = quest != Define::QuestType::None && !QuestManager::NowCompleteQuest();
    auto serves = [&](auto& pointer) { return isOpen && std::ranges::count(pointer->_questType, quest); };
    int deepest = 0;
    for (auto& pointer : _onScreen)
        if (serves(pointer)) deepest = std::max(deepest, pointer->_sequence);
    for (auto& pointer : _onScreen) pointer->tutorialImage->SetActive(serves(pointer) && pointer->_sequence == deepest);
}
