#include "screens/lord/parts/RankUpButton.h"

COMPONENT(RankUpButton);

void RankUpButton::SetReady(bool isReady) {
    isOff = !isReady;
    if (!isReady) _shiny->Stop();
    else if (!_shiny->IsPlaying()) _shiny->Play();
}
