/*
 * Shows one country's troops as a banner with their total enhancement level and opens the popup
 * that raises it. The country must be set before Init runs, because title, sign, stones and leader
 * are drawn only there. RefreshUI rewrites just the level and the alarm.
 */
#include "screens/partner/deployment/TroopBanner.h"

#include "core/ui/UIManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "engine/motion/figure/figure.h"
#include "records/Amounts.h"
#include "records/Goods.h"
#include "screens/partner/deployment/UI_PartnerBatchEnchantPopup.h"
#include "screens/shared/GoodChip.h"
#include "tables/partners/PartnerBatchEnchant.h"

COMPONENT(TroopBanner);

using namespace PartnerScreens;

void TroopBanner::Init() {
    _titleText->text = Define::CountryNameDicts[country] + "부대";
    _titleText->object.box.frame = {Text("TitleBack_{0}", ToText(country))};
    _sign->sprite = {SignOf(country)};
    // The stones of the countries are numbered in the order of the country enum, starting from
    // FirstCountryBatch.
    _stones->SetGood(Goods::FirstCountryBatch + int(country));
    // The last partner in the country's list lends his look; ID 1011 would give "1011/1011". An
    // empty list leaves the look alone.
    if (auto rows = PartnersOf(country); !rows.empty()) _leader->SetLook(Text("{0}/{0}", rows.back()->PartnerID));
}

void TroopBanner::RefreshUI() {
    int levels = Sum(Chart::PartnerBatchEnchant->List(), [this](auto& row) {
        return row.PartnerCountryType == country ? UserPartner->GetPartnerCountryLevel(row.StatID) : 0;
    });
    _levelText->text = Text("강화 합계 LV.{0}", levels);
    _alarmPoint->OnOffPointImage(UserPartner->IsLevelUpByCountry(country));
}

void TroopBanner::Open() { UI->ShowPopupUI<UI_PartnerBatchEnchantPopup>()->SetUI(country); }
