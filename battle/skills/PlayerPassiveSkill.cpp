#include "battle/skills/PlayerPassiveSkill.h"

#include "battle/stats/Buff.h"
#include "battle/stats/LordStat.h"

static string BuffName(int skillID, string_view type) { return Text("{0}_{1}", skillID, type); }

bool PlayerPassiveSkill::Answers(SkillCheckTime moment) const {
    auto* row = Row();
    return row && row->CheckTime == moment;
}

vector<Chart::PlayerSkill::Effect> PlayerPassiveSkill::Buffs(const Item& row) const {
    auto buffs = row.GetBuffs(Level());
    if (row.CheckTime == SkillCheckTime::PartnerBatch)
        for (auto& buff : buffs) buff.value *= float(stat->growth().DeployedCount());
    return buffs;
}

void PlayerPassiveSkill::RefreshSkill() {
    auto* row = Row();
    if (!row || !stat || row->BuffTime >= 0 || Level() < 1) return;
    for (auto [type, value] : Buffs(*row)) stat->Buffs().AddBuff(BuffName(SkillNum, type), value, row->BuffTime);
}

bool PlayerPassiveSkill::Trigger() {
    const Item& row = *Row();
    int most = std::max(row.MaxApeendCount, row.CheckTime == SkillCheckTime::PartnerBatch ? 1 : 0);
    for (auto [type, value] : Buffs(row)) {
        string name = BuffName(SkillNum, type);
        if (stat->Buffs().GetCountSkillBuffType(name) >= most) return false;
        stat->Buffs().AddBuff(name, value, row.BuffTime, true);
    }
    return true;
}

float PlayerPassiveSkill::CoolTimeCut() const {
    float share = 0;
    for (auto [type, value] : Buffs(*Row()))
        if (type == "SkillCoolReduce") share += value;
    return share;
}
