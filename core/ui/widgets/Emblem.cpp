#include "core/ui/widgets/Emblem.h"

COMPONENT(Emblem);

void Emblem::Show(int flagNum, int flagMarkNum) {
    object.box.frame = {Text("Flag_{0}", flagNum)};
    _mark->sprite = {Text("Mark_{0}", flagMarkNum)};
}
