#pragma once

// Who fights beside the lord. Each change reaches the record, the field and the stats; none saves.
namespace Deployment {

int Limit();                       // of the lord's office rank
string_view OfficeFor(int count);  // the first whose limit allows so many
int SlotCount();                   // slots count from 1; any of them may be used
int PartnerIn(int slot);

bool Place(int partnerID, int slot);  // false when he would be one too many
void Remove(int slot);
void RemoveAll();

// The best go by grade, then by level. Grades S and SS may count as one.
enum class Legends { Apart, Together };
void AutoBatch(Legends legends);

// The stats of a country's troops are raised with its stones.
bool IsTroopStatLocked(int statID);
bool EnchantTroops(int statID);  // false when it is locked, at its cap, or too dear

}
