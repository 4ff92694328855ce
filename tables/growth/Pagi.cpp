/*
 * Reads spirit rows, with unknown stats turned to None beforehand, and looks up the level that
 * opens a skill socket.
 */
#include "tables/growth/Pagi.h"

#include "tables/Cell.h"

namespace BackendData::Chart::Pagi {

void Read(const Json& from, Item& to) { ::Read<Item>(WithUnknownStatAsNone(from), to); }

int Manager::GetSocketLevel(int socketNum) const {
    auto row = GetItem(1);
    // 1000 is the answer for a socket number out of range or a missing row.
    if (!row || socketNum < 1 || socketNum > socketCount) return 1000;
    int levels[] = {row->FirstSocketLevel, row->SecondSocketLevel, row->ThirdSocketLevel,
                    row->FourSocketLevel,  row->FiveSocketLevel,   row->SixSocketLevel};
    return levels[socketNum - 1];
}

}
