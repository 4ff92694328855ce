#include "battle/stats/Buff.h"

#include "battle/stats/Stat.h"

COMPONENT(Buff);

void Buff::AddBuff(string_view buffName, float buffValue, float buffDuration, float effectTime,
                   bool isPossibleEqualBuff) {
    BuffItem item{string(buffName), buffValue, buffDuration, Time::now, effectTime};
    auto same = isPossibleEqualBuff ? buffs.end() : std::ranges::find(buffs, buffName, &BuffItem::buffName);
    if (same == buffs.end()) buffs.push_back(std::move(item));
    else *same = std::move(item);
    Changed();
}

void Buff::RemoveBuff(string_view part) {
    if (auto* oldest = GetFirstBuffItem(part)) buffs.erase(buffs.begin() + (oldest - buffs.data()));
    Changed();
}

void Buff::RemoveBuffAll(string_view part) {
    if (std::erase_if(buffs, [part](auto& item) { return Contains(item.buffName, part); })) Changed();
}

float Buff::GetBuffValue(string_view kind, string_view except) const {
    float sum = 0;
    for (auto& item : buffs)
        if (Contains(item.buffName, kind) && (except.empty() || !Contains(item.buffName, except)))
            sum += item.buffValue;
    return sum;
}

int Buff::GetCountSkillBuffType(string_view part) const {
    return int(std::ranges::count_if(buffs, [part](auto& item) { return Contains(item.buffName, part); }));
}

const BuffItem* Buff::GetFirstBuffItem(string_view part) const {
    const BuffItem* first = nullptr;
    for (auto& item : buffs)
        if (Contains(item.buffName, part) && (!first || item.buffStartTime < first->buffStartTime)) first = &item;
    return first;
}

int Buff::GetEquipBuffItem(string_view buffName) const {
    return int(std::ranges::count(buffs, buffName, &BuffItem::buffName));
}

float Buff::GetBuffEffectTime(Define::SkillBuffType kind) const {
    auto first = std::ranges::find_if(buffs, [&](auto& item) { return Contains(item.buffName, ToText(kind)); });
    return first == buffs.end() ? 0 : first->effectTime;
}

void Buff::FixedStep() {
    if (std::erase_if(buffs, [](auto& item) { return item.buffDuration >= 0 && item.buffDuration < item.Elapsed(); }))
        Changed();
}

void Buff::Changed() {
    if (auto* stat = object.Get<Stat>()) stat->Recount();
    OnChange();
}
