/*
 * Reads the shop rows and finds products by store id or by menu.
 */
#include "tables/shop/Shop.h"

#include "tables/Cell.h"

namespace BackendData::Chart::Shop {

void Read(const Json& from, Item& to) {
    ::Read<Item>(from, to);
    ExpectEntries(from, "ComponentsCount", to.Components.size());
}

Found<const Item> Manager::GetItemByProductID(string_view productID) const {
    return First([productID](const Item& item) { return item.ProductID == productID; });
}

// The result points at the table's rows instead of copying them, and is empty when the menu has
// none.
vector<const Item*> Manager::GetProductsByMenuType(EnumShopMenuType menu) const {
    return Where(List(), [menu](const Item& item) { return item.MenuType == menu; });
}

}
