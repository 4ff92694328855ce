#include "screens/shop/window/BundleLine.h"

#include "core/ui/items/ItemCard.h"
#include "core/util/NumberToString.h"
#include "server/data/Item.h"

COMPONENT(BundleLine);

void BundleLine::Fill(Cells<BundleLine>& lines, const Map<int, float>& goods) {
    lines.Fill(goods, [](BundleLine& line, auto& good) {
        line._card->SetItem(good.first);
        line._nameText->text = Chart::Item->GetItem(good.first)->ItemName;
        line._countText->text = Extension::FormatCurrencyNumber(good.second);
    });
}
