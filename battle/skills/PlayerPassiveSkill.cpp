/*
 * Turns a passive skill's row into buffs on its lord. RefreshSkill() lays down the lasting ones,
 * Trigger() adds timed stacks up to a limit, and both get their strengths from BuffsOf() and their
 * names from BuffName().
 */
#include "battle/skills/PlayerPassiveSkill.h"

#include "battle/stats/Buff.h"
#include "battle/stats/PlayerStat.h"

static string BuffName(int skillID, string_view type) { return Text("{0}_{1}", skillID, type); }

void PlayerPassiveSkill::Init(int skillNum) {
    SkillNum = skillNum;
    // The length must be set first, because ending the cool time copies it into the elapsed time.
    skillCoolTimer.time = CoolTimeFor(PlayerStat::Current());
    EndCoolTimeFromStageStart();
}

bool PlayerPassiveSkill::Answers(SkillCheckTime moment) const {
    auto* row = skillChartItem();
    return row && row->CheckTime == moment;
}

vector<Chart::PlayerSkill::Effect> PlayerPassiveSkill::BuffsOf(LordStat& lord) const {
    auto buffs = skillChartItem()->GetBuffs(lord.growth().SkillLevel(SkillNum));
    // Such a skill grows with the deployed partners: 0.05 with four of them gives 0.2, and with
    // none it gives 0.
    if (Answers(SkillCheckTime::PartnerBatch))
        for (auto& buff : buffs) buff.value *= float(lord.growth().DeployedCount());
    return buffs;
}

void PlayerPassiveSkill::RefreshSkill() {
    auto* row = skillChartItem();
    // A negative BuffTime marks a lasting buff; timed ones are left to Trigger().
    if (!row || !stat || row->BuffTime >= 0 || PlayerStat::Current()->growth().SkillLevel(SkillNum) < 1) return;
    for (auto [type, value] : BuffsOf(*PlayerStat::Current()))
        stat->Buffs().AddBuff(BuffName(SkillNum, type), value, row->BuffTime);
}

bool PlayerPassiveSkill::Trigger() {
    const Item& row = *skillChartItem();
    // A PartnerBatch skill may have one stack even when its row allows 0.
    int most = std::max(row.MaxApeendCount, row.CheckTime == SkillCheckTime::PartnerBatch ? 1 : 0);
    for (auto [type, value] : BuffsOf(*stat)) {
        string name = BuffName(SkillNum, type);
        if (stat->Buffs().GetCountSkillBuffType(name) >= most) return false;
        stat->Buffs().AddBuff(name, value, row.BuffTime, 0, true);
    }
    return true;
}

float PlayerPassiveSkill::CoolTimeCut() const {
    float share = 0;
    for (auto [type, value] : BuffsOf(*stat))
        if (type == "SkillCoolReduce") share += value;
    return share;
}
