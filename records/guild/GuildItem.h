#pragma once
#include "core/defs/Kinds.h"
#include "core/defs/Stats.h"

namespace BackendData::Guild {

ROW(ViceMaster, string inDate; string nickname;);

ROW(GuildRow,
    int memberCount;
    vector<ViceMaster> viceMasterList;
    string masterNickname;
    string inDate;  // the guild's id
    string guildName;
    int goodsCount;
    string masterInDate;
    int level;
    int playType;  // a Define::GuildType
    int flag;
    int mark;
    bool _immediateRegistration = false;  // applicants need no approval
    string _countryCode = "";
    int64_t _dg01 = 0;
    string _noticeString = "";
    string _oneLineString = "";
    Map<int, int> skillList = {};  // levels by skill
);

// A guild as the service tells it.
struct GuildItem : GuildRow {
    void SetData(const Json& guild);  // throws, naming the key, and then changes nothing

    int GetSkillLevel(int skillNum) const { return skillList.Get(skillNum); }
    int GetTotalSkillLevel() const;                                      // the skill points spent
    int GetSkillPoints() const { return level - GetTotalSkillLevel(); }  // those left
    bool CanRaiseSkill(int skillID) const;                               // for the points left
    float GetSkillAbilValue(Define::StatType statType) const;
};

}
