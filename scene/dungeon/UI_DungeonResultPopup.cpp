#include "scene/dungeon/UI_DungeonResultPopup.layout.h"

#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/stage/StageManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/util/NumberToString.h"
#include "scene/dungeon/Costing.h"
#include "tables/dungeons/DG02.h"

using Extension::ToMoneyStringCount;

// Why the run has paid less than the HUD showed.
static string RemarkOn(const DungeonResult& result) {
    if (!result.kind) return result.isClear ? "" : "이번 토벌은 길드에 기록되지 않았습니다.";
    if (!result.isClear) return "열쇠는 소모되지 않았습니다.";
    return result.paidLevel < result.level ? "새 기록의 보상은 다음 도전부터 받습니다." : "";
}

// How a run has ended. Every way out of it leads on: to another run, or back to farming.
class UI_DungeonResultPopup : public layout::UI_DungeonResultPopup {
public:
    void Show(const DungeonResult& result) {
        _kind = result.kind;
        _isClear = result.isClear;
        _titleText->text = _kind ? "던전 결과" : "토벌 결과";
        _sign->sprite = {_isClear ? "sign-trophy" : "sign-boss"};
        ShowRecord(result);
        ui_itemList.Fill(result.rewards, [](auto& card, auto& reward) { card.SetItem(reward.first, reward.second); });
        _rewardPanel->SetActive(_isClear);
        _remarkText->text = RemarkOn(result);
        _remarkText->SetActive(!_remarkText->text.empty());
        ShowWaysOn();
        ShowResultPanel();
    }

    void RestartDungeon() {
        if (_kind->Keys() < 1) return Announce("열쇠가 부족합니다.", AnnounceType::Warning);
        DungeonManager::instance->WaitRestartDG(_isClear);
        UI->CloseAllPopupUI();
    }

    void ReturnNormalStage() {
        StageManager::instance->WaitChangeStage(StageType::Normal);
        UI->CloseAllPopupUI();
    }

private:
    void OnBackKey() override { ReturnNormalStage(); }

    void ShowRecord(const DungeonResult& result) {
        auto write = [this](string now, string best) {
            nowRecordText->text = now;
            bestRecordText->text = best;
        };
        string damage = "누적 데미지 " + ToMoneyStringCount(result.level);
        int level = Truncate<int>(result.level);
        if (!_kind)
            return write(damage, Text("획득 기여도 : {0}", _isClear ? Chart::DG02->GetStepGuildDG(result.level) : 0));
        if (_kind->scoring == DungeonKind::Levels)
            return write(_kind->Title(level), _isClear ? "클리어" : "클리어 실패");

        if (_kind->scoring == DungeonKind::Damage)
            write(damage, "최고 누적 데미지 : " + ToMoneyStringCount(_kind->Best()));
        else
            write(Text("{0} 마리 처치", level),
                  _kind->Best() > 0 ? Text("최고 처치 {0}마리", Truncate<int>(_kind->Best())) : "최고 처치 : 0");
        if (result.paidLevel > result.level)
            Announce("보상 결과가 이전 보상보다 적어 보상을 최고 보상으로 지급합니다.", AnnounceType::Reward);
    }

    void ShowWaysOn() {
        restartButton->SetActive(_kind);
        _autoPanel->SetActive(_kind);
        if (!_kind) return;
        ShowKeyCost(*restartButton, _isClear ? "다음 레벨 도전" : "재도전", *_kind);
        _autoToggelText->text = _isClear ? "다음 레벨 자동 도전" : "자동 재입장";
        if (!_isClear) autoNextLevelToggle->SetOn(false);
    }

    Routine ShowResultPanel() {
        constexpr int seconds = 10;
        timerText->text = Text("남은 시간 : {0}초", seconds);
        object.position.x = 1000;
        co_await Tween::Move(object, {}, 0.6f, {.ease = Ease::OutBack});
        for (int left = seconds - 1; left >= 0; --left) {
            timerText->text = Text("남은 시간 : {0}초", left);
            co_await Seconds(1);
        }
        if (_kind && autoNextLevelToggle->isOn && _kind->Keys() >= 1) RestartDungeon();
        else ReturnNormalStage();
    }

    const DungeonKind* _kind = nullptr;
    bool _isClear = false;
};
COMPONENT(UI_DungeonResultPopup);

// Opens it at the end of a run, in place of all other windows.
class DungeonResultNotice : public Component {
    void Created() override {
        DungeonManager::instance->OnResult += {this, [](const DungeonResult& result) {
            UI->CloseAllPopupUI();
            UI->ShowPopupUI<UI_DungeonResultPopup>()->Show(result);
        }};
    }
};
COMPONENT(DungeonResultNotice);
