#include "screens/partner/collection/UI_DoGamPopup.layout.h"

#include "core/ui/widgets/Swing.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_StatTextItem.h"
#include "engine/ui/scroller.h"
#include "records/sums/DoGam.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/collection/UI_DoGamItem.h"

using namespace PartnerScreens;

// The collection book. It only shows: sets are collected by owning and raising their officers.
class UI_DoGamPopup : public layout::UI_DoGamPopup {
public:
    using EnumDogamOption = Chart::DoGam::EnumDogamOption;

    void RefreshUI() override {
        LoadLargeData(Define::PartnerRandomCountryType(ChosenCountry()), _enumDogamOption, true);
    }
    void SetNowMenyType(int country) {
        LoadLargeData(Define::PartnerRandomCountryType(country), _enumDogamOption, false);
    }
    void SetDogamOption(int filter) { LoadLargeData(_nowMenuType, EnumDogamOption(filter), false); }
    Routine OnCountry();
    void OnFilter() { SetDogamOption(_dogamMenuToggleButton->GetNowToggleIndex()); }

private:
    int ChosenCountry() const { return toggleButton->Value<int>(); }
    void SetAbils();
    void LoadLargeData(Define::PartnerRandomCountryType country, EnumDogamOption filter, bool force);

    Define::PartnerRandomCountryType _nowMenuType = Define::PartnerRandomCountryType::All;
    EnumDogamOption _enumDogamOption = EnumDogamOption::All;
    vector<const Chart::DoGam::Item*> _dogamDatas;
};
COMPONENT(UI_DoGamPopup);

Routine UI_DoGamPopup::OnCountry() {
    co_await RealSeconds(swingSeconds);
    SetNowMenyType(ChosenCountry());
}

void UI_DoGamPopup::LoadLargeData(Define::PartnerRandomCountryType country, EnumDogamOption filter, bool force) {
    if (!force && country == _nowMenuType && filter == _enumDogamOption) return;
    _nowMenuType = country;
    _enumDogamOption = filter;
    _dogamDatas = Chart::DoGam::GetItemByCountry(country, filter);
    scroller->Show(_items, _dogamDatas.size(), [this](UI_DoGamItem& item, int at) { item.SetData(*_dogamDatas[at]); });
    _emptyText->SetActive(_dogamDatas.empty());
    SetAbils();
}

void UI_DoGamPopup::SetAbils() {
    auto& sets = Chart::DoGam->List();
    auto collected = Where(sets, [](auto& row) { return UserPartner->GetPartnerDogamLevel(row.PartnerList) > 0; });
    _collectedText->text = Text("{0} / {1}", collected.size(), sets.size());
    _noAbilText->SetActive(collected.empty());
    _dogamAbilList.Fill(Chart::DoGam::GetNowOnDogamAbils(),
                        [](UI_StatTextItem& line, auto& total) { line.SetStat(total.first, total.second); });
}
