#include "social/guild/windows/UI_GuildCreatePanel.layout.h"

#include "core/ui/widgets/Emblem.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/Goods.h"
#include "social/guild/GuildManager.h"
#include "social/guild/windows/GuildLooks.h"
#include "social/guild/windows/UI_GuildPopup.h"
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
        SetDiaUI();
    }

    void SetFlagNum(int flagNum) {
        _flagNum = flagNum;
        RefreshUI();
    }

    void SetMarkNum(int markNum) {
        _markNum = std::clamp(markNum, 1, Emblem::GuildMarkCount);
        RefreshUI();
    }
    void OnPrevMark() { SetMarkNum(_markNum - 1); }
    void OnNextMark() { SetMarkNum(_markNum + 1); }

    Routine CreateGuild() {
        GuildManager::Charter charter{.name = _guildNameInput->text,
                                      .type = Define::GuildType(_typeTabs->GetNowToggleIndex()),
                                      .flag = _flagNum,
                                      .mark = _markNum,
                                      .isAutoEnter = _autoEnter->isOn};
        if (co_await GuildManager::instance->CreateGuild(charter))
            object.GetAbove<UI_GuildPopup>()->RefreshMemberGuildInfo();
    }

private:
    void SetDiaUI() {
        float cost = GuildManager::GetCreateCost();
        GuildLooks::ShowPrice(*_createButton, "길드 창설", std::to_string(Goods::Diamond), std::round(cost),
                              Goods::Owned(Goods::Diamond) < cost);
    }

    int _flagNum = Random::Range(1, Emblem::FlagCount + 1), _markNum = Random::Range(1, Emblem::GuildMarkCount + 1);
};
COMPONENT(UI_GuildCreatePanel);
