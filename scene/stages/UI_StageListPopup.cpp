#include "scene/stages/UI_StageListPopup.h"

#include "core/Above.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/items/UI_StageRewardItem.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "server/data/Formulas.h"
#include "tables/stages/Stage.h"

constexpr int perChapter = Define::TotalChatperStageCount, perDifficulty = Define::TotalStepStageCount;
constexpr int perSector = 10, sectors = perDifficulty / perSector;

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
COMPONENT(UI_StageListPopup);

void UI_StageListPopup::ClickStageItem(int index) {
    nowFocusStageNum = Chart::Stage->GetItem(FirstStage() + index)->StageLevel;
    SetStageNumber();
    SetRewardItems();
}

void UI_StageListPopup::SetSubMenuTopButton(int64_t) {
    for (int index = 0; Button * tab : subMenuButton.InUse()) tab->SetActive(index++ == 0 || nowChapter != 3);
}

void UI_StageListPopup::MoveStage() {
    SoundManager::instance->PlaySound("ChangeSceneSound");
    UserData->MoveNowStage(nowFocusStageNum);
    Above::RestartNormalStage();
    ClosePopupUI();
}

void UI_StageListPopup::Shown() {
    nowFocusStageNum = Chart::Stage->GetItem(UserData->NowStage)->StageLevel;
    int before = int(nowFocusStageNum) - 1;
    nowChapter = before / perChapter;
    nowStageDifficultStep = before % perChapter / perDifficulty;
    nowStageStep = before % perDifficulty / perSector;
    SetStageNumber();
    SetRewardItems();
}

int UI_StageListPopup::FirstStage() const {
    return nowChapter * perChapter + nowStageDifficultStep * perDifficulty + nowStageStep * perSector + 1;
}

void UI_StageListPopup::ShowSector(int sector) {
    nowStageStep = std::clamp(sector, 0, sectors - 1);
    SetStageNumber();
}

void UI_StageListPopup::ChooseTab(int& tab, int chosen) {
    SoundManager::instance->PlaySound("UI_MenuChange");
    tab = chosen;
    SetStageNumber();
}

void UI_StageListPopup::RefreshMenuButton() {
    subMenuButton.FillSome(int((Chart::Stage->MaxStageNum() - 1) / perChapter + 1), [&](TabButton& tab, int index) {
        tab.text = Text("제{0}장", index + 1);
        tab.Turn(index == nowChapter);
    });
    lefMenuButton.FillSome(perChapter / perDifficulty, [&](TabButton& tab, int index) {
        tab.text = Chart::Stage->Global_StageLevelName[index];
        tab.Turn(index == nowStageDifficultStep);
    });
}

void UI_StageListPopup::SetStageNumber() {
    RefreshMenuButton();
    _backgroundImage->sprite = {Text("Stage_0{0}", nowStageStep + 1)};
    _sectionNameText->text = Define::SectorNameText[Chart::Stage->GetItem(FirstStage())->StageAct];
    for (int index = 0; index < perSector; ++index)
        stageItems[index]->SetItem(*Chart::Stage->GetItem(FirstStage() + index),
                                   FirstStage() + index == nowFocusStageNum);
    leftButton->isPressable = nowStageStep > 0;
    rightButton->isPressable = nowStageStep < sectors - 1;
}

void UI_StageListPopup::SetRewardItems() {
    auto amount = [&](Define::ExpressionType curve) {
        return Define::Util::GetExpressionValue(curve, float(nowFocusStageNum));
    };
    _stageNameText->text = Text("스테이지 {0}", nowFocusStageNum);
    _rewards.Clear();
    auto add = [this](int itemID, double percent, double count) {
        auto& card = _rewards.Add();
        card.SetItem(itemID, count);
        card.SetItemCountAndPercent(percent, count);
    };
    add(Goods::Exp, 100, amount(Define::ExpressionType::GetExp));
    add(Goods::Gold, 100, amount(Define::ExpressionType::GetGold));
    for (auto& drop : Chart::Stage->GetItem(nowFocusStageNum)->DropItemList) add(drop.ItemID, drop.Percent, drop.Count);
    moveButton->SetActive(nowFocusStageNum != UserData->NowStage && IsOpen(nowFocusStageNum));
}
