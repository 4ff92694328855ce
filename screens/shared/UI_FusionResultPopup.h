#pragma once
#include "screens/shared/UI_FusionResultPopup.layout.h"

// What a draw has brought, as cards to uncover. It only shows: the records have changed by then.
class UI_FusionResultPopup : public layout::UI_FusionResultPopup {
public:
    // Opens it behind a white flash, and has it filled.
    static void OpenAfterFlash(float seconds, Action<UI_FusionResultPopup&> fill);

    // Copies by partner. Those of another grade than the one that the draw began with shine; or all, when forced.
    void CreateItem(string_view grade, const Map<int, int64_t>& copies, bool isForceFX = false);
    void CreateEquipmentItem(string_view grade, const vector<int>& itemIDs);
    void AllShowCard();
    void CheckAllShow();

private:
    void LayOut();
};
