#include "battle/models/UIHpBar.h"

COMPONENT(UIHpBar);
