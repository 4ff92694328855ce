#pragma once
#include "screens/lord/office/UI_RankUpAnimPopup.layout.h"

// Celebrates a new rank of the lord or of his horse, with the values before and after.
class UI_RankUpAnimPopup : public layout::UI_RankUpAnimPopup {
public:
    void SetModel(int rank);
    void SetHorseModel(int officeRank);

private:
    void Init() override { StartAnim(); }
    void Update() override;
    void Clear() override;
    Routine StartAnim();
    void StartEffect();
    void AddChange(string_view before, string_view after);
};
