#include "screens/shared/PriceText.h"

#include "core/util/NumberToString.h"
#include "records/Goods.h"

string PriceText(string_view deed, int itemID, double price) {
    return Text("{0}\n<sprite={1}> <#{2}>{3}</color>", deed, itemID, Goods::Owned(itemID) < price ? "FF0000" : "FFFFFF",
                Extension::ToMoneyStringCount(price));
}
