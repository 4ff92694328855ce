#pragma once
#include "draws/GachaManager.h"
#include "screens/summon/UI_SpawnResultPopup.layout.h"

// Reveals a summon card by card, and offers the same again. It only shows: closing it early loses nothing.
class UI_SpawnResultPopup : public layout::UI_SpawnResultPopup {
public:
    Action<> OnCloseAction;

    void Show(const SpawnResult& result, string_view title);
    void SpawnTreasureRandomItem(vector<int> treasureIDs);
    void OnSpawnButton() { ReSpawn(_result.count); }

    // Nothing in the game calls these yet.
    void OnSpawn35Button() { ReSpawn(30); }
    void ReSpawnPartner(int count);  // for nothing

private:
    void OnBackKey() override;
    void Clear() override { OnCloseAction(); }
    bool IsTreasure() const { return _result.menu == SpawnMenu::None; }
    bool IsRepeatable() const;
    void ReSpawn(int count);
    void Start(const SpawnResult& result);
    Routine Reveal(SpawnResult result);
    Routine Deal();
    void Accompany(const SpawnResult::Card& card);
    void SetUIButton();

    SpawnResult _result;
    Routine _reveal;
    bool _isHurried = false;  // by the back key
};
