#include "screens/partner/roster/UI_PartnerItemDetailPanel.h"

#include "core/ui/UIManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "screens/partner/deployment/UI_PartnerBatchPopup.h"
#include "screens/partner/roster/Growth.h"
#include "screens/shared/LevelUpButton.h"
#include "screens/shared/UI_FusionResultPopup.h"

COMPONENT(UI_PartnerItemDetailPanel);

using namespace PartnerScreens;
using PartnerGrowth::PartnerLevelUpResult;

void UI_PartnerItemDetailPanel::Init() {
    _enchantButton->CheckPossibleEnchant = [this] {
        return PartnerGrowth::IsCheckOkLevelUp(_nowSelectPartnerNum) == PartnerLevelUpResult::Success;
    };
    _enchantButton->RefusedAction = {this, [] { Announce("재화가 부족합니다.", AnnounceType::Warning); }};
    _enchantButton->EnchantEndAction = {this, &UI_PartnerItemDetailPanel::PushLevelUpButton};
    _enchantButton->HoldEndAction = {this, &UI_PartnerItemDetailPanel::EndHold};
}

void UI_PartnerItemDetailPanel::UpdateUI(int partnerID) {
    _nowSelectPartnerNum = partnerID;
    auto row = Chart::Partner->GetItem(partnerID);
    auto owned = UserPartner->GetItem(partnerID);
    ShowTraits(*row);

    bool canGrow = owned && owned->PartnerLevel < row->MaxGrade;
    if (canGrow)
        _enchantButton->SetPrice(UserPartner->GetNeedEnchantItemNum(*row),
                                 double(PartnerGrowth::GetNeedCount(partnerID)));
    bool hasButton = canGrow || _enchantButton->IsHeld();  // a hold that goes on past the last level is told so
    _enchantButton->SetActive(hasButton);
    _dot->SetActive(PartnerGrowth::HasWork(Define::PartnerUIType::Enchant, partnerID));
    _statePanel->SetActive(!hasButton);
    _batchButton->isPressable = bool(owned);
    _stateImage->sprite = {owned ? "sign-trophy" : "sign-summon"};
    _stateText->text = owned ? "최고 레벨입니다." : "소환이나 합성으로\n얻을 수 있습니다.";

    int price = PartnerGrowth::ExchangePrice(partnerID);
    _changeButton->SetActive(price > 0);
    _changeButton->isOff = Goods::Owned(Goods::Diamond) < price;
    _changeButton->text = Text("교환\n<sprite={0}> <#{1}>{2}", Goods::Diamond,
                               _changeButton->isOff ? "FF0000" : "FFFFFF", Extension::FormatCurrencyNumber(price));
}

void UI_PartnerItemDetailPanel::ShowTraits(const Chart::Partner::Item& row) {
    auto habit = [](string_view name, string_view value) {
        return Text("{0}\n<size=36><#3A1F12>{1}</color></size>", name, value);
    };
    _rangeText->text = habit("공격 거리", Text("{0:g}m", row.AttackRange));
    _delayText->text = habit("공격 대기 시간", Text("{0:g}초", row.AttackDelay));
    _speedText->text = habit("이동 속도", Text("{0:g}", row.MoveSpeed));

    _traits.Clear();
    auto add = [this](bool has, Color color, string_view trait) {
        if (has) _traits.Add().text = Coloured(color, trait);
    };
    add(row.RangeCharge > 0, Define::CPartnerAbilColor, Text("공격 시 분노 +{0:g}%", row.RangeCharge * 100));
    add(row.RangeTime > 0, Define::BPartnerAbilColor, Text("분노 시간 +{0:g}초", row.RangeTime));
    add(row.IsCritical, Define::APartnerAbilColor, "치명타 공격 가능");
    add(row.IsSuperCritical, Define::SPartnerAbilColor, "필살 공격 가능");
    add(row.Grade == "SS", Define::SSPartnerAbilColor, "초월 공격 가능");
    add(row.Grade == "S" || row.Grade == "SS", Define::SPartnerAbilColor,
        Define::CountryNameDicts[Country(row.CountryType)] + "계열 특수 공격 활성화");
}

