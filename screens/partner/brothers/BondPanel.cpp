#include "screens/partner/brothers/BondPanel.h"

#include "core/defs/Constants.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/UI_ConfirmPopup.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "screens/partner/PartnerStand.h"
#include "screens/partner/brothers/Brotherhood.h"
#include "screens/partner/brothers/UI_BrotherChangePopup.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/shared/LevelUpButton.h"
#include "server/data/ConstValue.h"
#include "services/Service.h"
#include "tables/draws/BrotherEnchantRandom.h"

using namespace PartnerScreens;

class BondLine : public layout::BondLine {
public:
    void Show(const Brotherhood::Line& line, int level) {
        bool isOpen = line.stat != Define::StatType::None;
        _sign->sprite = {isOpen ? "sign-brothers" : "sign-lock"};
        _statText->text =
            isOpen ? StatLine(line.stat, " + ", line.value, 2) : Text("인연 레벨 {0} 달성 시 해금", line.unlockLevel);
        object.alpha = isOpen ? 1 : 0.6f;
        _timesImage->SetActive(line.times > 1);
        _timesImage->sprite = {line.times > 2 ? "x3" : "x2"};
        _arrow->SetActive(level + 1 >= line.unlockLevel && level < line.unlockLevel + 4);  // the next level raises it
    }
};
COMPONENT(BondLine);
COMPONENT(BondPanel);

constexpr int savesAtOnceFrom = 20;  // these levels are dear

static bool RefuseWithoutInk(const LevelUpButton& button) {
    return Refuse(button.CheckIsPossibleLevelUp() ? "" : "재화가 부족합니다.");
}

void BondPanel::Close() {
    if (_automatic.IsRunning() && isStartAutoEnchant) StopAutoEnchant();
    else Closed();
}

void BondPanel::SetPartnerAbilUI(int partnerID) {
    _selectPartnerNum = partnerID;
    RefreshUI();
}

void BondPanel::RefreshUI() {
    int partnerID = _selectPartnerNum, level = UserPartner->GetBrotherLevel(partnerID);
    bool isMax = level >= UserPartner->MaxBrotherLevel;
    auto next = Chart::BrotherEnchantRandom->GetEnchantItem(level + 1);
    partnerAnimationImage->SetPartner(partnerID);
    _levelText->text = isMax ? "인연 LV.MAX" : Text("인연 +{0} <#8CF08C>▶ +{1}</color>", level, level + 1);
    _enchantPerText->text = isMax || !next ? "" : Text("강화 확률 : {0:g}%", next->Success);
    bool isSworn = UserPartner->GetIsBrotherSlotEquip(partnerID);
    _equipButton->text = isSworn ? "계약 취소" : "계약";
    _equipGleam->Show(Brotherhood::HasFreePlace(Country(Chart::Partner->GetItem(partnerID)->CountryType)));
    _equipButton->object.box.frame = {isSworn ? "button-umber" : "button-jade"};

    auto lines = Brotherhood::LinesOf(partnerID);
    for (size_t index = 0; index < lines.size(); ++index) _lines[index]->Show(lines[index], level);
    _enchantButton->SetPrice(Goods::Brother, Brotherhood::GetNeedLevelUpCost(partnerID));
    _enchantGleam->Show(Brotherhood::CanEnchant(partnerID));
    _resetButton->SetPrice(Goods::Brother, Brotherhood::GetNeedResetCost(partnerID));
    _changeButton->SetPrice(Goods::Brother, Chart::ConstValue->GetValue(Const::CONST_CHANGE_BROTHER_COST));
    ShowControls(_automatic.IsRunning());
}

void BondPanel::ShowControls(bool isAutomatic) {
    int level = UserPartner->GetBrotherLevel(_selectPartnerNum);
    bool isMax = level >= UserPartner->MaxBrotherLevel;
    _enchantButton->SetActive(!isMax && !isAutomatic);
    _autoPanel->SetActive(!isMax && !isAutomatic);
    _stopButton->SetActive(isAutomatic);
    _resetButton->SetActive(level >= Constants::BrotherSecondUnLockLevel && !isAutomatic);
    _changeButton->SetActive(isMax && Chart::Partner->GetItem(_selectPartnerNum)->Grade == "S");
}

void BondPanel::EquipBrother() {
    if (UserPartner->EquipBrotherSlot(_selectPartnerNum)) Sound("EquipmentRemove");
    RefreshUI();
}

void BondPanel::BrotherLevelUp() {
    if (RefuseWithoutInk(*_enchantButton)) return;
    if (Enchant() && _autoEnchantToggle->isOn) _automatic = CoStartAutoLevelUp();
}

bool BondPanel::Enchant() {
    using enum Brotherhood::Attempt;
    auto attempt = Brotherhood::EnchantBrother(_selectPartnerNum);
    if (attempt == Refused) {
        Announce("재화가 부족해 강화를 중단합니다.", AnnounceType::Warning);
        return false;
    }
    RefreshUI();
    if (attempt == Raised) {
        partnerAnimationImage->Celebrate();
        Announce("강화에 성공했습니다.", AnnounceType::Reward);
    } else {
        Announce("강화에 실패했습니다.", AnnounceType::Warning);
    }
    bool isDear = attempt == Raised && UserPartner->GetBrotherLevel(_selectPartnerNum) >= savesAtOnceFrom;
    if (isDear || Define::Util::IsCheckSaveID(Service::Nickname())) _saves.Save();
    else _saves.Count();
    return attempt == Failed;
}

Routine BondPanel::CoStartAutoLevelUp() {
    isStartAutoEnchant = true;
    ShowControls(true);
    do co_await Seconds(1);
    while (isStartAutoEnchant && Enchant());
    if (!isStartAutoEnchant && Define::Util::IsCheckSaveID(Service::Nickname())) _saves.Save();
    ShowControls(false);
}

Routine BondPanel::ResetBrother() {
    if (UserPartner->GetBrotherLevel(_selectPartnerNum) < Constants::BrotherSecondUnLockLevel)
        co_return Announce("아직 초기화할 수 없습니다.", AnnounceType::Warning);
    if (RefuseWithoutInk(*_resetButton)) co_return;
    auto question = UI->ShowPopupNewUI<UI_ConfirmPopup>();
    question->SetTitleText("안내");
    question->SetBackButtonText("닫기");
    question->SetContentText(
        Text("계약 효과 옵션을 변경하겠습니까? {0} {1}개\n<size=30>(첫 번째 옵션을 제외한 옵션이 모두 변경됩니다.)",
             Chart::Item->GetItem(Goods::Brother)->ItemName,
             Extension::ToMoneyStringCount(Brotherhood::GetNeedResetCost(_selectPartnerNum))));
    auto answer = question->Answer;
    if (!co_await answer || !Brotherhood::ResetBrother(_selectPartnerNum)) co_return;
    RefreshUI();
    _saves.Save();
}

void BondPanel::OpenChangePopup() {
    if (!_changeButton->CheckIsPossibleLevelUp()) return Announce("이전에 필요한 재화가 부족합니다.");
    auto country = Country(Chart::Partner->GetItem(_selectPartnerNum)->CountryType);
    auto candidates = UserPartner->GetBrotherPartnerChangeCountryList(country, _selectPartnerNum);
    if (candidates.empty()) return Announce("이전 가능한 장수가 없습니다.");
    auto popup = UI->ShowPopupNewUI<UI_BrotherChangePopup>();
    popup->SetItem(candidates, _selectPartnerNum);
    popup->Moved = {this, &BondPanel::RefreshUI};
}
