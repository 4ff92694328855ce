/*
 * Shows how a run ended and leads on by button or countdown. DungeonResultNotice hears OnResult,
 * opens the window and fills it in a needed order: the text first, because SetOutcome stores the
 * kind and outcome that the rewards and the countdown read, and StartPopup last. A result without
 * a kind takes the guild path, which hides the restart button and the automatic panel, so it can
 * only lead back to the normal stage.
 */
#include "scene/dungeon/UI_DungeonResultPopup.layout.h"

#include "battle/dungeons/DungeonKind.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/stage/StageManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/util/NumberToString.h"
#include "tables/dungeons/DG02.h"

using Extension::ToMoneyStringCount;

// How a run has ended. Every way out of it leads on: to another run, or back to farming.
class UI_DungeonResultPopup : public layout::UI_DungeonResultPopup {
public:
    void SetResultTextUI(const DungeonResult& result) {
        SetOutcome("던전 결과", result);
        int keys = _kind->Keys(), level = Truncate<int>(result.level);
        bool hasLevels = _kind->scoring == DungeonKind::Levels;
        // With a MaxLevel of 20, a clear at 19 offers the next level and a clear at 20 only a
        // repeat. Dungeons without levels have no such limit.
        bool hasNext = _isClear && (!hasLevels || level < _kind->Info().MaxLevel);
        restartButton->isOff = keys < 1;
        restartButton->text = Text("{0}\n<sprite={1}> <#{2}>{3}", hasNext ? "다음 레벨 도전" : "재도전",
                                   _kind->Info().NeedItem, keys < 1 ? "FF0000" : "FFFFFF", keys);
        _autoToggelText->text = hasNext ? "다음 레벨 자동 도전" : "자동 재입장";
        // After a failure the countdown leads back to the normal stage, unless the player switches
        // this on again.
        if (!_isClear) autoNextLevelToggle->SetOn(false);

        if (hasLevels) return SetRecord(_kind->Title(level), _isClear ? "클리어" : "클리어 실패");
        if (_kind->scoring == DungeonKind::Damage)
            SetRecord(DamageText(result), "최고 누적 데미지 : " + ToMoneyStringCount(_kind->Best()));
        else
            SetRecord(Text("{0} 마리 처치", level),
                      _kind->Best() > 0 ? Text("최고 처치 {0}마리", Truncate<int>(_kind->Best())) : "최고 처치 : 0");
    }

    void SetResultTextGuildDGUI(const DungeonResult& result) {
        SetOutcome("토벌 결과", result);
        SetRecord(DamageText(result),
                  Text("획득 기여도 : {0}", _isClear ? Chart::DG02->GetStepGuildDG(result.level) : 0));
    }

    void SetRewardItem(const Map<int, float>& items) {
        ui_itemList.Fill(items, [](auto& card, auto& reward) { card.SetItem(reward.first, reward.second); });
        _rewardPanel->SetActive(_isClear);
    }

    void StartPopup() {  // also anew
        // An older countdown must end first, or both would run out and each would change the
        // stage.
        _countdown.Stop();
        _countdown = ShowResultPanel();
    }

    void RestartDungeon() {
        // Needs a kind: guild results hide the button, and the countdown tests _kind before it
        // calls this.
        if (_kind->Keys() < 1) return Announce("열쇠가 부족합니다.", AnnounceType::Warning);
        DungeonManager::instance->WaitRestartDG(_isClear);
        UI->CloseAllPopupUI();
    }

    void ReturnNormalStage() {
        StageManager::instance->WaitChangeStage(StageType::Normal);
        UI->CloseAllPopupUI();
    }

private:
    static string DamageText(const DungeonResult& result) { return "누적 데미지 " + ToMoneyStringCount(result.level); }

    void SetOutcome(string_view title, const DungeonResult& result) {
        _kind = result.kind;
        _isClear = result.isClear;
        // True when the rewards follow a better record than this run: a level of 30 with a
        // paidLevel of 50 gets the notice. Guild runs and level dungeons do not.
        _paysBest = _kind && _kind->scoring != DungeonKind::Levels && result.paidLevel > result.level;
        _titleText->text = title;
        _sign->sprite = {_isClear ? "sign-trophy" : "sign-boss"};
        // Shown only for a guild run that was not cleared.
        _unrecordedText->SetActive(!_kind && !_isClear);
        restartButton->SetActive(_kind);
        _autoPanel->SetActive(_kind);
    }

    void SetRecord(string_view now, string_view best) {
        nowRecordText->text = now;
        bestRecordText->text = best;
    }

    Routine ShowResultPanel() {
        constexpr int seconds = 10;
        timerText->text = Text("남은 시간 : {0}초", seconds);
        object.position.x = 1000;
        co_await Tween::Move(object, {}, 0.6f, {.ease = Ease::OutBack});
        if (_paysBest)  // told before, it would lie on the record
            Announce("보상 결과가 이전 보상보다 적어 보상을 최고 보상으로 지급합니다.", AnnounceType::Reward);
        // The text already reads 10 while the window slides in. The loop then shows 9 to 0, a
        // second each.
        for (int left = seconds - 1; left >= 0; --left) {
            timerText->text = Text("남은 시간 : {0}초", left);
            co_await Seconds(1);
        }
        timerText->text = "0초";
        // The toggle and the keys are read only now, so a change made during the countdown still
        // counts.
        if (_kind && autoNextLevelToggle->isOn && _kind->Keys() >= 1) RestartDungeon();
        else ReturnNormalStage();
    }

    // Null for a guild run.
    const DungeonKind* _kind = nullptr;
    bool _paysBest = false;
    bool _isClear = false;
    Routine _countdown;
};
COMPONENT(UI_DungeonResultPopup);

// Opens it at the end of a run, in place of all other windows.
class DungeonResultNotice : public Component {
    void Created() override {
        DungeonManager::instance->OnResult += {this, [](const DungeonResult& result) {
            UI->CloseAllPopupUI();
            auto popup = UI->ShowPopupUI<UI_DungeonResultPopup>();
            if (result.kind) popup->SetResultTextUI(result);
            else popup->SetResultTextGuildDGUI(result);
            popup->SetRewardItem(result.rewards);
            popup->StartPopup();
        }};
    }
};
COMPONENT(DungeonResultNotice);
