#include "scene/hud/stage/UI_DamageViewer.layout.h"

#include "battle/stage/StageManager.h"
#include "battle/stats/AppendDamageManager.h"
#include "core/util/NumberToString.h"
#include "tables/partners/Partner.h"

class UI_DamageViewerItem : public layout::UI_DamageViewerItem {
public:
    void Show(int attackerID, double damage, double total) {
        auto partner = Chart::Partner->GetItem(attackerID);
        double share = total > 0 ? damage / total : 0;
        value = float(share);
        _nameText->text = partner ? partner->PartnerName : "플레이어";
        _damageText->text = Text("{0}({1}%)", Extension::ToMoneyStringCount(damage), ToFixed(share * 100, 2));
    }
};
COMPONENT(UI_DamageViewerItem);

// Who has dealt how much in this challenge, the strongest first.
class UI_DamageViewer : public layout::UI_DamageViewer {
    void Created() override {
        StageManager::instance->OnStageSet += {this, &UI_DamageViewer::BeginStage};
        AppendDamageManager::instance->OnClear += {this, &UI_DamageViewer::Clear};
        AppendDamageManager::instance->OnChangeDamage += {this, &UI_DamageViewer::ChangeDamage};
        ToggleDamageView += {this, &UI_DamageViewer::ToggleDamageUI};
    }

    void BeginStage() {
        StageType type = StageManager::instance->StageType;
        if (type == StageType::PVP) return;
        originalObj->SetActive(type != StageType::Normal);
        SetState(true);
        ToggleDamageUI(true);
    }

    void ToggleDamageUI(bool isDamageView) { _stageDamageViewButton->SetActive(!isDamageView); }
    void ChangeDamage() { _isStale = true; }

    void Clear() {
        damageViewerDict.Clear();
        _emptyText->SetActive(true);
    }

    void AfterUpdate() override {  // once for all blows of a frame
        if (!originalObj->IsActive() || !std::exchange(_isStale, false)) return;
        auto& meter = *AppendDamageManager::instance;
        damageViewerDict.Fill(meter.GetDamageList(),
                              [&](auto& row, auto& dealt) { row.Show(dealt.first, dealt.second, meter.totalDamages); });
        _emptyText->SetActive(damageViewerDict.size() == 0);
    }

    bool _isStale = false;
};
COMPONENT(UI_DamageViewer);
