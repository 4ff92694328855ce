/*
 * Switches the button's off state, the guide's pointer below it and its shine together, from one
 * flag.
 */
#include "screens/lord/parts/RankUpButton.h"

#include "screens/quests/guide/UI_TutorialIndicator.h"

COMPONENT(RankUpButton);

void RankUpButton::SetReady(bool isReady) {
    isOff = !isReady;
    if (auto* pointer = object.GetBelow<UI_TutorialIndicator>()) pointer->SetActive(isReady);
    // Being told again that it is ready does not restart a shine that is already playing.
    if (!isReady) _shiny->Stop();
    else if (!_shiny->IsPlaying()) _shiny->Play();
}
