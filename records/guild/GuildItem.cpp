/*
 * Fills a guild's row from JSON and answers questions about its skills, joining the stored levels
 * with the skill table.
 */
#include "records/guild/GuildItem.h"

#include "tables/guild/GuildSkill.h"

namespace BackendData::Guild {

void GuildItem::SetData(const Json& guild) {
    // Read into a fresh row, so values of the former data do not linger, except the two carried
    // over.
    GuildRow row{};
    row._immediateRegistration = _immediateRegistration;
    row._countryCode = _countryCode;
    Read(guild, row);
    static_cast<GuildRow&>(*this) = std::move(row);
}

int GuildItem::GetTotalSkillLevel() const {
    // Adds points, not levels: level 3 of a skill that needs 2 points gives 6.
    double points = 0;
    for (auto [skillID, skillLevel] : skillList)
        if (auto row = ::Chart::GuildSkill->GetItem(skillID)) points += double(skillLevel) * row->NeedSkillPoint;
    return Truncate<int>(points);
}

bool GuildItem::CanRaiseSkill(int skillID) const {
    auto row = ::Chart::GuildSkill->GetItem(skillID);
    return row && ::Chart::GuildSkill->IsAbleSkillLevelUp(skillID, &skillList) &&
           GetSkillPoints() >= row->NeedSkillPoint && GetSkillLevel(skillID) < row->MaxLevel;
}

float GuildItem::GetSkillAbilValue(Define::StatType statType) const {
    float sum = 0;
    // The bonus grows evenly: 0.5 at level 4 adds 2.
    for (auto [skillID, skillLevel] : skillList)
        if (auto row = ::Chart::GuildSkill->GetItem(skillID); row && skillLevel > 0 && row->StatType == statType)
            sum += row->AbilValue * float(skillLevel);
    return sum;
}

}
