// What the shared widgets show of items and locks.
#include "core/Catalog.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "server/data/ConstValue.h"
#include "server/data/ContentLock.h"
#include "server/data/Item.h"
#include "tables/equipment/Equipment.h"

namespace {

const class RecordsCatalog final : public Catalog {
public:
    RecordsCatalog() { catalog = this; }

    std::optional<Item> FindItem(int itemID) const override {
        auto row = Chart::Item->GetItem(itemID);
        if (!row) return {};
        Item item{itemID, row->ItemName, row->ItemDetail, row->Grade, row->ItemType};
        if (auto equipment = Chart::Equipment->GetItem(itemID);
            equipment && row->ItemType == Define::ItemType::Equipment) {
            item.EquipmentType = equipment->EquipmentType;
            item.ItemStar = equipment->ItemStar;
        }
        return item;
    }

    double OwnedCount(const Item& item) const override {
        switch (item.ItemType) {
            case Define::ItemType::Equipment: return UserEquipment->GetItemCount(item.ItemID);
            case Define::ItemType::Goods: return Goods::Owned(item.ItemID);
            case Define::ItemType::Event: return UserFamiliyEvent->EventItemCount;
            case Define::ItemType::Partner: {
                auto partner = UserPartner->GetItem(item.ItemID);
                return partner ? double(partner->PartnerCount) : 0;
            }
            default: return 0;
        }
    }

    bool GetIsConditionOK(ContentLockType content) const override {
        return Chart::ContentLock->GetIsConditionOK(content);
    }
    string GetConditionString(ContentLockType content) const override {
        return Chart::ContentLock->GetConditionString(content);
    }
    bool IsBeginner() const override {
        return float(UserData->ClearStage) < Chart::ConstValue->GetValue(Const::CONST_OPEN_GUIDE_STAGE);
    }
} recordsCatalog;

}
