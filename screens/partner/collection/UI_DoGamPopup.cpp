#include "screens/partner/collection/UI_DoGamPopup.layout.h"

#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_StatTextItem.h"
#include "engine/ui/scroller.h"
#include "records/sums/DoGam.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/UI_PartnerItem.h"

using namespace PartnerScreens;

// A set of officers, and what it gives.
class UI_DoGamItem : public layout::UI_DoGamItem {
public:
    void SetData(const Chart::DoGam::Item& row);
    void SetDoGamNum(int number) { _dogamNameText->text = std::to_string(number); }
};
COMPONENT(UI_DoGamItem);

// The collection book. It only shows: sets are collected by owning and raising their officers.
class UI_DoGamPopup : public layout::UI_DoGamPopup {
public:
    using EnumDogamOption = Chart::DoGam::EnumDogamOption;

    void RefreshUI() override { LoadLargeData(_nowMenuType, _enumDogamOption, true); }
    void SetNowMenyType(int country) {
        LoadLargeData(Define::PartnerRandomCountryType(country), _enumDogamOption, false);
    }
    void SetDogamOption(int filter) { LoadLargeData(_nowMenuType, EnumDogamOption(filter), false); }
    void OnTab();

private:
    void Init() override;
    void LoadLargeData(Define::PartnerRandomCountryType country, EnumDogamOption filter, bool force);

    Define::PartnerRandomCountryType _nowMenuType = Define::PartnerRandomCountryType::All;
    EnumDogamOption _enumDogamOption = EnumDogamOption::All;
    vector<const Chart::DoGam::Item*> _dogamDatas;
};
COMPONENT(UI_DoGamPopup);

void UI_DoGamItem::SetData(const Chart::DoGam::Item& row) {
    int level = UserPartner->GetPartnerDogamLevel(row.PartnerList);
    auto owned = std::ranges::count_if(row.PartnerList, [](int id) { return UserPartner->IsHaveItem(id); });
    _seal->box.isGrey = level == 0;
    _collectedImage->SetActive(level > 0);
    _dogamNameText->text = Text("{0} (Lv.{1})", row.DoGamName, level);
    _dogamAbilText->text = StatLine(row.StatType, " : ", Chart::DoGam->GetDogamStatValue(row.DoGamID, level), 2);
    _dogamAbilText->color = Color::Hex(level ? 0x17705A : 0x7B5A3C);
    _progressText->text =
        level ? "가장 낮은 장수의 레벨을 따릅니다." : Text("모은 장수 {0} / {1}", owned, row.PartnerList.size());
    _dogamPartnerUIList.Fill(row.PartnerList, [](UI_PartnerItem& card, int partnerID) {
        card.SetPartner(partnerID);
        card.SetMark("");
        card._partnerNameText->color = Define::GradeNameColorDict[Chart::Partner->GetItem(partnerID)->Grade];
        auto partner = UserPartner->GetItem(partnerID);
        card.SetHeading(Text("LV.{0}", partner ? partner->PartnerLevel : 0));  // never Max: the set counts it
    });
}

void UI_DoGamPopup::Init() {
    toggleButton->HandleToggle(0);
    _dogamMenuToggleButton->HandleToggle(0);
    RefreshUI();
}

void UI_DoGamPopup::OnTab() {
    Sound("UI_MenuChange");
    SetNowMenyType(toggleButton->GetNowToggleIndex());
    SetDogamOption(std::max(_dogamMenuToggleButton->GetNowToggleIndex(), 0));
}

void UI_DoGamPopup::LoadLargeData(Define::PartnerRandomCountryType country, EnumDogamOption filter, bool force) {
    if (!force && country == _nowMenuType && filter == _enumDogamOption) return;
    _nowMenuType = country;
    _enumDogamOption = filter;
    _dogamDatas = Chart::DoGam::GetItemByCountry(country, filter);
    scroller->Show(_items, _dogamDatas.size(), [this](UI_DoGamItem& item, int at) { item.SetData(*_dogamDatas[at]); });
    _emptyText->SetActive(_dogamDatas.empty());

    auto& sets = Chart::DoGam->List();
    auto collected = Where(sets, [](auto& row) { return UserPartner->GetPartnerDogamLevel(row.PartnerList) > 0; });
    _collectedText->text = Text("{0} / {1}", collected.size(), sets.size());
    _noAbilText->SetActive(collected.empty());
    _dogamAbilList.Fill(Chart::DoGam::GetNowOnDogamAbils(),
                        [](UI_StatTextItem& line, auto& total) { line.SetStat(total.first, total.second); });
}
