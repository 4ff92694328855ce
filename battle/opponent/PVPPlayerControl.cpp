/*
 * Builds the opponent's lord on LordControl's setup, marks him as PVPPlayer before his skills are
 * attached, and lists his side with himself first and then his partners.
 */
#include "battle/opponent/PVPPlayerControl.h"

#include "battle/actors/PartnerControl.h"
#include "battle/opponent/PVPPartnerManager.h"
#include "battle/skills/PlayerSkillUseCheck.h"
#include "battle/skills/SkillSet.h"

COMPONENT(PVPPlayerControl);

void PVPPlayerControl::AddEvent() {
    LordControl::AddEvent();
    controlType = ControlType::PVPPlayer;
    Attach(*skills, *playerSkillUseCheck);
}

vector<Control*> PVPPlayerControl::Side() {
    vector<Control*> side{this};
    for (PartnerControl* partner : PVPPartnerManager::instance->Partners()) side.push_back(partner);
    return side;
}
