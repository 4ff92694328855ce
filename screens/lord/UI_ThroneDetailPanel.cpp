#include "screens/lord/UI_ThroneDetailPanel.h"

#include "battle/stats/CombatManager.h"
#include "battle/stats/PlayerStat.h"
#include "core/util/NumberToString.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "services/Service.h"

class UI_AbilStatObj : public layout::UI_AbilStatObj {};
COMPONENT(UI_AbilStatObj);
COMPONENT(UI_ThroneDetailPanel);

static string Big(double value) { return Extension::ToMoneyStringCount(value); }
static string Bare(double share) { return (share < 100 ? ToFixed(share * 100, 2) : Big(share * 100)) + "%"; }
static string Plus(double share) { return "+" + Bare(share); }

static vector<std::pair<string, string>> SheetOf(const LordStat& lord, const CombatTotals& totals) {
    constexpr float baseRageSeconds = 8;
    vector<std::pair<string, string>> lines{
        {"최종 공격력", Big(lord.Attack)},
        {"최종 체력", Big(totals.MaxHp)},
        {"체력 회복량", Bare(lord.RecoverHp)},
        {"분노 공격력", Plus(totals.RangeAttackRatio)},
        {"분노 지속 시간", ToFixed(UserPartner->GetTotalPartnerBatchRangeTime() + baseRageSeconds, 1) + "초"},
        {"군주 스턴 확률", Plus(lord.StunPer)},
        {"초월 공격 확률", Plus(lord.ChowalPer)},
        {"초월 공격 데미지", Plus(lord.ChowalRatio)},
        {"더블어택 확률", Plus(lord.DoublePer)},
        {"더블어택 데미지", Plus(lord.DoubleRatio)},
        {"치명타 확률", Bare(totals.CriticalPer)},
        {"치명타 공격력", Plus(totals.CriticalRatio)},
        {"필살 공격 확률", Bare(totals.SpecialAttackPer)},
        {"필살 공격 피해량", Plus(totals.SpecialAttackRatio)},
        {"공격력 증폭", Plus(totals.AttackAmpli)},
        {"체력 증폭", Plus(totals.HpAmpli)},
        {"스킬 데미지", Plus(totals.SkillDamageRatio)},
        {"스킬 쿨타임 감소", Bare(lord.SkillCoolTime)},
        {"보스 데미지", Plus(totals.BossDamageRatio)},
        {"추가 공격 속도", Plus(totals.AttackSpeed)},
        {"추가 이동 속도", Plus(totals.MoveSpeed)},
        {"전체 피해량 감소", Bare(totals.ReduceDamage)},
        {"근거리 피해량 감소", Bare(totals.ShortReduceDamage)},
        {"원거리 피해량 감소", Bare(totals.LongReduceDamage)}};
    for (size_t i = 0; string element : {"화", "물", "천", "암", "지"}) {
        lines.emplace_back(element + "속성 공격력", Big(lord.ElementAttack[i]));
        lines.emplace_back(element + "속성 방어력", Big(lord.ElementDeffence[i++]));
    }
    lines.insert(lines.end(), {{"골드 획득량", Plus(totals.GetGoldRatio)},
                               {"경험치 획득량", Plus(totals.GetExpRatio)},
                               {"아이템 획득률", Plus(totals.GetItemRatio)},
                               {"장비 강화석 획득량", Plus(lord.EnchantStoneGetRatio)}});
    const string countries[] = {"위", "촉", "오", "군"};
    for (size_t i = 0; auto& country : countries)
        lines.emplace_back(country + "계열 스킬 데미지", Plus(lord.CountryDamageRatio[i++]));
    for (size_t i = 0; auto& country : countries)
        lines.emplace_back(country + "계열 쿨타임 감소", Plus(lord.CountrySkillCoolTime[i++]));
    return lines;
}

void UI_ThroneDetailPanel::Enabled() {
    Action<> outdate{this, [this] { _isStale = true; }};
    CombatManager::instance->OnChangeCombat += outdate;
    UserData->HandleChangeLevelUp += outdate;
    if (PlayerStat::current) PlayerStat::current->OnUpdate += outdate;
    Dress();
    Refresh();
}

void UI_ThroneDetailPanel::Update() {
    if (_isStale) Refresh();
}

void UI_ThroneDetailPanel::Refresh() {
    _isStale = false;
    _nameText->text = Service::Nickname();
    levelText->text = Text("LV.{0}", UserData->Level);
    ShowRankName(*_rankNameText, UserData->Rank);
    _combatText->text = Big(CombatManager::instance->GetNowCombat());
    if (!PlayerStat::current) return;
    _uiCreatedStatList.Fill(SheetOf(*PlayerStat::current, *CombatManager::instance),
                            [](UI_AbilStatObj& line, auto& stat) {
        line.SetNameUI(stat.first);
        line.SetValueText(stat.second);
    });
}

void UI_ThroneDetailPanel::ToggleSheet() {
    constexpr float folded = 242, unfolded = 694;
    _isUnfolded = !_isUnfolded;
    _foldImage->sprite = {_isUnfolded ? "sign-unfold" : "sign-fold"};
    Tween::Stop(*_footer);
    Tween::To(*_footer, _footer->box.axes[Box::Down].size.value, _isUnfolded ? unfolded : folded, 0.18f,
              {.realTime = true});
}
