#include "screens/partner/roster/UI_PartnerPopup.h"

#include "battle/stage/StageManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_StatTextItem.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/PartnerStand.h"
#include "screens/partner/UI_PartnerItem.h"
#include "screens/partner/WorkMark.h"
#include "screens/partner/deployment/Deployment.h"
#include "screens/partner/deployment/UI_PartnerBatchPopupVer02.h"
#include "screens/partner/fusion/UI_PartnerFusionPanel.h"
#include "screens/partner/roster/Growth.h"
#include "screens/partner/roster/UI_PartnerItemDetailPanel.h"
#include "screens/partner/roster/UI_PartnerRankUpPanel.h"
#include "screens/shared/UI_NeedCountPanel.h"

COMPONENT(UI_PartnerPopup);

using namespace PartnerScreens;
using Menu = Define::PartnerUIType;

Country UI_PartnerPopup::ShownCountry() const { return Country(toggleButton->GetNowToggleIndex()); }
Menu UI_PartnerPopup::ShownMenu() const { return Menu(partnerMenuButton->GetNowToggleIndex()); }

void UI_PartnerPopup::Init() {
    toggleButton->HandleToggle(0);
    partnerMenuButton->HandleToggle(0);
    RefreshOn(*this, {&UserPartner->OnPartnerLevelChange, &UserPartner->OnPartnerCountChange,
                      &UserPartner->OnPartnerBatchChange, &UI->OnStackChange});
}

void UI_PartnerPopup::OnTab() {
    Sound("UI_MenuChange");
    RefreshUI();
}

void UI_PartnerPopup::RefreshUI() {
    Menu menu = ShownMenu();
    _ownedCountText->text = Text("{0} / {1}", UserPartner->PartnerList.size(), Chart::Partner->List().size());
    _needCountPanel->SetNeedPanel(UserPartner->GetNeedEnchantItemNum(*Chart::Partner->GetItem(partnerNum)));
    _fusionPanel->SetActive(menu == Menu::Fusion);
    _partnerDetailWindow->SetActive(menu != Menu::Fusion);
    MarkCountries();
    if (menu == Menu::Fusion) return _fusionPanel->SetPartnerCountry(ShownCountry());

    auto rows = PartnersOf(ShownCountry());
    _cards.Fill(rows, [&](UI_PartnerItem& card, auto* row) {
        card.SetPartner(row->PartnerID);
        card.ShowCopies();
        card.SetFocus(row->PartnerID == partnerNum);
        card.object.GetBelow<WorkMark>()->Show(PartnerGrowth::HasWork(menu, row->PartnerID), menu);
    });
    _stand->SetPartner(partnerNum);
    ShowValues();
    _partnerItemDetailPanel->SetActive(menu == Menu::Enchant);
    _rankUpPanel->SetActive(menu == Menu::RankUp);
    if (menu == Menu::Enchant) _partnerItemDetailPanel->UpdateUI(partnerNum);
    else _rankUpPanel->SetUI(partnerNum);
}

// The hand leaves a country only when there is nothing to do in it.
void UI_PartnerPopup::MarkCountries() {
    bool isDoneHere = !PartnerGrowth::HasWork(ShownMenu(), ShownCountry());
    for (int index = 0; Object * tab : toggleButton->object.Children())
        tab->GetBelow<WorkMark>()->Show(PartnerGrowth::HasWork(ShownMenu(), Country(index++)), ShownMenu(), isDoneHere);
}

// One who is not owned shows what he would begin with.
void UI_PartnerPopup::ShowValues() {
    auto row = Chart::Partner->GetItem(partnerNum);
    auto owned = UserPartner->GetItem(partnerNum);
    int level = owned ? owned->PartnerLevel : 1;
    bool isMax = level >= row->MaxGrade;
    auto show = [&](UI_StatTextItem& line, string_view name, Define::StatType type, auto valueAt) {
        float now = ((*row).*valueAt)(level), next = ((*row).*valueAt)(level + 1);
        int decimals = next - now < 0.00099f ? 2 : 1;  // enough to see the step
        auto text = [&](float value) { return Define::Util::GetStatValueString(type, value, decimals); };
        line.SetNameUI(name);
        line.SetValueText(isMax ? text(now) : Text("{0} <#8CF08C>▶ {1}</color>", text(now), text(next)));
    };
    _levelRow->SetNameUI("레벨");
    _levelRow->SetValueText(!owned ? "-" : isMax ? "LV.MAX" : Text("LV.{0}", level));
    show(*_batchRow, "배치", Define::StatType::BatchRatio, &Chart::Partner::Item::GetBatchAttackValue);
    show(*_attackRow, "공격", Define::StatType::PartnerAttack, &Chart::Partner::Item::GetHaveValue);

    int64_t copies = owned ? owned->PartnerCount : 0;
    int64_t need = ShownMenu() == Menu::RankUp ? PartnerGrowth::RankUpCost(partnerNum) : 5;
    countSlider->value = need ? float(copies) / float(need) : 1;
    countSlider->text = Text("여분 {0}", copies) + (need ? Text(" / {0}", need) : "");
}

void UI_PartnerPopup::SelectPartnerItem(int partnerID) {
    partnerNum = partnerID;
    RefreshUI();
}

void UI_PartnerPopup::Celebrate() { _stand->Celebrate(); }

void UI_PartnerPopup::AutoBatch() {
    if (StageManager::instance->RefuseUnlessNormal()) return;
    Deployment::AutoBatch(Deployment::Legends::Together);
    int count = UserPartner->GetNowTotalBatchCount();  // they may all be of other countries than the one shown
    Announce(count ? Text("장수 {0}명을 배치했습니다.", count) : "배치할 장수가 없습니다.");
}

// One who has no slot yet comes along, selected.
void UI_PartnerPopup::OpenBatchPopup() {
    int candidate = UserPartner->IsBatchItem(partnerNum) ? 0 : partnerNum;
    UI->ShowPopupUI<UI_PartnerBatchPopupVer02>()->SetNowSelectPartner(candidate);
}
