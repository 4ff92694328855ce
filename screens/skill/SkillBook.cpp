#include "screens/skill/SkillBook.h"

#include "core/defs/Constants.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "tables/draws/SkillPrayRandom.h"
#include "tables/skills/SkillPrayNeed.h"

namespace SkillBook {

string Describe(const Skill& skill, int level) {
    using enum BackendData::Chart::PlayerSkill::SkillDetailType;
    constexpr string_view damage = "ff0000", count = "0064FF", help = "00ff00", harm = "ffff00";
    auto percent = [](const auto& effects, size_t i) {  // the text tells what is taken away
        return i < effects.size() ? std::abs(effects[i].value) * 100 : 0;
    };
    auto buffs = skill.GetBuffs(level), debuffs = skill.GetDebuffs(level);
    const struct {
        BackendData::Chart::PlayerSkill::SkillDetailType name;
        string_view color;
        float value;
        int decimals = 1;
    } holes[] = {{DAMAGE, damage, skill.GetValue(level) * 100},
                 {TARGET, count, float(skill.TargetCount), 0},
                 {DURATION, help, skill.Duration},
                 {_BUFFVALUE_, help, percent(buffs, 0)},
                 {_BUFFVALUE2_, help, percent(buffs, 1)},
                 {_BUFFTIME2, help, skill.BuffTime},
                 {_BUFFTIME, help, skill.BuffTime},
                 {_DEBUFFVALUE_, harm, percent(debuffs, 0)},
                 {_DEBUFFVALUE2_, harm, percent(debuffs, 1)},
                 {_DEBUFFTIME2, harm, skill.DebuffTime},
                 {_DEBUFFTIME, harm, skill.DebuffTime}};
    string text = skill.SkillDetail;
    for (auto& [name, color, value, decimals] : holes)
        text = Replace(text, ToText(name), Text("<#{0}>{1}</color>", color, ToFixed(value, decimals)));
    return text;
}

vector<int>& Slots(Type type) {
    auto& pages = type == Type::Active ? UserSkill->ActiveSkillSlotDict : UserSkill->PassiveSkillSlotDict;
    auto& slots = pages[UserSkill->NowSkillSlot];
    if (slots.size() < UserSkill->SlotCount) slots.resize(UserSkill->SlotCount);
    return slots;
}

int RankFor(Type type, int slot) {
    return (type == Type::Active ? Define::UnLockActiveSkillSlotLevel : Define::UnLockPassiveSkillSlotLevel)[slot];
}

bool IsOpen(Type type, int slot) { return UserData->Rank >= RankFor(type, slot); }

std::span<const int> Recommended(Type type) {
    static constexpr int activeSkillNum[] = {50006, 50016, 50012, 50005};
    static constexpr int passiveSkillNum[] = {60009, 60012, 60007, 60006};
    return type == Type::Active ? activeSkillNum : passiveSkillNum;
}

// For one that the player lacks, the next in the list stands in, unless it has a slot already.
void EquipRecommended() {
    for (Type type : {Type::Active, Type::Passive})
        for (int slot = 0; slot < UserSkill->SlotCount; ++slot) {
            auto candidates = Recommended(type).subspan(slot);
            auto held = std::ranges::find_if(candidates, [](int id) { return UserSkill->IsHaveSkill(id); });
            if (!IsOpen(type, slot) || held == candidates.end() || UserSkill->IsNowEquipSkill(*held)) continue;
            UserSkill->EquipSkill(*held, slot);
        }
}

bool IsOfferingOpen() {
    return Any(std::array{"C", "B", "A", "S", "SS"},
               [](auto* grade) { return UserSkill->GetIsMaxLevelByGrade(grade); });
}

bool CanOffer(string_view grade) {
    auto terms = Chart::SkillPrayRandom->GetItem(string(grade));
    return terms && Chart::SkillPrayNeed->GetItemByPoint(UserSkill->NowPrayPoint) &&
           UserSkill->GetRemainSkillCountByGrade(grade) >= terms->ConsumeCount;
}

std::optional<int> Offer(string_view grade) {
    if (!CanOffer(grade)) return {};
    auto& terms = *Chart::SkillPrayRandom->GetItem(string(grade));
    int points = Random::Range(terms.MinCount, terms.MaxCount + 1);
    if (!UserSkill->PraySkillPointUp(grade, points, terms.ConsumeCount)) return {};
    return points;
}

}
