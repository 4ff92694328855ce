/*
 * Draws a random enemy from a range of ids, falling back on the rows that exist.
 */
#include "tables/stages/Enemy.h"

namespace BackendData::Chart::Enemy {

Found<const Item> Manager::Draw(int firstID, int lastID) const {
    // Range leaves out its upper end, so + 1 lets lastID be drawn.
    int id = Random::Range(firstID, lastID + 1);
    auto drawn = GetItem(id);
    if (drawn) return drawn;
    LogOnce(Text("there is no Enemy {0}", id));
    auto others = Where(List(), [&](const Item& item) { return item.EnemyID >= firstID && item.EnemyID <= lastID; });
    return others.empty() ? drawn : Answer(others[Random::Range(0, int(others.size()))]);
}

}
