#include "server/data/Item.h"

namespace BackendData::Chart::Item {

void Read(const Json& from, Item& to) {
    ::Read<Cells>(from, to);
    std::erase(to.ArrayItem, 0);
}

}
