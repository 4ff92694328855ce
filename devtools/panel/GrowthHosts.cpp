// Windows around the panels of growth that no window of the game holds.
#include "devtools/panel/GrowthHosts.layout.h"

#include "core/ui/widgets/ToggleButton.h"
#include "screens/dormant/PartnerDetailMenu.h"
#include "screens/dormant/UI_PartnerSpace.h"
#include "screens/dormant/UI_RankItem.h"
#include "screens/dormant/UI_SkillDetailPanel.h"
#include "screens/dormant/UI_TreasureDetail.h"
#include "screens/partner/roster/UI_PartnerItemDetailPanel.h"
#include "screens/skill/UI_SkillPopup.h"
#include "tables/growth/Rank.h"

class RankListHost : public layout::RankListHost {
    void Init() override {
        _ranks.Fill(Chart::Rank->List(), [this](UI_RankItem& row, auto& rank) {
            row.Init(rank.RankID);
            row.SetUI();
            row.HandleOnRankItemClick = {this, [&row](int) {
                if (row.GetIsOpend()) row.StartCloseTween();
                else row.StartOpenTween();
            }};
        });
    }
};
COMPONENT(RankListHost);

// With a row to try.
class TreasureHost : public layout::TreasureHost {
    void Init() override {
        _panel->_createdTrainingItems.Add().SetUI(1);
        _panel->RefreshUI();
    }
};
COMPONENT(TreasureHost);

class SkillDetailHost : public layout::SkillDetailHost {
    void Init() override { _panel->UpdateUI(SkillMenu::Active, 50001); }
};
COMPONENT(SkillDetailHost);

// The first officer of each country.
class PartnerDetailHost : public layout::PartnerDetailHost {
public:
    void Show() {
        int country = _countries->GetNowToggleIndex(), partnerID = 1001 + 1000 * country;
        _space->SetPartnerCountryType(Define::PartnerCountryType(country));
        _panel->SetPartnerDetailContents(_menu->_toggleButton->GetNowToggleIndex());
        _panel->UpdateUI(partnerID);

        Chart::PartnerSkill::Item sample{};  // its table is never fetched
        sample.SkillDetail = "DURATION초 동안 공격력이 EFFECTVALUE0% 오릅니다.";
        sample.SkillDuration = 5;
        sample.EffectBaseRatio = {0.1f};
        sample.EffectUpRatio = {0.01f};
        _skillText->text = _panel->ChangeSkillDetail(sample, partnerID);
    }

private:
    void Init() override {
        _menu->_toggleButton->change += {this, &PartnerDetailHost::Show};
        _countries->HandleToggle(0);
    }
};
COMPONENT(PartnerDetailHost);
