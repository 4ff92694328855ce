#include "tables/growth/Pagi.h"

#include "tables/Cell.h"

namespace BackendData::Chart::Pagi {

void Read(const Json& from, Item& to) { ::Read<Item>(WithUnknownStatAsNone(from), to); }

}
