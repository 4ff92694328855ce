#include "social/guild/windows/UI_GuildCreatePanel.layout.h"

#include "core/ui/widgets/Emblem.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/Goods.h"
#include "screens/shared/PriceText.h"
#include "social/guild/GuildManager.h"
#include "tables/stages/Stage.h"

class GuildSwatch : public layout::GuildSwatch {};
COMPONENT(GuildSwatch);

class UI_GuildCreatePanel : public layout::UI_GuildCreatePanel {
public:
    void RefreshUI() override {
        _emblem->ShowGuild(_flagNum, _markNum);
        _markText->text = Text("문양 {0} / {1}", _markNum, Emblem::GuildMarkCount);
        _prevMarkButton->isOff = _markNum == 1;
        _maxMarkButton->isOff = _markNum == Emblem::GuildMarkCount;
        _swatches.FillSome(Emblem::FlagCount, [this](GuildSwatch& swatch, int index) {
            swatch._flagImage->sprite = {Text("Flag_{0}", index + 1)};
            swatch.isOn = index + 1 == _flagNum;
        });
        _conditionText->text = Chart::Stage->GetFullStageRankName(GuildManager::GetCreateStage()) + " 클리어";
        float cost = GuildManager::GetCreateCost();
        _createButton->text = PriceText("길드 창설", Goods::Diamond, cost);
        _createButton->isOff = Goods::Owned(Goods::Diamond) < cost;
    }

    void SetFlagNum(int flagNum) {
        _flagNum = flagNum;
        RefreshUI();
    }

    void MoveMark(int step) {
        _markNum = std::clamp(_markNum + step, 1, Emblem::GuildMarkCount);
        RefreshUI();
    }

    void CreateGuild() {
        GuildManager::instance->CreateGuild({.name = string(Trim(_guildNameInput->text)),
                                             .type = Define::GuildType(_typeTabs->GetNowToggleIndex()),
                                             .flag = _flagNum,
                                             .mark = _markNum,
                                             .isAutoEnter = _autoEnter->isOn});
    }

private:
    void Created() override {
        _typeTabs->HandleToggle(0);
        _enterTabs->HandleToggle(0);
    }

    int _flagNum = Random::Range(1, Emblem::FlagCount + 1), _markNum = Random::Range(1, Emblem::GuildMarkCount + 1);
};
COMPONENT(UI_GuildCreatePanel);
