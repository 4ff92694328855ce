/*
 * Shows the fusion of one country and grade and passes the player's choices to its PartnerFusion,
 * which holds all the state. A change of country or grade empties the laid-out cards, since they
 * belong to the old pair. RefreshUI trims the cards to what is still held and then redraws
 * everything from the model. Fusing and claiming both end in ShowResult, which refreshes before it
 * opens the result.
 */
#include "screens/partner/fusion/UI_PartnerFusionPanel.h"

#include "battle/stage/StageManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/UI_PartnerItem.h"
#include "screens/shared/UI_FusionResultPopup.h"
#include "tables/draws/PartnerFusionRandom.h"

COMPONENT(UI_PartnerFusionPanel);

using namespace PartnerScreens;

void UI_PartnerFusionPanel::SetPartnerCountry(Country country) {
    // The cards go only on a real change; choosing the same country again keeps them.
    if (std::exchange(fusion.country, country) != country) fusion.cards.Clear();
}

void UI_PartnerFusionPanel::StarChangeToggleOption() {
    int chosen = _gradeTabs->GetNowToggleIndex();
    if (std::exchange(fusion.gradeIndex, chosen) != chosen) fusion.cards.Clear();
    RefreshUI();
}

void UI_PartnerFusionPanel::RefreshUI() {
    // Must come first, because the attempts, button and card counts below are all worked out from
    // the trimmed cards.
    fusion.KeepToHeld();
    auto nameOf = [](string_view grade) {
        return Coloured(Define::GradeNameColorDict[grade], Define::GradeNameDict[grade]);
    };
    _gradesText->text = Text("{0} <sprite=sign-next> {1}", nameOf(fusion.nowGrade()), nameOf(fusion.NextGrade()));
    auto odds = Chart::PartnerFusionRandom->GetItem(string(fusion.nowGrade()));
    // The table holds a fraction, so 0.25 reads 25%. A grade without a row shows 0.
    successCountText->text = Text("기본 성공 확률 {0:.0f}%", odds ? odds->Freq01 * 100 : 0);
    _fusionStartButton->text = Text("합성 도전\n({0}회)", fusion.NowPossibleFusionCount());
    _fusionStartButton->isOff = fusion.NowPossibleFusionCount() < 1;
    // The dot invites the player to lay out cards: it shows when too few are laid out for an
    // attempt though enough are held.
    _registDot->OnOffPointImage(fusion.NowPossibleFusionCount() < 1 && fusion.CanFuse());
    ShowCards();
    ShowWork();

    _fusionFailTitleText->text = Define::GradeNameDict[fusion.nowGrade()] + " 등급 합성 포인트";
    // Goes above 1 when points for more than one reward have gathered; the text beside it gives
    // the exact numbers.
    _fusionRewardSlider->value = float(fusion.Points()) / float(fusion.PointsPerReward());
    _fusionRewardSlider->text =
        Text("{0} / {1} ({2}회 가능)", fusion.Points(), fusion.PointsPerReward(), fusion.Rewards());
    _rewardCard->sprite = {Text("CardBack_{0}", fusion.NextGrade())};
    _rewardText->text =
        Text("{0} 포인트마다 {1} 장수 1장", fusion.PointsPerReward(), Define::GradeNameDict[fusion.NextGrade()]);
    _fusionFailRewardButton->isOff = fusion.Rewards() < 1;
    OnCheckSoulStoneTutorial();
}

void UI_PartnerFusionPanel::ShowWork() {
    for (int index = 0; Object * tab : _gradeTabs->object.Children()) {
        // A temporary model with no cards answers for each tab, leaving the player's own selection
        // untouched. The tabs must stand in the order of PartnerFusion::grades, since the index
        // chooses the grade.
        PartnerFusion grade{fusion.country, index++, {}};
        tab->GetBelow<UI_AlarmPoint>()->OnOffPointImage(grade.HasWork());
    }
}

void UI_PartnerFusionPanel::ShowCards() {
    auto rows = PartnersOf(fusion.country);
    // Removes only pointers from this local list; the table keeps its rows.
    std::erase_if(rows, [this](auto* row) { return row->Grade != fusion.nowGrade(); });
    _cards.Fill(rows, [this](UI_PartnerItem& card, auto* row) {
        card.SetPartner(row->PartnerID);
        if (UserPartner->IsHaveItem(row->PartnerID))
            card._partnerCountText->text = std::to_string(fusion.CopiesLeft(row->PartnerID));
    });
    // Each laid-out partner takes one slot, however many copies he has. Empty slots then follow
    // until there are as many as there are partners of this grade.
    uI_PartnerFusionSlots.Fill(fusion.cards, [](UI_PartnerItem& slot, auto& laid) {
        slot.SetPartner(laid.first);
        slot.SetHeading(Text("x {0}", laid.second));
        slot.SetMark("");
    });
    while (uI_PartnerFusionSlots.size() < rows.size()) uI_PartnerFusionSlots.Add().SetPartner(0);
}

void UI_PartnerFusionPanel::AddPartner(int partnerID) {
    // Add would refuse such a partner silently, so the reason is announced here first.
    if (PartnerFusion::NeedsAwakening(partnerID)) return Announce("전설 장수는 3단계 각성 후 합성이 가능합니다.");
    fusion.Add(partnerID);
}

void UI_PartnerFusionPanel::RemovePartner(int partnerID) {
    fusion.Remove(partnerID);
    RefreshUI();
}

void UI_PartnerFusionPanel::AddAllPartner() {
    fusion.AddAll();
    RefreshUI();
}

void UI_PartnerFusionPanel::FuseCard() {
    // Relies on the order of StageType: the values after Boss count as dungeons.
    if (StageManager::instance->StageType > StageType::Boss) return Announce("던전 도전 중에는 불가능합니다.");
    ShowResult(fusion.nowGrade(), fusion.Fuse());
}

void UI_PartnerFusionPanel::GetFailReward() {
    // With the toggle on, all available rewards are claimed, otherwise one. They are cards of the
    // next grade, so that grade goes to the popup.
    ShowResult(fusion.NextGrade(), fusion.Claim(_toggleFailRewardOnce->isOn));
}

void UI_PartnerFusionPanel::ShowResult(string_view grade, const PartnerFusion::Copies& drawn) {
    // Refreshes even for an empty result, because Fuse may have cleared the cards when copies had
    // been spent.
    RefreshUI();
    if (drawn.empty()) return;
    // Captures by value: the popup opens after the flash, when the map passed in by the caller is
    // gone.
    auto fill = [=](UI_FusionResultPopup& popup) { popup.CreateItem(grade, drawn); };
    UI_FusionResultPopup::OpenAfterFlash(0.2f, {this, fill});
}
