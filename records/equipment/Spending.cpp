/*
 * Turns copies of equipment into the next item up, or gives them away for search quests. Single
 * and bulk combining both pass through Combine, which takes CombineCount copies for each one made,
 * adds the result under the next id and reports to quests and missions. A new result also leads to
 * a recommendation, and OnEquipStateChange comes last. For search quests, one method picks items
 * that meet the needs and another checks a batch and takes it.
 */
#include "core/Above.h"
#include "records/equipment/UserEquipment.h"

namespace BackendData::GameData {

static bool HasNextStep(int itemID) {
    return EquipmentStep(itemID) < LastCombinedStep && Chart::Equipment->GetItem(itemID + 1);
}

static bool HasCopiesFor(const ItemData* item, int64_t combines) {
    // Dividing the stock, not multiplying the wish, keeps a huge number of combines from
    // overflowing. If CombineCount were 5, 14 copies would allow 2 combines.
    return item && combines >= 1 && combines <= item->ItemCount / UserEquipment::CombineCount;
}

// True when what it makes is new.
bool UserEquipment::Combine(ItemData& source, int64_t count) {
    source.ItemCount -= CombineCount * count;
    bool isNew = AddCopies(source.ItemID + 1, count, 0);
    Above::AddQuestValue(Define::QuestType::CombineWeapon, count);
    Above::AddMission(Define::MissionContentType::UpgradeEquip, double(count));
    return isNew;
}

bool UserEquipment::GetIsPossibleAnyCombineEquipment(Kind kind) const {
    return IsOpen(kind) && Any(EquipmentList, [=](auto& item) {
        // The last combined step counts here too, though HasNextStep refuses it:
        // CombineItemLastGrade can still use its copies.
        return EquipmentStep(item.ItemID) <= LastCombinedStep && HasCopiesFor(&item, 1) && IsOfKind(item, kind);
    });
}

bool UserEquipment::CombineItem(int itemID, int64_t count) {
    auto source = GetItem(itemID);
    if (!HasNextStep(itemID) || !HasCopiesFor(source, count)) return false;
    if (Combine(*source, count)) {
        EquipmentList.SortBy(&ItemData::ItemID);
        Recommend(itemID + 1);
    }
    OnEquipStateChange();
    return true;
}

// Just takes the copies; nothing is made or reported here.
bool UserEquipment::CombineItemLastGrade(int itemID, int64_t count) {
    return HasCopiesFor(GetItem(itemID), count) && RemoveItem(itemID, CombineCount * count);
}

std::optional<Map<int, float>> UserEquipment::AllCombineItem(Kind kind, Action<> beforeTelling) {
    vector<ItemData*> items;
    for (auto& item : EquipmentList)
        if (IsOfKind(item, kind)) items.push_back(&item);
    // An empty optional means that no item has copies enough. An empty map can still come back,
    // when those that have enough lack a next step.
    if (!Any(items, [](auto* item) { return HasCopiesFor(item, 1); })) return {};

    MarkChanged();
    Map<int, float> made;
    int bestNewID = 0;
    for (size_t next = 0; next < items.size();) {
        ItemData& source = *items[next++];
        int64_t count = source.ItemCount / CombineCount;
        if (count < 1 || !HasNextStep(source.ItemID)) continue;
        int madeID = source.ItemID + 1;
        // Copies that are combined further in the same run stay counted: 5 made and then used up
        // for 1 of the next show as 5 and 1.
        made[madeID] += float(count);
        if (!Combine(source, count)) continue;
        items.push_back(GetItem(madeID));
        bestNewID = std::max(bestNewID, madeID);
        next = 0;  // a new item begins the round anew: those passed may have gained copies since
    }
    if (bestNewID) Recommend(bestNewID);
    // Sorting waits until the loop is done with its pointers into the list.
    EquipmentList.SortBy(&ItemData::ItemID);
    beforeTelling();
    OnEquipStateChange();
    return made;
}

std::optional<vector<NowBatchingItem>> UserEquipment::GetSearchQuestEquipment(vector<SearchQuestNeedItem> needs) const {
    vector<NowBatchingItem> chosen;
    for (auto& item : EquipmentList) {
        auto row = Chart::Equipment->GetItem(item.ItemID);
        if (!row || item.ItemCount < 1) continue;
        auto need = std::ranges::find_if(needs, [&](auto& need) {
            return need.needEquipGrade == row->ItemGrade && need.needEquipType == ToText(row->EquipmentType);
        });
        if (need == needs.end() || need->needEquipCount < 1) continue;
        // The needs are a copy that serves as the remainder. The smaller number is taken in 64
        // bits, so a huge stock fits the int: 5 held for a need of 3 leave 0.
        need->needEquipCount -= int(std::min<int64_t>(item.ItemCount, need->needEquipCount));
        chosen.push_back({item.ItemID, item.ItemCount});
    }
    if (!AreMet(needs)) return {};
    return chosen;
}

bool UserEquipment::SetSearchQuestEquipment(const vector<NowBatchingItem>& items) {
    for (auto& each : items) {
        auto item = GetItem(each.batchItemNum);
        // An item that is batched three times needs three copies. The whole batch is tested before
        // the first removal, so a refusal takes nothing.
        if (!item || item->ItemCount < std::ranges::count(items, each.batchItemNum, &NowBatchingItem::batchItemNum))
            return false;
    }
    for (auto& each : items) RemoveItem(each.batchItemNum, 1);
    return true;
}

}
