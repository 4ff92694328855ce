#pragma once
#include "screens/shared/SaveCounter.h"
#include "screens/shared/options/OptionSets.h"
#include "screens/shared/options/UI_OptionRoller.layout.h"

// The lines of an OptionSet, and all that is done with them: locking, rolling once or automatically, the odds.
//     roller->Show<DiceOptions>(page);
class UI_OptionRoller : public layout::UI_OptionRoller {
public:
    template <class Set> void Show(int id) {
        _options = std::make_unique<Set>(id);
        RefreshUI();
    }
    OptionSet& Options() const { return *_options; }
    void RefreshUI() override;

    void ToggleLock(int line);
    void SpawnDiceOnce();
    void ShowOptionPopup();
    void ShowOdds();

    OptionSet::Outcome Roll(bool isAuto);
    void Settle();  // after the last roll

private:
    void Bind(Binder& bind) override;
    void Created() override;

    std::unique_ptr<OptionSet> _options;
    SaveCounter appendDiceCount{1001};
};
