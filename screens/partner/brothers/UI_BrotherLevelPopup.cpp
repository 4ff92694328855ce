#include "screens/partner/brothers/UI_BrotherLevelPopup.h"

#include "screens/partner/PartnerScreens.h"
#include "tables/partners/BrotherEnchantAbil.h"

using namespace PartnerScreens;

class UI_BrotherLevelAbilItem : public layout::UI_BrotherLevelAbilItem {
public:
    void SetItem(const Chart::BrotherEnchantAbil::Item& row) {
        bool isReached = UserPartner->GetBrotherTotalLevel(row.PartnerCountryType) >= row.NeedLevel;
        stateImage->sprite = {isReached ? "sign-check" : "sign-lock"};
        stepText->text = Text("단계 {0} :", row.Level);
        abilText->text = StatLine(row.StatType, " +", row.AbilValue, 1);
        _needText->text = Text("총합 {0}", row.NeedLevel);
        ShowEarned(object, isReached);
    }
};
COMPONENT(UI_BrotherLevelAbilItem);
COMPONENT(UI_BrotherLevelPopup);

void UI_BrotherLevelPopup::SetCountry(Country country) {
    _titleText->text = Define::CountryNameDicts[country] + "장군 인연 단계 능력";
    auto rows = Where(Chart::BrotherEnchantAbil->List(), [=](auto& row) { return row.PartnerCountryType == country; });
    _list.Fill(rows, [](auto& item, auto* row) { item.SetItem(*row); });
}
