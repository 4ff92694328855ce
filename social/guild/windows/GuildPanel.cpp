#include "social/guild/windows/GuildPanel.h"

COMPONENT(GuildPanel);
