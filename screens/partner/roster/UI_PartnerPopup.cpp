#include "screens/partner/roster/UI_PartnerPopup.h"

#include "battle/stage/StageManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/ui/widgets/UI_StatTextItem.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/PartnerStand.h"
#include "screens/partner/UI_PartnerItem.h"
#include "screens/partner/deployment/Deployment.h"
#include "screens/partner/fusion/UI_PartnerFusionPanel.h"
#include "screens/partner/roster/Growth.h"
#include "screens/partner/roster/UI_PartnerItemDetailPanel.h"
#include "screens/partner/roster/UI_PartnerRankUpPanel.h"
#include "screens/quests/guide/QuestManager.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/quests/guide/Waiting.h"
#include "screens/shared/Attention.h"
#include "screens/shared/UI_NeedCountPanel.h"

class UI_PartnerBatchPopupVer02;

COMPONENT(UI_PartnerPopup);

using namespace PartnerScreens;
using Menu = Define::PartnerUIType;

constexpr int guidedPartner = 1001;

void UI_PartnerPopup::Init() {
    _fusionPanel->OnTouch = {this, &UI_PartnerPopup::SelectPartnerItem};
    RefreshOn(*this, {&UserPartner->OnPartnerLevelChange, &UserPartner->OnPartnerCountChange,
                      &UserPartner->OnPartnerBatchChange, &UI->OnStackChange});
    QuestManager::instance->OnQuestChange += {this, &UI_PartnerPopup::CheckSoulStoneEvent};
}

void UI_PartnerPopup::OnTab() {
    if (toggleButton->GetNowToggleIndex() < 0) return;  // it has its turn next
    _partnerType = toggleButton->Value<Country>();
    _partnerUIType = partnerMenuButton->Value<Menu>();
    _fusionPanel->SetPartnerCountry(_partnerType);
    Sound("UI_MenuChange");
    RefreshUI();
    RevealFirstDot(*_gridLayoutGroup);
}

void UI_PartnerPopup::Shown() { RevealFirstDot(*_gridLayoutGroup); }

void UI_PartnerPopup::RefreshUI() {
    Menu menu = _partnerUIType;
    _ownedCountText->text = Text("{0} / {1}", UserPartner->PartnerList.size(), Chart::Partner->List().size());
    _needCountPanel->SetNeedPanel(UserPartner->GetNeedEnchantItemNum(*Chart::Partner->GetItem(partnerNum)));
    MarkCountries();
    if (menu == Menu::Fusion) _fusionPanel->RefreshUI();
    else ShowRoster(menu);
    CheckSoulStoneEvent();
}

void UI_PartnerPopup::ShowRoster(Menu menu) {

    auto rows = PartnersOf(_partnerType);
    _uiCreatedEquipList.Fill(rows, [&](UI_PartnerItem& card, auto* row) {
        card.SetPartner(row->PartnerID);
        card.ShowCopies();
        card.SetFocus(row->PartnerID == partnerNum);
        card.object.GetBelow<UI_AlarmPoint>()->OnOffPointImage(PartnerGrowth::HasWork(menu, row->PartnerID));
    });
    _stand->SetPartner(partnerNum);
    ShowValues();
    if (menu == Menu::Enchant) _partnerItemDetailPanel->UpdateUI(partnerNum);
    else _rankUpPanel->SetUI(partnerNum);
}

void UI_PartnerPopup::MarkCountries() {
    _growthDot->OnOffPointImage(Waiting::Lights(AlarmPoint::PartnerMenu));
    for (auto& tab : toggleButton->Tabs())
        tab->object.GetBelow<UI_AlarmPoint>()->OnOffPointImage(
            PartnerGrowth::HasWork(_partnerUIType, tab->Value<Country>()));
}

// The hand leads by the first country, its first officer and the quest's menu to the button.
void UI_PartnerPopup::CheckSoulStoneEvent() {
    using enum Define::QuestType;
    Menu goal;
    switch (QuestManager::NowQuestType()) {
        case EnchantPartner:
        case UseSoulStone: goal = Menu::Enchant; break;
        case PartnerFusion: goal = Menu::Fusion; break;
        case PartnerRankUp: goal = Menu::RankUp; break;
        default: return;
    }
    auto& fusion = _fusionPanel->fusion;
    bool isInSight = _partnerUIType != Menu::Fusion || fusion.nowGrade() == "D";  // his card
    OnSoulStoneTutorial(_partnerType != Country::Wee               ? 2
                        : partnerNum != guidedPartner && isInSight ? 3
                        : _partnerUIType != goal                   ? 4
                        : goal != Menu::Fusion || !isInSight       ? 5
                        : fusion.NowPossibleFusionCount() < 1      ? 6
                                                                   : 7);
}

void UI_PartnerPopup::OnSoulStoneTutorial(int step) {
    for (auto* cards : {&_uiCreatedEquipList, &_fusionPanel->_cards})
        for (auto* card : cards->InUse())
            card->object.GetBelow<UI_TutorialIndicator>()->SetActive(step == 3 && card->GetID() == guidedPartner);
    const std::pair<Object&, int> soulStoneList[] = {{_enchantTab->object, 4},
                                                     {_fusionTab->object, 4},
                                                     {_rankUpTab->object, 4},
                                                     {_partnerItemDetailPanel->object, 5},
                                                     {_rankUpPanel->object, 5},
                                                     {_fusionPanel->_gradeTabs->object, 5},
                                                     {_fusionPanel->_allRegistButton->object, 6},
                                                     {_fusionPanel->_fusionStartButton->object, 7}};
    for (auto& [holder, sequence] : soulStoneList) holder.GetBelow<UI_TutorialIndicator>()->SetActive(sequence <= step);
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
    _levelRow->SetActive(owned);
    _levelRow->SetNameUI("레벨");
    _levelRow->SetValueText(isMax ? "LV.MAX" : Text("LV.{0}", level));
    show(*_batchRow, "배치", Define::StatType::BatchRatio, &Chart::Partner::Item::GetBatchAttackValue);
    show(*_attackRow, "공격", Define::StatType::PartnerAttack, &Chart::Partner::Item::GetHaveValue);

    int64_t copies = owned ? owned->PartnerCount : 0;
    int64_t need = _partnerUIType == Menu::RankUp ? PartnerGrowth::RankUpCost(partnerNum) : 5;
    countSlider->value = need ? float(copies) / float(need) : 1;
    countSlider->text = std::to_string(copies) + (need ? Text(" / {0}", need) : "");
}

void UI_PartnerPopup::SelectPartnerItem(int partnerID) {
    partnerNum = partnerID;
    if (_partnerUIType == Menu::Fusion) _fusionPanel->AddPartner(partnerID);
    RefreshUI();
}

void UI_PartnerPopup::Celebrate() { _stand->Celebrate(); }

void UI_PartnerPopup::AutoBatch() {
    if (StageManager::instance->RefuseUnlessNormal()) return;
    Deployment::AutoBatch(Deployment::Legends::Together);
}

void UI_PartnerPopup::OpenBatchPopup() { UI->ShowPopupUI<UI_PartnerBatchPopupVer02>(); }
