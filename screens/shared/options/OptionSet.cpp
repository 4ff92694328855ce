#include "screens/shared/options/OptionSet.h"

#include "core/Above.h"
#include "core/PlayerOptionManager.h"
#include "records/Goods.h"

int OptionSet::GetNowNeedCount() const {
    auto isKept = [](auto& line) { return line.isLock && !line.grade.empty(); };
    return terms.price * (1 + int(std::ranges::count_if(Lines(), isKept)));
}

bool OptionSet::CanPay() const { return Goods::Owned(Goods::Dice) >= GetNowNeedCount(); }

static bool IsOpen(const OptionLine& line) { return line.condition.empty(); }

string OptionSet::Refusal() const {
    if (!CanPay()) return "주사위가 부족합니다.";
    return Any(Lines(), IsOpen) ? "" : "옵션을 변화할 수 없습니다.";
}

bool OptionSet::IsAllLockItem() const {
    auto lines = Lines();
    return Any(lines, IsOpen) && All(lines, [](auto& line) { return line.isLock || !IsOpen(line); });
}

void OptionSet::ToggleLock(int line) {
    OptionLine now = Lines().at(line);
    if (now.condition.empty() && !now.grade.empty()) SetLock(line, !now.isLock);
}

OptionSet::Outcome OptionSet::Roll(bool isAuto) {
    int cost = GetNowNeedCount();
    if (!CanRoll() || !Goods::Pay(Goods::Dice, cost)) return Outcome::Refused;
    bool goesOn = Draw();
    CountMissions(cost, isAuto);
    return goesOn ? Outcome::Rolled : Outcome::Wanted;
}

void OptionSet::CountMissions(int cost, bool) const {
    Above::AddMission(Define::MissionContentType::ConsumeDice, cost);
}

string OptionSet::StopGrade() const { return (*PlayerOptionManager::instance.*terms.getStopGrade)(); }
void OptionSet::SetStopGrade(string_view grade) { (*PlayerOptionManager::instance.*terms.setStopGrade)(grade); }

bool OptionSet::IsWanted(Define::StatType stat) const { return PlayerOptionManager::instance->GetDiceOption(stat); }

void OptionSet::SetWanted(Define::StatType stat, bool isWanted) {
    PlayerOptionManager::instance->SetDiceOption(stat, isWanted);
}
