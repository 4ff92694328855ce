#include "scene/stages/UI_StageListPopup.layout.h"

#include "core/Above.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/items/UI_StageRewardItem.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "server/data/Formulas.h"
#include "tables/stages/Stage.h"

static bool IsOpen(int64_t stage) { return stage <= UserData->ClearStage + 1; }

class UI_StageItem : public layout::UI_StageItem {
public:
    void SetItem(const Chart::Stage::Item& stage, bool isFocus) {
        _stageText->text = Text("{0} - {1}", stage.StageAct, stage.StageSubAct);
        _lockImage->SetActive(!IsOpen(stage.StageLevel));
        _elementTypeImage->SetActive(stage.ElementType != Define::DragonType::None);
        _elementTypeImage->sprite = {Text("{0}Icon", ToText(stage.ElementType))};
        object.box.frame = {isFocus                                  ? "NowStageButton"
                            : stage.StageLevel == UserData->NowStage ? "NowPlayStage"
                                                                     : "NormalStageButton"};
    }
};
COMPONENT(UI_StageItem);

// The stages, a sector of ten at a time, and what the chosen one pays. The lord may move to any that he has reached.
class UI_StageListPopup : public layout::UI_StageListPopup {
public:
    void ShowChapter(int chapter) { ChooseTab(_chapter, chapter); }
    void ShowDifficulty(int difficulty) { ChooseTab(_difficulty, difficulty); }

    void TurnSector(int steps) {
        _sector = std::clamp(_sector + steps, 0, sectors - 1);
        ShowPage();
    }

    void ClickStageItem(int index) {
        _focus = Chart::Stage->GetItem(FirstStage() + index)->StageLevel;
        ShowPage();
        ShowRewards();
    }

    void MoveStage() {
        UserData->MoveNowStage(_focus);
        Above::RestartNormalStage();
        ClosePopupUI();
    }

private:
    static constexpr int perChapter = Define::TotalChatperStageCount, perDifficulty = Define::TotalStepStageCount;
    static constexpr int perSector = 10, sectors = perDifficulty / perSector;

    void Shown() override {
        _focus = Chart::Stage->GetItem(UserData->NowStage)->StageLevel;
        int before = int(_focus) - 1;
        _chapter = before / perChapter;
        _difficulty = before % perChapter / perDifficulty;
        _sector = before % perDifficulty / perSector;
        ShowPage();
        ShowRewards();
    }

    int FirstStage() const { return _chapter * perChapter + _difficulty * perDifficulty + _sector * perSector + 1; }

    void ChooseTab(int& tab, int chosen) {
        SoundManager::instance->PlaySound("UI_MenuChange");
        tab = chosen;
        ShowPage();
    }

    void ShowPage() {
        _chapters.FillSome(int((Chart::Stage->MaxStageNum() - 1) / perChapter + 1), [&](Button& tab, int index) {
            tab.text = Text("제{0}장", index + 1);
            tab.isOn = index == _chapter;
        });
        _difficulties.FillSome(perChapter / perDifficulty, [&](Button& tab, int index) {
            tab.text = Chart::Stage->Global_StageLevelName[index];
            tab.isOn = index == _difficulty;
        });
        _backgroundImage->sprite = {Text("Stage_0{0}", _sector + 1)};
        _sectionNameText->text = Define::SectorNameText[Chart::Stage->GetItem(FirstStage())->StageAct];
        for (int index = 0; index < perSector; ++index)
            stageItems[index]->SetItem(*Chart::Stage->GetItem(FirstStage() + index), FirstStage() + index == _focus);
        leftButton->isPressable = _sector > 0;
        rightButton->isPressable = _sector < sectors - 1;
    }

    void ShowRewards() {
        auto amount = [&](Define::ExpressionType curve) {
            return Define::Util::GetExpressionValue(curve, float(_focus));
        };
        _stageNameText->text = Text("스테이지 {0}", _focus);
        _rewards.Clear();
        _rewards.Add().SetDrop(Goods::Exp, 100, amount(Define::ExpressionType::GetExp));
        _rewards.Add().SetDrop(Goods::Gold, 100, amount(Define::ExpressionType::GetGold));
        for (auto& drop : Chart::Stage->GetItem(_focus)->DropItemList)
            _rewards.Add().SetDrop(drop.ItemID, drop.Percent, drop.Count);
        moveButton->SetActive(_focus != UserData->NowStage && IsOpen(_focus));
        _stayText->SetActive(!moveButton->object.IsActiveSelf());
        _stayText->text = IsOpen(_focus) ? "지금 사냥 중인\n스테이지입니다" : "앞 스테이지를\n먼저 클리어하세요";
    }

    int _chapter = 0, _difficulty = 0, _sector = 0;
    int64_t _focus = 1;
};
COMPONENT(UI_StageListPopup);
