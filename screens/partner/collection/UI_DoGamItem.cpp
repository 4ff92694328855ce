#include "screens/partner/collection/UI_DoGamItem.h"

#include "screens/partner/PartnerScreens.h"
#include "screens/partner/UI_PartnerItem.h"

COMPONENT(UI_DoGamItem);

using namespace PartnerScreens;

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
