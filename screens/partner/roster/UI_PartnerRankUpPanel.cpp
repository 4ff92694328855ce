#include "screens/partner/roster/UI_PartnerRankUpPanel.h"

#include "screens/partner/PartnerScreens.h"
#include "screens/partner/roster/Growth.h"

COMPONENT(UI_PartnerRankUpPanel);

using namespace PartnerScreens;
using Define::StatType;

static const Lookup<StatType, string> abilityNames = {
    {StatType::AttackRatio, "최종 공격력"},
    {StatType::HpRatio, "최종 체력"},
    {StatType::StunPer, "군주 스턴 확률"},
    {StatType::AttackSpeed, "장수 공격속도"},
    {StatType::ReduceDamage, "전체 데미지 감소"},
    {StatType::WeeCountrySkillCoolTime, "위계열 스킬 쿨타임 감소"},
    {StatType::ChokCountrySkillCoolTime, "촉계열 스킬 쿨타임 감소"},
    {StatType::OhCountrySkillCoolTime, "오계열 스킬 쿨타임 감소"},
    {StatType::GunCountrySkillCoolTime, "군계열 스킬 쿨타임 감소"},
    {StatType::DoublePer, "더블 공격 확률"},
    {StatType::ChowalPer, "초월 공격 확률"},
    {StatType::ChowalRatio, "초월 추가 공격력"},
    {StatType::ElementAtkAmpli, "모든 속성 공격력 증폭"},
    {StatType::ElementDefAmpli, "모든 속성 방어력 증폭"},
};

static const string& GetAbilName(StatType type) { return abilityNames[type]; }

static int StepOf(int partnerID) {
    auto owned = UserPartner->GetItem(partnerID);
    return owned ? owned->PartnerRankUpNum : 0;
}

void UI_PartnerRankUpPanel::SetUI(int partnerID) {
    _partnerID = partnerID;
    auto row = Chart::Partner->GetItem(partnerID);
    auto owned = UserPartner->GetItem(partnerID);
    int step = StepOf(partnerID);
    int64_t need = PartnerGrowth::RankUpCost(partnerID);

    std::pair<StatType, float> abilities[] = {{row->RankAbil01Type, row->RankAbil01Ratio},
                                              {row->RankAbil02Type, row->RankAbil02Ratio},
                                              {row->RankAbil03Type, row->RankAbil03Ratio}};
    _abilTexts.FillSome(PartnerGrowth::MaxRankUp(*row), [&](Label& line, int index) {
        auto [type, ratio] = abilities[index];
        line.text = Text("<sprite={0}> {1}단계   {2} + {3:g}%", index < step ? "sign-star" : "EmptyCostumeStar",
                         index + 1, GetAbilName(type), ratio * 100);
        ShowEarned(line.object, index < step);
    });
    _rankText->text = Text("각성 {0}단계", step) + (need ? Text("\n<#17705A>▶ 각성 {0}단계</color>", step + 1) : "");
    _detailText->SetActive(need > 0);
    _detailText->text = Text("같은 장수 <#ff0000>{0}</color>개를 소모하여 각성할 수 있습니다.", need);
    _rankUpCompleteText->SetActive(need == 0);
    _rankUpButton->SetActive(owned && need > 0);
    if (!owned) return;
    _rankUpButton->isOff = owned->PartnerCount < need;
    _rankUpButton->text =
        Text("각성\n<#{0}>{1} / {2}</color>", _rankUpButton->isOff ? "FF0000" : "FFFFFF", owned->PartnerCount, need);
}

void UI_PartnerRankUpPanel::OnRankUpButton() {
    if (!UserPartner->TryRankUp(_partnerID)) return Announce("장수 개수가 부족합니다.", AnnounceType::Warning);
    _shine->Play();
    Grown();
}
