#include "core/Catalog.h"

#include "tests/records/Player.h"

TEST_F(Player, TheItemWindowCountsWhatWasGranted) {
    // Gold, enchant stones, a good without a field; of a weapon and an officer only the spare copies count.
    for (auto [itemID, more] : Cases<int, double>{{5001, 7}, {5005, 7}, {5011, 7}, {5033, 7}, {15, 6}, {2021, 6}}) {
        Catalog::Item item = catalog->FindItem(itemID).value();
        double before = catalog->OwnedCount(item);
        Rewards::Grant(itemID, 7);
        EXPECT_EQ(catalog->OwnedCount(item) - before, more) << itemID;
    }
    EXPECT_EQ(catalog->FindItem(15)->EquipmentType, Define::EnumEquipmentType::Weapon);
    EXPECT_FALSE(catalog->FindItem(-1));
}
