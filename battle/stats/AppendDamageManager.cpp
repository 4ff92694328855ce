#include "battle/stats/AppendDamageManager.h"

COMPONENT(AppendDamageManager);

void AppendDamageManager::AddAppendDamage(int id, double value) {
    appendDamages[id] += value;
    totalDamages += value;
    OnChangeDamage(id);
}

vector<std::pair<int, double>> AppendDamageManager::GetDamageList() const {
    vector list(appendDamages.begin(), appendDamages.end());
    std::ranges::stable_sort(list, std::greater(), &std::pair<int, double>::second);
    return list;
}

void AppendDamageManager::ClearDamage() {
    appendDamages.Clear();
    totalDamages = 0;
    OnClear();
}
