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
    void Created() override {
        StageManager::instance->OnStageSet += {this, &UI_DamageViewer::Show};
        AppendDamageManager::instance->OnClear += {this, &UI_DamageViewer::Show};
        AppendDamageManager::instance->OnChangeDamage += {this, &UI_DamageViewer::ChangeDamage};
    }

    void ChangeDamage() {
        if (_panel->IsActive() && !_pause.IsRunning()) _pause = ShowSoon();
    }

    Routine ShowSoon() {  // nobody can read it at every blow
        co_await Seconds(0.2);
        Show();
    }

    void Show() {
        StageType type = StageManager::instance->StageType;
        bool isChallenge = type != StageType::Normal && type != StageType::PVP;
        _panel->SetActive(isChallenge && !_isFolded);
        _stageDamageViewButton->SetActive(isChallenge && _isFolded);
        auto& meter = *AppendDamageManager::instance;
        _rows.Fill(meter.GetDamageList(),
                   [&](auto& row, auto& dealt) { row.Show(dealt.first, dealt.second, meter.totalDamages); });
    }

    bool _isFolded = false;
    Routine _pause;
};
COMPONENT(UI_DamageViewer);
