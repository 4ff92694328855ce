#pragma once
#include "screens/shared/UI_FusionResultCard.layout.h"

// A card that lies face down until its cover is pushed up.
class UI_FusionResultCard : public layout::UI_FusionResultCard {
public:
    Event<> CompleteShow;
    bool isOpend = false;  // or on its way there

    // The cover is of `grade`; a partner of another one is a success.
    void SetPartnerID(int partnerID, int64_t count, string_view grade, bool isForceFX);
    void SetEquipmentID(int itemID, string_view grade);
    bool IsPlain() const { return _effectName.empty(); }
    Routine MoveUp();
    void ShowCard();
    static void PlaySound(bool isPlain);

private:
    void HideCard(string_view coverGrade, string_view grade, string_view name);

    string _effectName;
    Ref<Object> _effect;
};
