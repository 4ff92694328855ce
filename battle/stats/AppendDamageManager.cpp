#include "battle/stats/AppendDamageManager.h"

COMPONENT(AppendDamageManager);

void AppendDamageManager::AddAppendDamage(int id, double value) {
    appendDamages[id] += value;
    totalDamages += value;
    OnChangeDamage(id);
}

vector<std::pair<int, double>> AppendDamageManager::GetDamageList() const {
    using Entry = std::pair<int, double>;
    vector<Entry> list;
    for (const Entry& entry : appendDamages)
        list.insert(std::ranges::upper_bound(list, entry.second, std::greater(), &Entry::second), entry);
    return list;
}

void AppendDamageManager::ClearDamage() {
    appendDamages.Clear();
    totalDamages = 0;
    OnClear();
}
