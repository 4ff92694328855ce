#include "screens/partner/fusion/UI_PartnerFusionPanel.h"

#include "battle/stage/StageManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/UI_PartnerItem.h"
#include "screens/partner/WorkMark.h"
#include "screens/shared/UI_FusionResultPopup.h"
#include "tables/draws/PartnerFusionRandom.h"

COMPONENT(UI_PartnerFusionPanel);

using namespace PartnerScreens;

void UI_PartnerFusionPanel::Init() { _gradeTabs->HandleToggle(0); }

void UI_PartnerFusionPanel::SetPartnerCountry(Country country) {
    if (std::exchange(fusion.country, country) != country) fusion.cards.Clear();
    RefreshUI();
}

void UI_PartnerFusionPanel::OnGradeChange() {
    int chosen = _gradeTabs->GetNowToggleIndex();
    if (std::exchange(fusion.gradeIndex, chosen) != chosen) fusion.cards.Clear();
    RefreshUI();
}

void UI_PartnerFusionPanel::RefreshUI() {
    auto nameOf = [](string_view grade) {
        return Coloured(Define::GradeNameColorDict[grade], Define::GradeNameDict[grade]);
    };
    _gradesText->text = Text("{0} <sprite=sign-next> {1}", nameOf(fusion.Grade()), nameOf(fusion.NextGrade()));
    auto odds = Chart::PartnerFusionRandom->GetItem(string(fusion.Grade()));
    successCountText->text = Text("기본 성공 확률 {0:.0f}%", odds ? odds->Freq01 * 100 : 0);
    _fusionStartButton->text = Text("합성 도전\n({0}회)", fusion.Attempts());
    _fusionStartButton->isOff = fusion.Attempts() < 1;
    _registDot->OnOffPointImage(fusion.Attempts() < 1 && fusion.CanFuse());
    ShowCards();
    ShowWork();

    _fusionFailTitleText->text = Define::GradeNameDict[fusion.Grade()] + " 등급 합성 포인트";
    _fusionRewardSlider->value = float(fusion.Points()) / float(fusion.PointsPerReward());
    _fusionRewardSlider->text =
        Text("{0} / {1} ({2}회 가능)", fusion.Points(), fusion.PointsPerReward(), fusion.Rewards());
    _rewardCard->sprite = {Text("CardBack_{0}", fusion.NextGrade())};
    _rewardText->text =
        Text("{0} 포인트마다 {1} 장수 1장", fusion.PointsPerReward(), Define::GradeNameDict[fusion.NextGrade()]);
    _fusionFailRewardButton->isOff = fusion.Rewards() < 1;
}

void UI_PartnerFusionPanel::ShowWork() {
    for (int index = 0; Object * tab : _gradeTabs->object.Children()) {
        PartnerFusion grade{fusion.country, index++, {}};
        tab->GetBelow<WorkMark>()->Show(grade.HasWork(), Define::PartnerUIType::Fusion,
                                        grade.CanFuse() && !fusion.CanFuse());
    }
}

void UI_PartnerFusionPanel::ShowCards() {
    auto rows = PartnersOf(fusion.country);
    std::erase_if(rows, [this](auto* row) { return row->Grade != fusion.Grade(); });
    _cards.Fill(rows, [this](UI_PartnerItem& card, auto* row) {
        card.SetPartner(row->PartnerID);
        if (UserPartner->IsHaveItem(row->PartnerID))
            card._partnerCountText->text = std::to_string(fusion.CopiesLeft(row->PartnerID));
    });
    _slots.Fill(fusion.cards, [](UI_PartnerItem& slot, auto& laid) {
        slot.SetPartner(laid.first);
        slot.SetHeading(Text("x {0}", laid.second));
        slot.SetMark("");
    });
    while (_slots.size() < rows.size()) _slots.Add().SetPartner(0);
}

void UI_PartnerFusionPanel::AddPartner(int partnerID) {
    if (PartnerFusion::NeedsAwakening(partnerID)) return Announce("전설 장수는 3단계 각성 후 합성이 가능합니다.");
    fusion.Add(partnerID);
    RefreshUI();
}

void UI_PartnerFusionPanel::RemovePartner(int partnerID) {
    fusion.Remove(partnerID);
    RefreshUI();
}

void UI_PartnerFusionPanel::AddAllPartner() {
    fusion.AddAll();
    if (fusion.cards.empty()) Announce("합성할 수 있는 장수가 부족합니다.");
    RefreshUI();
}

void UI_PartnerFusionPanel::FuseCard() {
    if (StageManager::instance->RefuseInDungeon()) return;
    if (fusion.Attempts() < 1) return Announce("장수를 4장 이상 등록해 주세요.");
    ShowResult(fusion.Grade(), fusion.Fuse());
}

void UI_PartnerFusionPanel::GetFailReward() {
    if (fusion.Rewards() < 1) return Announce("합성 포인트가 부족합니다.");
    ShowResult(fusion.NextGrade(), fusion.Claim(_toggleFailRewardOnce->isOn));
}

void UI_PartnerFusionPanel::ShowResult(string_view grade, const PartnerFusion::Copies& drawn) {
    RefreshUI();
    if (drawn.empty()) return;
    auto fill = [=](UI_FusionResultPopup& popup) { popup.CreateItem(grade, drawn); };
    UI_FusionResultPopup::OpenAfterFlash(0.2f, {this, fill});
}
