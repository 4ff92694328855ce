#pragma once
#include "screens/summon/SpawnCard.layout.h"

// What the cards of a summon share. Filled, a card lies at rest; a reveal conceals it, and lets it grow at its turn.
class SpawnCard : public layout::SpawnCard {
public:
    virtual void SetWidth(float width);
    void Conceal(bool isRare);  // light gathers in the place of a rare one
    void StartTweenSize();
    void Flash();  // with the effect of its grade

protected:
    void Dress(string_view grade, bool hasEffect);
    void ShowStill(const Sprite& picture, string_view name, string_view grade);  // such a card grows slowly

private:
    float _growTime = 0.2f;
    string _effectName;
    Ref<Object> particleObj;
};
