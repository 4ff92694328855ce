#pragma once
#include "draws/GachaManager.h"
#include "screens/summon/UI_SpawnResultPopup.layout.h"

// Reveals a summon card by card, and offers the same again. It only shows: closing it early loses nothing.
class UI_SpawnResultPopup : public layout::UI_SpawnResultPopup {
public:
    Action<> OnCloseAction;

    void Show(const SpawnResult& result, string_view title);
    void OnSpawnButton();
    void Hurry();

private:
    void OnBackKey() override;
    void Clear() override;
    Routine Reveal(SpawnResult result);
    Routine Deal(bool hasOpening);
    void SetRevealing(bool isRevealing);

    SpawnResult _result;
    Routine _reveal;
};
