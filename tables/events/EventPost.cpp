/*
 * Reads a mail bundle row, then expects one ComponentsCount entry per component.
 */
#include "tables/events/EventPost.h"

#include "tables/Cell.h"

namespace BackendData::Chart::EventPost {

void Read(const Json& from, Item& to) {
    ::Read<Item>(from, to);
    ExpectEntries(from, "ComponentsCount", to.Components.size());
}

}
