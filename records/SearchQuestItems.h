#pragma once

// What a search quest asks for, and what is sent on it.
struct SearchQuestNeedItem {
    string needEquipType;  // the name of a kind of equipment; not read for partners
    string needEquipGrade;
    int needEquipCount = 0;
};
inline bool AreMet(const vector<SearchQuestNeedItem>& needs) {
    return All(needs, [](auto& need) { return need.needEquipCount < 1; });
}

struct NowBatchingItem {
    int batchItemNum = 0;
    int64_t batchItemCount = 1;
    bool operator==(const NowBatchingItem&) const = default;
};
