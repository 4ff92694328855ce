#include "screens/quests/guide/UI_TutorialIndicator.h"

#include "core/ui/widgets/ToggleButton.h"
#include "screens/quests/guide/TutorialManager.h"

COMPONENT(UI_TutorialIndicator);

void UI_TutorialIndicator::Bind(Binder& bind) {
    layout::UI_TutorialIndicator::Bind(bind);
    bind("quests", _questType);
    bind("step", _sequence);
}

void UI_TutorialIndicator::Started() {
    if (IsInTab()) {
        Target().object.Parent()->Get<ToggleButton>()->change += {this, &UI_TutorialIndicator::FollowTab};
        FollowTab();
    }
    TutorialManager::instance->AddTutorialIndicator(*this);
}

// The right page comes before any button on the wrong one; once it is open, its tab is behind the player.
void UI_TutorialIndicator::FollowTab() {
    constexpr int first = 9, passed = -1;
    _sequence = Target().isOn ? passed : first;
    SetOn(isOn);
}

void UI_TutorialIndicator::SetOn(bool isOnScreen) {
    isOn = isOnScreen;
    if (!Game::IsClosing() && TutorialManager::instance->Concerns(*this))
        TutorialManager::instance->RefreshTutorialIndicator();
}

void UI_TutorialIndicator::SetQuestTypes(vector<Define::QuestType> questTypes) {
    auto& manager = *TutorialManager::instance;
    bool didConcern = manager.Concerns(*this);
    _questType = std::move(questTypes);
    if (didConcern || manager.Concerns(*this)) manager.RefreshTutorialIndicator();
}

bool UI_TutorialIndicator::EquipByQuestType(Define::QuestType questType) const {
    return std::ranges::count(_questType, questType);
}

void UI_TutorialIndicator::OnTutorialImage() { tutorialImage->SetActive(true); }

bool UI_TutorialIndicator::IsInTab() const {
    auto* button = object.GetAbove<Button>();
    return button && button->object.Parent()->Get<ToggleButton>();
}

// Moves the hand while it shows.
class Beckoning : public Component {
    void Update() override {
        float away = 7 + 7 * std::sin(7 * float(Time::realNow));
        object.position = {away / 2, -away, 0};
    }
};
COMPONENT(Beckoning);
