/*
 * Shows what the deployed troop gives, on two pages that share one panel. The page buttons go
 * through SetBatchContent, which stores the page and calls RefreshUI; that switches the contents,
 * writes the score shown on both pages and fills only the visible one. All values are read afresh
 * from UserPartner, so RefreshUI must run again after a change of troop.
 */
#include "screens/partner/deployment/TroopPages.h"

#include "core/ui/widgets/UI_StatTextItem.h"
#include "screens/partner/PartnerScreens.h"
#include "services/Service.h"
#include "tables/partners/PartnerCost.h"

COMPONENT(TroopPages);

using namespace PartnerScreens;

void TroopPages::SetBatchContent(BatchAbilContent page) {
    _nowBatchContent = page;
    RefreshUI();
}

void TroopPages::RefreshUI() {
    bool showsAbilities = _nowBatchContent == BatchAbilContent::BatchCost;
    _nicknameText->text = Service::Nickname() + (showsAbilities ? "의 부대능력" : "의 부대효과");
    // The button of the page already shown is the faint one.
    _partnerAbilPrevButton->object.alpha = showsAbilities ? 1 : 0.25f;
    _partnerAbilNextButton->object.alpha = showsAbilities ? 0.25f : 1;
    _partnerBatchContent->SetActive(!showsAbilities);
    _partnerCostContent->SetActive(showsAbilities);
    _costText->text = Text("부대 점수 : {0}", UserPartner->GetNowPartnerCostValue());
    if (showsAbilities) SetCostUI();
    else SetDetailUI();
}

void TroopPages::SetDetailUI() {
    // The ratios are fractions and are multiplied by 100 for display, so 0.125 reads 12.50%. The
    // time below is in seconds and stays as it is.
    _effectTexts[0]->text =
        Text("<sprite=sign-sword> 공격력 증폭 +{0:.2f}%", UserPartner->GetPartnerBatchAttack() * 100);
    _effectTexts[1]->text = Text("<sprite=sign-health> 체력 증폭 +{0:.2f}%", UserPartner->GetPartnerBatchHp() * 100);
    _effectTexts[2]->text =
        Text("<sprite=sign-time> 분노 시간 증가 +{0:.1f}초", UserPartner->GetTotalPartnerBatchRangeTime());
    _effectTexts[3]->text = Text("<sprite=sign-burst> 공격 시 분노 충전 +{0:.2f}%",
                                 UserPartner->GetTotalPartnerBatchRangePlusRatio() * 100);
    bool hasSkill = false;
    static const string frames[] = {"slot-azure", "slot-jade", "slot-cinnabar", "slot-amethyst"};
    // The index picks both the frame and the country, so the marks must stand in the order of the
    // country enum and number no more than the four frames.
    for (size_t index = 0; index < _countrySkills.size(); ++index) {
        Object& mark = *_countrySkills[index];
        mark.box.frame = {frames[index]};
        mark.GetBelow<Image>()->sprite = {SignOf(Country(index))};
        mark.SetActive(UserPartner->GetIsOnCountrySkill(Country(index), false));
        hasSkill |= mark.IsActiveSelf();
    }
    _noSkillText->SetActive(!hasSkill);
}

void TroopPages::SetCostUI() {
    int score = UserPartner->GetNowPartnerCostValue();
    _costAbilList.Fill(Chart::PartnerCost->List(), [=](UI_StatTextItem& line, auto& row) {
        // Reaching the threshold exactly is enough: at a score of 30, a row that needs 30 is
        // ticked and one that needs 50 stays faint with its requirement.
        bool isReached = score >= row.BatchNeedCost;
        line.SetNameUI(StatLine(row.StatType, " + ", row.BatchAbil, 0));
        line.nameText->gradient = isReached ? "YellowRed" : "";
        line.SetValueText(isReached ? "<sprite=sign-check>" : Text("{0}점 필요", row.BatchNeedCost));
        line.object.alpha = isReached ? 1 : 0.6f;
    });
}