void UI_PartnerItemDetailPanel::SetPartnerDetailContents(int type) {
    if (type >= 0 && type < int(PartnerContentType::MAX)) partnerContentType = PartnerContentType(type);
}

void UI_PartnerItemDetailPanel::PushLevelUpButton() {
    if (!PartnerGrowth::LevelUp(_nowSelectPartnerNum)) return _enchantButton->ClickUpButton();
    Grown();
    Tween::Stop(_enchantButton->object);
    Tween::Punch(_enchantButton->object);
    _saves.Count();
}

void UI_PartnerItemDetailPanel::PointUP() {
    _enchantButton->ClickUpButton();
    if (IsActive()) UpdateUI(_nowSelectPartnerNum);
}

void UI_PartnerItemDetailPanel::EndHold() {
    if (_enchantButton->IsHeld()) ShowEnchantErrorAlarm(PartnerGrowth::IsCheckOkLevelUp(_nowSelectPartnerNum));
}

void UI_PartnerItemDetailPanel::ShowEnchantErrorAlarm(PartnerLevelUpResult result) {
    using enum PartnerLevelUpResult;
    static const Lookup<PartnerLevelUpResult, string> reasons = {{NullPartner, "장수 정보가 비정상입니다."},
                                                                 {MaxLevel, "더 이상 성장할 수 없습니다."},
                                                                 {WrongNeedItem, "아이템 정보가 비정상입니다."},
                                                                 {NotEnoughItem, "성장의 물약이 부족합니다."}};
    Refuse(reasons[result]);
}

void UI_PartnerItemDetailPanel::OpenBatchPopup() {
    UI->ShowPopupUI<UI_PartnerBatchPopup>()->SetNowSelectPartner(_nowSelectPartnerNum);
}

Routine UI_PartnerItemDetailPanel::OpenChangePopup() {
    int partnerID = _nowSelectPartnerNum, price = PartnerGrowth::ExchangePrice(partnerID);
    if (Goods::Owned(Goods::Diamond) < price) co_return;
    string question = Text(
        "장수를 교환하시겠습니까? 다이아 {0}\n<size=28><#ff0000>(같은 지역,등급의 장수가 소환됩니다. "
        "동일한 장수가 소환될 수 있습니다.)</color></size>",
        Extension::FormatCurrencyNumber(price));
    if (!co_await UI->Confirm(question)) co_return;
    auto drawn = PartnerGrowth::TryChangeItem(partnerID);
    if (drawn.empty()) co_return;
    auto fill = [=](UI_FusionResultPopup& popup) {
        popup.CreateItem(Chart::Partner->GetItem(partnerID)->Grade, drawn, true);
    };
    UI_FusionResultPopup::OpenAfterFlash(0.02f, {this, fill});
}

string UI_PartnerItemDetailPanel::ChangeSkillDetail(const Chart::PartnerSkill::Item& row, int partnerID) {
    auto owned = UserPartner->GetItem(partnerID);
    float grown = float(owned ? owned->PartnerLevel : 0) - 1;
    auto effect = [&](size_t i) {
        bool exists = i < row.EffectBaseRatio.size() && i < row.EffectUpRatio.size();
        return ToFixed(exists ? (row.EffectBaseRatio[i] + grown * row.EffectUpRatio[i]) * 100 : 0, 1);
    };
    const std::pair<string_view, string> holes[] = {{"EFFECTVALUE0", effect(0)},
                                                    {"EFFECTVALUE1", effect(1)},
                                                    {"EFFECTRANDOM", ToFixed(row.EffectRandom, 1)},
                                                    {"APPENDCOUNT", std::to_string(row.MaxApeendCount)},
                                                    {"DURATION", ToFixed(row.SkillDuration, 1)}};
    string text = row.SkillDetail;
    for (auto& [name, value] : holes) text = Replace(text, name, value);
    return text;
}
