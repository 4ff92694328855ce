#include "screens/partner/roster/UI_PartnerItemDetailPanel.h"

#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "screens/partner/roster/Growth.h"
#include "screens/shared/LevelUpButton.h"
#include "screens/shared/UI_FusionResultPopup.h"

COMPONENT(UI_PartnerItemDetailPanel);

using namespace PartnerScreens;

void UI_PartnerItemDetailPanel::Init() {
    _enchantButton->EnchantEndAction = {this, &UI_PartnerItemDetailPanel::LevelUp};
    _enchantButton->HoldEndAction = {this, &UI_PartnerItemDetailPanel::EndHold};
}

void UI_PartnerItemDetailPanel::UpdateUI(int partnerID) {
    _nowSelectPartnerNum = partnerID;
    auto row = Chart::Partner->GetItem(partnerID);
    auto owned = UserPartner->GetItem(partnerID);
    ShowTraits(*row);

    bool canGrow = owned && owned->PartnerLevel < row->MaxGrade;
    if (canGrow)
        _enchantButton->SetPrice(UserPartner->GetNeedEnchantItemNum(*row), double(owned->PartnerLevel * row->Price));
    _enchantButton->SetActive(canGrow);
    _stateText->SetActive(!canGrow);
    _stateText->text = owned ? "최고 레벨입니다." : "소환이나 합성으로 얻을 수 있습니다.";

    int price = PartnerGrowth::ExchangePrice(partnerID);
    _changeButton->SetActive(price > 0);
    _changeButton->SetPrice(Goods::Diamond, price);
}

void UI_PartnerItemDetailPanel::ShowTraits(const Chart::Partner::Item& row) {
    string habits = Text("공격 거리 {0:g}m\n공격 대기 시간 {1:g}초\n이동 속도 {2:g}", row.AttackRange, row.AttackDelay,
                         row.MoveSpeed);
    string blows;
    auto add = [](string& lines, bool has, Color color, string_view line) {
        if (has) lines += (lines.empty() ? "" : "\n") + Coloured(color, line);
    };
    add(habits, row.RangeCharge > 0, Define::CPartnerAbilColor, Text("공격 시 분노 +{0:g}%", row.RangeCharge * 100));
    add(habits, row.RangeTime > 0, Define::BPartnerAbilColor, Text("분노 시간 +{0:g}초", row.RangeTime));
    add(blows, row.IsCritical, Define::APartnerAbilColor, "치명타 공격 가능");
    add(blows, row.IsSuperCritical, Define::SPartnerAbilColor, "필살 공격 가능");
    add(blows, row.Grade == "SS", Define::SSPartnerAbilColor, "초월 공격 가능");
    add(blows, row.Grade == "S" || row.Grade == "SS", Define::SPartnerAbilColor,
        Define::CountryNameDicts[Country(row.CountryType)] + "계열 특수 공격 활성화");
    _subAbilDetail01Text->text = habits;
    _subAbilDetail02Text->text = blows;
}

void UI_PartnerItemDetailPanel::LevelUp() {
    ++_levelsOfHold;  // first: the last level hides the button, which ends the hold
    if (!UserPartner->LevelUpParnter(_nowSelectPartnerNum)) return _enchantButton->ClickUpButton();
    Above::AddMission(Define::MissionContentType::EnchantPartner, 1);
    Grown();
    _saves.Count();
}

void UI_PartnerItemDetailPanel::EndHold() {
    Above::RefreshStatAndCombat();
    if (std::exchange(_levelsOfHold, 0) < 2) return;
    if (!_enchantButton->object.IsActiveSelf()) Announce("더 이상 성장할 수 없습니다.", AnnounceType::Warning);
    else if (!_enchantButton->CheckIsPossibleLevelUp()) Announce("성장의 물약이 부족합니다.", AnnounceType::Warning);
}

Routine UI_PartnerItemDetailPanel::OpenChangePopup() {
    if (!_changeButton->CheckIsPossibleLevelUp()) co_return;
    int partnerID = _nowSelectPartnerNum;
    string question = Text(
        "장수를 교환하시겠습니까? 다이아 {0}\n<size=28><#ff0000>(같은 지역,등급의 장수가 소환됩니다. "
        "동일한 장수가 소환될 수 있습니다.)</color></size>",
        Extension::FormatCurrencyNumber(PartnerGrowth::ExchangePrice(partnerID)));
    if (!co_await UI->Confirm(question)) co_return;
    auto drawn = PartnerGrowth::Exchange(partnerID);
    if (drawn.empty()) co_return;
    auto fill = [=](UI_FusionResultPopup& popup) {
        popup.CreateItem(Chart::Partner->GetItem(partnerID)->Grade, drawn, true);
    };
    UI_FusionResultPopup::OpenAfterFlash(0.02f, {this, fill});
}
