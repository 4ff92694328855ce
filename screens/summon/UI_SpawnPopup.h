#pragma once
#include "draws/GachaManager.h"
#include "screens/summon/UI_SpawnPopup.layout.h"

// The summon window. It opens on the tab that it showed last.
class UI_SpawnPopup : public layout::UI_SpawnPopup {
public:
    void SetOpenMenuNum(SpawnMenu menu);  // a locked one only tells what opens it
    void RefreshUI() override;

    void OnSpawnButton(int count);
    void HandleAdsCount();
    void GetRewardItem();
    void OpenSpawnPerPopup();

private:
    void Init() override;
    SpawnMenu Menu() const;
    void SetFeatured(int level);
    void SetBonusPanel(const GachaManager::Progress& progress);
    void SetPrices();
    void Reveal(const SpawnResult& result);
};
