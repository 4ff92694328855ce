#pragma once
#include "draws/GachaManager.h"
#include "screens/summon/UI_SpawnPopup.layout.h"

ENUM(SpawnNum, Spawn10, Spawn30, Spawn100, SpawnAds);

// The summon window. It opens on the tab that it showed last.
class UI_SpawnPopup : public layout::UI_SpawnPopup {
public:
    using enum SpawnNum;

    void SetOpenMenuNum(SpawnMenu menu);  // a locked one only tells what opens it
    void RefreshUI() override { SetUI(_spawnMenu); }

    void OnSpawnButton(SpawnNum spawnNum) { Summon(spawnNum, _spawnMenu); }
    void HandleAdsCount();
    void GetRewardItem();
    void OpenSpawnPerPopup();

    // Nothing in the game calls these yet.

    // These draw for nothing.
    void HandleOnWeapon11() { SpawnFree(SpawnMenu::Weapon, 11); }
    void HandleOnWeapon35() { SpawnFree(SpawnMenu::Weapon, 35); }
    void HandleOnHelmet11() { SpawnFree(SpawnMenu::Amullet, 11); }
    void HandleOnHelmet35() { SpawnFree(SpawnMenu::Amullet, 35); }
    void HandleOnArmor11() { SpawnFree(SpawnMenu::Ring, 11); }
    void HandleOnArmor35() { SpawnFree(SpawnMenu::Ring, 35); }

private:
    void Init() override;
    void Clear() override;
    using UI_Base::SetUI;
    void SetUI(SpawnMenu spawnMenu);
    void SetFeatured(int level);
    void SetBonusPanel(const GachaManager::Progress& progress);
    void SetPrices();
    void PointAtCheapest();
    void Summon(SpawnNum spawnNum, SpawnMenu menu);
    void SpawnFree(SpawnMenu menu, int count) { Reveal(GachaManager::SpawnFree(menu, count)); }
    void Reveal(const SpawnResult& result);

    SpawnMenu _spawnMenu = SpawnMenu::Weapon;
};
