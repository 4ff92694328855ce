#include "battle/dungeons/Dungeon.h"
#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/stage/StageManager.h"
#include "core/defs/Display.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/util/NumberToString.h"
#include "scene/guide/InGameUI_Quest.layout.h"
#include "scene/guide/QuickMove.h"
#include "screens/quests/guide/QuestManager.h"
#include "screens/quests/guide/TutorialManager.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/shared/Windows.h"
#include "tables/dungeons/DG03.h"

static constexpr StageManager::Instance Stage;

// The guide quest; in a dungeon, its task and the score.
class InGameUI_Quest : public layout::InGameUI_Quest {
public:
    void OnQuest() {
        if (QuestManager::instance->ClaimQuest()) return;
        if (auto quest = QuestManager::_nowQuestItem(); quest && quest->IsQuickButton) LeadTo(quest->QuestType);
    }

    void SetDG01KillCount(double level) { ShowScore("처치", level); }
    void SetDG02KillCount(double damage) { ShowScore("데미지", damage); }
    void SetGuildDG01KillCount(double damage) { ShowScore("데미지", damage); }
    void SetDG03KillCount(double kills) {
        ShowScore("처치", kills, Chart::DG03->GetItem(int(Stage->GetDGStageLevel()))->MonsterCount);
    }
    void SetDG04KillCount(double kills) { ShowScore("처치", kills, Stage->GetNowStageInfoData()->SpawnCount); }
    void SetDGDetail05(double kills) { ShowScore("처치", kills); }
    void SetDGDetail06(double kills) { ShowScore("처치", kills); }
    void SetDGDetail07(double kills) { ShowScore("처치", kills); }
    void SetDGDetail08(double kills) { ShowScore("처치", kills); }

private:
    // A goal on the battle screen is a touch on its button there. Else this opens the window and the goal's tabs, and
    // leaves the deed to the player.
    Routine LeadTo(Define::QuestType goal) {
        string window(QuickMove::WindowOf(goal));
        if (window.empty()) co_return Touch(false);
        if (!Windows::Open(window)) co_return;
        for (int tabs = 0; tabs < 3; ++tabs) {
            co_await NextFrame();
            Touch(true);
        }
    }

    static void Touch(bool isTab) {
        for (auto* hand : TutorialManager::instance->Shown())
            if (hand->IsInTab() == isTab) return hand->Target().Handle(Widget::Gesture::Click, {});
    }

    void Init() override {
        QuestManager::instance->OnQuestChange += {this, &InGameUI_Quest::RefreshUI};
        Stage->OnStageSet += {this, &InGameUI_Quest::RefreshUI};
        DungeonManager::instance->OnScore += {this, [this](const Dungeon& run) { SetScore(run); }};
        Tween::To(object, _readyFrame->object.alpha, 0.4f, 0.5f, {.backAndForth = true, .realTime = true});
        RefreshUI();
    }

    void RefreshUI() override { SetQuestPanelType(Stage->StageType); }

    void SetQuestPanelType(StageType stage) {
        bool isCampaign = stage == StageType::Normal || stage == StageType::Boss;
        questButton->SetActive(isCampaign && QuestManager::_nowQuestItem());
        _dungeonPanel->SetActive(Stage->Rules().IsDungeon());
        if (questButton->object.IsActiveSelf()) ShowQuest(*QuestManager::_nowQuestItem());
        if (_dungeonPanel->IsActiveSelf()) ShowTask(stage);
    }

    void ShowQuest(const Chart::Quest::Item& quest) {
        bool isComplete = QuestManager::NowCompleteQuest();
        float progress = std::min(float(QuestManager::Progress()), quest.RequestCount);
        _numberText->text = Text("가이드 {0}", quest.QuestID);
        _stateText->text = isComplete ? "<#84DCBE>보상 받기" : Text("{0} / {1}", progress, quest.RequestCount);
        if (!isComplete && quest.IsQuickButton) _stateText->text += " <sprite=sign-right>";
        _contentText->text = quest.QuestContent;
        _progress->value = progress / quest.RequestCount;
        _progress->filling = {isComplete ? "filling-jade" : "filling-amber"};
        _readyFrame->SetActive(isComplete);
        _reward->SetActive(!quest.RewardItem.empty());
        if (!quest.RewardItem.empty()) _reward->SetItem(quest.RewardItem[0].Id, quest.RewardItem[0].Count);
    }

    void ShowTask(StageType stage) {
        if (auto* kind = DungeonKind::Of(stage))
            _dungeonText->text = Replace(Replace(Define::DungeonDetailQuestText[kind->type], "\n ", "\n"), "\n", " ");
        else _dungeonText->text = "제한시간 내에 최대한\n많은 피해를 입히세요.";
        SetScore(Stage->Rules());
    }

    void ShowScore(string_view title, double score, int goal = 0) {
        _scoreTitle->text = title;
        _scoreText->text = Extension::ToMoneyStringCount(score) + (goal > 0 ? Text("/{0}", goal) : "");
    }

    void SetScore(const StageRules& run) {
        switch (run.type) {
            case StageType::DG01: return SetDG01KillCount(run._nowDGStageLevel);
            case StageType::DG02: return SetDG02KillCount(run._nowDGStageLevel);
            case StageType::DG03: return SetDG03KillCount(run._nowDGKillCount);
            case StageType::DG04: return SetDG04KillCount(run._nowDGKillCount);
            case StageType::DG05: return SetDGDetail05(run._nowDGKillCount);
            case StageType::DG06: return SetDGDetail06(run._nowDGKillCount);
            case StageType::DG07: return SetDGDetail07(run._nowDGKillCount);
            case StageType::DG08: return SetDGDetail08(run._nowDGKillCount);
            default: return SetGuildDG01KillCount(run._nowDGStageLevel);
        }
    }
};
COMPONENT(InGameUI_Quest);
