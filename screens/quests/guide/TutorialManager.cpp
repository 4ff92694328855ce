#include "screens/quests/guide/TutorialManager.h"

#include "engine/ui/screen.h"
#include "screens/quests/guide/QuestManager.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"

COMPONENT(TutorialManager);

using Define::QuestType;

void TutorialManager::Created() {
    QuestManager::instance->OnQuestChange += {this, &TutorialManager::RefreshTutorialIndicator};
}

void TutorialManager::AddTutorialIndicator(UI_TutorialIndicator& indicator) {
    if (Any(tutorialIndicators, [&](auto& known) { return known == &indicator; })) return;
    tutorialIndicators.push_back(&indicator);
    RefreshTutorialIndicator();
}

void TutorialManager::RefreshTutorialIndicator() {
    std::erase_if(tutorialIndicators, [](auto& indicator) { return !indicator; });
    _questType = Chart::Quest ? QuestManager::NowQuestType() : QuestType::None;
    if (_questType == QuestType::None) AllOffTutorialIndicator();
    else OnTutorialIndicator(_questType);
}

void TutorialManager::OnTutorialIndicator(QuestType questType) {
    AllOffTutorialIndicator();
    auto serving = FindIndicatorByQuestType(questType);
    if (serving.empty() || QuestManager::NowCompleteQuest()) return;
    int deepest = 0;
    for (auto* indicator : serving)
        if (indicator->isOn) deepest = std::max(deepest, indicator->_sequence);
    for (auto* indicator : serving)
        if (indicator->_sequence == deepest) indicator->OnTutorialImage();
    if (!_revealing.IsRunning()) _revealing = RevealFirst();
}

void TutorialManager::AllOffTutorialIndicator() {
    for (UI_TutorialIndicator* indicator : tutorialIndicators)
        if (indicator && indicator->tutorialImage) indicator->OffTutorialImage();
}

vector<UI_TutorialIndicator*> TutorialManager::FindIndicatorByQuestType(QuestType questType) const {
    vector<UI_TutorialIndicator*> serving;
    for (UI_TutorialIndicator* indicator : tutorialIndicators)
        if (indicator && indicator->tutorialImage && indicator->EquipByQuestType(questType))
            serving.push_back(indicator);
    return serving;
}

vector<UI_TutorialIndicator*> TutorialManager::Shown() const {
    auto shown = FindIndicatorByQuestType(_questType);
    std::erase_if(shown, [](auto* indicator) { return !indicator->tutorialImage->IsActive(); });
    return shown;
}

bool TutorialManager::Concerns(const UI_TutorialIndicator& indicator) const {
    return _questType != QuestType::None && indicator.EquipByQuestType(_questType);
}

// A list scrolls to the hand, once its window has been filled.
Routine TutorialManager::RevealFirst() {
    co_await NextFrame();
    auto shown = Shown();
    UI_TutorialIndicator* first = shown.empty() ? nullptr : shown.front();
    if (first && _revealed != first) Screen::Reveal(*first->object.Parent());
    _revealed = first;
}
