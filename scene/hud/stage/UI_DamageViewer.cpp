#include "scene/hud/stage/UI_DamageViewer.layout.h"

#include "battle/stage/StageManager.h"
#include "battle/stats/AppendDamageManager.h"
#include "core/ui/widgets/Shortcut.h"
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
public:
    void Fold(bool isFolded) {
        _isFolded = isFolded;
        Show();
    }

private:
    static bool IsChallenge() {
        StageType type = StageManager::instance->StageType;
        return type != StageType::Normal && type != StageType::PVP;
    }

    void Created() override {
        StageManager::instance->OnStageSet += {this, &UI_DamageViewer::Show};
        AppendDamageManager::instance->OnClear += {this, &UI_DamageViewer::Show};
        AppendDamageManager::instance->OnChangeDamage += {this, &UI_DamageViewer::ChangeDamage};
    }

    void ChangeDamage() {
        if (IsChallenge() && !_isFolded && !_pause.IsRunning()) _pause = ShowSoon();
    }

    Routine ShowSoon() {  // nobody can read it at every blow
        co_await Seconds(0.2);
        Show();
    }

    void Show() {
        auto& meter = *AppendDamageManager::instance;
        _panel->SetActive(IsChallenge() && !_isFolded && meter.totalDamages > 0);
        _stageDamageViewButton->SetActive(IsChallenge() && _isFolded);
        _rows.Fill(meter.GetDamageList(),
                   [&](auto& row, auto& dealt) { row.Show(dealt.first, dealt.second, meter.totalDamages); });
    }

    bool _isFolded = false;
    Routine _pause;
};
COMPONENT(UI_DamageViewer);
