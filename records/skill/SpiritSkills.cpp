/*
 * Keeps the three presets of spirit skills and answers what the equipped ones give. PresetOf turns
 * a preset number into one of three maps, and the readers and writers here go through it. Changes
 * mark the record before they touch a slot. SetPagiSkillSlot restarts the stage itself when the
 * switch calls for it, while SetPagiSkill only answers that a restart is due and leaves it to the
 * caller.
 */
#include "core/Above.h"
#include "records/Build.h"
#include "records/Notices.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "tables/growth/Pagi.h"
#include "tables/skills/PagiSkill.h"

namespace BackendData::GameData {

using Define::PagiSkillType;

// Null for a preset other than 0, 1 or 2. A const row gives a const map, so the same lookup serves
// readers and writers.
static auto* PresetOf(auto& row, int preset) {
    return preset == 0 ? &row.PagiSkill : preset == 1 ? &row.PagiSkill02 : preset == 2 ? &row.PagiSkill03 : nullptr;
}

static const Chart::PagiSkill::Item* Equipped(const UserSkillRow& skills, int preset, PagiSkillType type) {
    return Build::SpiritSkill(PresetOf(skills, preset), type);
}

const Map<int, int>* UserSkill::GetPagiSkillSlots() const { return PresetOf(*this, NowPagiSkillSlot); }

void UserSkill::SetPagiSkillSlot(int preset) {
    MarkChanged();
    // The new preset is in place before the event is raised, so listeners read the new skills; the
    // old number is kept for the comparison below.
    int old = std::exchange(NowPagiSkillSlot, preset);
    HandlePagiSkillEquipChange();
    if (ChangePagiSkill(old, preset)) Above::RestartNormalStage();
}

// A stage settles the number of its monsters when it starts.
bool UserSkill::ChangePagiSkill(int oldPreset, int newPreset) const {
    // Losing the extra monsters matters as much as gaining them, so either preset is enough.
    return oldPreset != newPreset && (Equipped(*this, oldPreset, PagiSkillType::PlusMonster) ||
                                      Equipped(*this, newPreset, PagiSkillType::PlusMonster));
}

bool UserSkill::SetPagiSkill(int slot, int skillID) {
    auto* slots = PresetOf(*this, NowPagiSkillSlot);
    if (slot == 0 || !slots || !CheckRow(Chart::PagiSkill, skillID)) return false;
    MarkChanged();
    PagiSkillType type = Chart::PagiSkill->GetItem(skillID)->PagiSkillType;
    // Read before the slots change, since the skill that is replaced may be the one that adds
    // monsters.
    bool mustRestart =
        type == PagiSkillType::PlusMonster || Build::SpiritSkill(slots->Get(slot), PagiSkillType::PlusMonster);
    // A preset holds one skill of a type. With such a skill in slot 1 and a new one going to slot
    // 3, slot 1 becomes 0. This has to come before the write, or it would clear the new skill too.
    for (auto& [other, otherID] : *slots)
        if (Build::SpiritSkill(otherID, type)) otherID = 0;
    (*slots)[slot] = skillID;
    HandlePagiSkillEquipChange();
    return mustRestart;
}

int UserSkill::GetEquipPagiSkillID(int slot) const {
    auto* slots = PresetOf(*this, NowPagiSkillSlot);
    return slots ? slots->Get(slot) : 0;
}

bool UserSkill::IsPagiSlotOpen(int slot) const {
    return ::UserData->GetTotalPagiStatLevel() >= Chart::Pagi->GetSocketLevel(slot);
}

void UserSkill::SetPagiSkillReset() {
    MarkChanged();
    if (auto* slots = PresetOf(*this, NowPagiSkillSlot))
        for (auto& [slot, skillID] : *slots) skillID = 0;
}

void UserSkill::SetCheckPagiSlotSkill() {
    if (!Chart::Pagi->GetItem(1)) return;
    int level = ::UserData->GetTotalPagiStatLevel();
    for (int preset = 0; preset < PagiPresetCount; ++preset)
        for (auto& [slot, skillID] : *PresetOf(*this, preset)) {
            // If a slot needs level 50, its skill goes at 49 and stays at 50. The record is marked
            // only when a slot is really emptied.
            if (skillID == 0 || level >= Chart::Pagi->GetSocketLevel(slot)) continue;
            skillID = 0;
            MarkChanged();
        }
}

bool UserSkill::IsEquipPagiSkill(PagiSkillType type) const { return Equipped(*this, NowPagiSkillSlot, type); }

float UserSkill::GetEquipPagiSkillValue(PagiSkillType type) const {
    auto* row = Equipped(*this, NowPagiSkillSlot, type);
    return row ? row->AbilValue : 0;
}

float UserSkill::GetEquipPagiSkillPerValue(PagiSkillType type) const {
    auto* row = Equipped(*this, NowPagiSkillSlot, type);
    return row ? row->PerValue : 0;
}

}
