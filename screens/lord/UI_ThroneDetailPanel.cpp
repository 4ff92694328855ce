#include "screens/lord/UI_ThroneDetailPanel.h"

#include "battle/stats/CombatManager.h"
#include "battle/stats/PlayerStat.h"
#include "core/util/NumberToString.h"
#include "records/partner/UserPartner.h"

using UIStatType = UI_ThroneDetailPanel::UIStatType;

static string Big(double value) { return Extension::ToMoneyStringCount(value); }
static string Bare(double share) { return ToFixed(share * 100, 2) + "%"; }
static string Plus(double share) { return "+" + Bare(share); }

// Its name and its value.
static std::pair<string, string> LineOf(UIStatType type, const LordStat& lord, const CombatTotals& totals) {
    using enum UIStatType;
    constexpr float baseRageSeconds = 8;
    switch (type) {
        case END_ATTACK: return {"최종 공격력", Big(lord.Attack)};
        case END_HP: return {"최종 체력", Big(totals.MaxHp)};
        case HP_RECORVER_RATIO: return {"체력 회복량", Bare(lord.RecoverHp)};
        case RANGE_ATTACK_RATIO: return {"분노 공격력", Plus(totals.RangeAttackRatio)};
        case RANGE_TIME:
            return {"분노 지속 시간",
                    ToFixed(UserPartner->GetTotalPartnerBatchRangeTime() + baseRageSeconds, 1) + "초"};
        case STUN_PER: return {"군주 스턴 확률", Plus(lord.StunPer)};
        case CHOWAL_PER: return {"초월 공격 확률", Plus(lord.ChowalPer)};
        case CHOWAL_RATIO: return {"초월 공격 데미지", Plus(lord.ChowalRatio)};
        case DOUBLE_PER: return {"더블어택 확률", Plus(lord.DoublePer)};
        case DOUBLE_RATIO: return {"더블어택 데미지", Plus(lord.DoubleRatio)};
        case CRITICAL_PER: return {"치명타 확률", Bare(totals.CriticalPer)};
        case CRITICAL_RATIO: return {"치명타 공격력", Plus(totals.CriticalRatio)};
        case SPECIAL_ATTACK_PER: return {"필살 공격 확률", Bare(totals.SpecialAttackPer)};
        case SPECIAL_ATTACK_RATIO: return {"필살 공격 피해량", Plus(totals.SpecialAttackRatio)};
        case AMPLE_ATTACK: return {"공격력 증폭", Plus(totals.AttackAmpli)};
        case AMPLE_HP: return {"체력 증폭", Plus(totals.HpAmpli)};
        case SKILL_DAMAGE: return {"스킬 데미지", Plus(totals.SkillDamageRatio)};
        case SKILL_COOLTIME: return {"스킬 쿨타임 감소", Bare(lord.SkillCoolTime)};
        case BOSS_DAMAGE: return {"보스 데미지", Plus(totals.BossDamageRatio)};
        case ATTACK_SPEED: return {"추가 공격 속도", Plus(totals.AttackSpeed)};
        case MOVE_SPEED: return {"추가 이동 속도", Plus(totals.MoveSpeed)};
        case DAMAGE_REDUCE: return {"전체 피해량 감소", Bare(totals.ReduceDamage)};
        case SHORT_DAMAGE_REDUCE: return {"근거리 피해량 감소", Bare(totals.ShortReduceDamage)};
        case LONG_DAMAGE_REDUCE: return {"원거리 피해량 감소", Bare(totals.LongReduceDamage)};
        case GOLD_GET_PER: return {"골드 획득량", Plus(totals.GetGoldRatio)};
        case EXP_GET_PER: return {"경험치 획득량", Plus(totals.GetExpRatio)};
        case ITEM_GET_PER: return {"아이템 획득률", Plus(totals.GetItemRatio)};
        case EQUIPMENT_STONE_GET_PER: return {"장비 강화석 획득량", Plus(lord.EnchantStoneGetRatio)};
        default: break;
    }
    static const string elements[] = {"화", "물", "천", "암", "지"}, countries[] = {"위", "촉", "오", "군"};
    if (int i = int(type) - int(WEE_COUNTRY_COOLTIME); i >= 0)
        return {countries[i] + "계열 쿨타임 감소", Plus(lord.CountrySkillCoolTime[i])};
    if (int i = int(type) - int(WEE_COUNTRY_DAMAGE_RATIO); i >= 0)
        return {countries[i] + "계열 스킬 데미지", Plus(lord.CountryDamageRatio[i])};
    auto [element, isDefence] = std::div(int(type) - int(FIRE_ATK), 2);
    if (isDefence) return {elements[element] + "속성 방어력", Big(lord.ElementDeffence[element])};
    return {elements[element] + "속성 공격력", Big(lord.ElementAttack[element])};
}

class UI_AbilStatObj : public layout::UI_AbilStatObj {
public:
    void SetName(string_view name) { nameText->text = name; }
    void SetValue(string_view value) { valueText->text = value; }

    void SetStatType(UIStatType type) {
        _uiStatType = type;
        Refresh();
    }

    void Refresh() {
        if (_uiStatType == UIStatType::END || !PlayerStat::Current()) return;
        auto [name, value] = LineOf(_uiStatType, *PlayerStat::Current(), *CombatManager::instance);
        SetName(name + " : ");
        SetValue(value);
    }

private:
    UIStatType _uiStatType = UIStatType::END;
};
COMPONENT(UI_AbilStatObj);
COMPONENT(UI_ThroneDetailPanel);

void UI_ThroneDetailPanel::Enabled() {
    Action<> outdate{this, [this] { _isStale = true; }};
    CombatManager::instance->OnChangeCombat += outdate;
    if (PlayerStat::Current()) PlayerStat::Current()->OnUpdate += outdate;
    Refresh();
}

void UI_ThroneDetailPanel::Update() {
    if (_isStale) Refresh();
}

void UI_ThroneDetailPanel::Refresh() {
    _isStale = false;
    _uiCreatedStatList.FillSome(int(UIStatType::END),
                                [](UI_AbilStatObj& line, int index) { line.SetStatType(UIStatType(index)); });
}
