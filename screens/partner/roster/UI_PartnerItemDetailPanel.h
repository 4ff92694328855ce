#pragma once
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/roster/Growth.h"
#include "screens/partner/roster/UI_PartnerItemDetailPanel.layout.h"
#include "tables/partners/PartnerSkill.h"

// How the selected officer fights, and the buttons that raise and exchange him.
class UI_PartnerItemDetailPanel : public layout::UI_PartnerItemDetailPanel {
public:
    ENUM(PartnerContentType, ABIL, SKILL, UPGRADE, MAX);

    Event<> Grown;
    PartnerContentType partnerContentType = PartnerContentType::ABIL;

    void UpdateUI(int partnerID);
    void SetPartnerDetailContents(int type);  // what is no type is ignored
    void PointUP();
    Routine OpenChangePopup();
    void OpenBatchPopup();
    static string ChangeSkillDetail(const Chart::PartnerSkill::Item& row, int partnerID);  // with his level's values
    static void ShowEnchantErrorAlarm(PartnerGrowth::PartnerLevelUpResult result);

private:
    void Init() override;
    void ShowTraits(const Chart::Partner::Item& row);
    void PushLevelUpButton();
    void EndHold();

    int _nowSelectPartnerNum = 0;
    SaveCounter _saves{11};
};
