/*
 * Lists the quiz questions, opens the chosen one in a popup and settles the answer. The questions
 * are loaded on the first visit, and the list is filled again when they arrive. nowQuizNum links
 * the popup to Answer, so it has to be set before an answer is given. Quiz decides on locks,
 * payment and cost.
 */
#include "screens/events/games/UI_QuizEventPanel.layout.h"

#include "core/ui/AlarmManager.h"
#include "screens/events/games/Quiz.h"
#include "server/data/ChartRegistry.h"
#include "server/loading/Loader.h"

class UI_QuizEventItem : public layout::UI_QuizEventItem {
public:
    Event<int> OnButtonAction;
    int _quizNum = 0;

    void SetQuizNum(int quizNum) { _quizNum = quizNum; }
    void PushRewardButton() { OnButtonAction(_quizNum); }

    void RefreshUI() {
        auto quiz = Chart::QuizEvent->GetItem(_quizNum);
        bool isSolved = Quiz::IsSolved(_quizNum);
        lockText->text = Quiz::GetLockText(*quiz);
        // A solved question is not treated as locked, even if GetLockText gives a reason, so it
        // keeps its taken mark.
        bool isLocked = !isSolved && !lockText->text.empty();
        describes = true;
        ground = "SpawnEventFrame01";
        Show(Text("제{0}문", _quizNum), quiz->RewardItemNum, quiz->RewardCount,
             isSolved || isLocked ? StateOf(isSolved, false) : Next);
        _lockPanel->SetActive(isLocked);
        _rewardButton->SetActive(!isSolved && !isLocked);
    }
};
COMPONENT(UI_QuizEventItem);

// The questions with their rewards. The chosen one lies over them.
class UI_QuizEventPanel : public layout::UI_QuizEventPanel {
public:
    void OpenQuizPopup(int quizID) {
        if (auto quiz = Chart::QuizEvent->GetItem(quizID)) SetQuizPopupUI(*quiz);
        else Announce("문제 번호가 비정상입니다.", AnnounceType::Warning);
    }

    void SetQuizPopupUI(const Chart::QuizEvent::Item& quiz) {
        nowQuizNum = quiz.QuizNum;
        _quizPopupPanel->SetActive(true);
        _questionTitleText->text = Text("제{0}문", quiz.QuizNum);
        _questionContentText->text = "1. " + quiz.Quiz01 + "\n2. " + quiz.Quiz02;
    }

    void CloseQuizPopup() {
        nowQuizNum = 0;
        _quizPopupPanel->SetActive(false);
    }

    void OnQuiz01Button() { Answer(1); }
    void OnQuiz02Button() { Answer(2); }

    void CorrectButton() {}

    void WrongButton() {
        Quiz::Forfeit();
        // The 1000 is written out here and in Answer, so both texts must follow Quiz::Stake when
        // it changes.
        Announce("오답을 선택해 다이아 1000개가 소모되었습니다.", AnnounceType::Warning);
    }

private:
    void Answer(int choice) {
        // The stake is asked for before the answer is judged, so even a right one needs it. This
        // return leaves the popup open, with nothing spent.
        if (!Quiz::HasStake()) return Announce("다이아 1000개 이상 보유 시 문제를 풀 수 있습니다.");
        auto& quiz = *Chart::QuizEvent->GetItem(nowQuizNum);
        if (choice != quiz.AnswerNum) WrongButton();
        else if (Quiz::Solve(quiz)) Cheer();
        CloseQuizPopup();  // a second touch must not cost again
    }

    // Few players come here, so the loading does not wait for the questions.
    Routine FetchQuestions() {
        string fault = co_await _loader.BackendChartDataLoad(Chart::QuizEvent);
        if (fault.empty()) co_return ShowQuestions();
        Log(fault);
        Announce("문제를 불러오지 못했습니다.", AnnounceType::Warning);
    }

    void RefreshContentUI() override {
        if (!Chart::QuizEvent) Chart::Create(Chart::QuizEvent, "QuizEvent", Chart::Fetch::Never);
        // The running check keeps a redraw during the load from starting a second one.
        if (Chart::QuizEvent->List().empty() && !_fetching.IsRunning()) _fetching = FetchQuestions();
        ShowQuestions();
    }

    void ShowQuestions() {
        _quizEventItems.Fill(Chart::QuizEvent->List(), [](UI_QuizEventItem& item, auto& quiz) {
            item.SetQuizNum(quiz.QuizNum);
            item.RefreshUI();
        });
    }

    int nowQuizNum = 0;
    // Members rather than locals, because the load runs on after RefreshContentUI has returned.
    Loader _loader;
    Routine _fetching;
};
COMPONENT(UI_QuizEventPanel);
