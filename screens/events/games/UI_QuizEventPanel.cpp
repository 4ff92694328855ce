#include "screens/events/games/UI_QuizEventPanel.layout.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/events/Events.h"
#include "screens/events/games/Quiz.h"
#include "screens/events/parts/RewardTile.h"

class QuizSaying : public layout::QuizSaying {};
COMPONENT(QuizSaying);

// Today's question, or its solution, above the rewards of its week.
class UI_QuizEventPanel : public layout::UI_QuizEventPanel {
public:
    void Answer(int choice) {
        if (choice == _wrongChoice || !Quiz::IsDue()) return;  // a second touch must not cost again
        auto outcome = Quiz::Answer(choice);
        if (outcome == Quiz::Outcome::Refused) return;
        _wrongChoice = outcome == Quiz::Outcome::Wrong ? choice : 0;
        if (outcome == Quiz::Outcome::Right) Cheer();
        else RefreshUI();
    }

private:
    void Redraw() override {
        auto& questions = Quiz::Questions();
        int solved = Quiz::Solved(), count = int(questions.size());
        bool isDue = Quiz::IsDue();
        int shown = isDue ? solved : solved - 1;
        if (shown < 0) return;
        const auto& question = questions[shown];
        _headText->text =
            isDue ? Text("제{0}문. 둘 중 옳은 것은?", shown + 1) : Text("제{0}문. 정답입니다!", shown + 1);
        for (int choice : {1, 2}) {
            QuizSaying& saying = *_sayings[choice - 1];
            bool isWrong = isDue ? choice == _wrongChoice : choice != question.AnswerNum;
            saying.number->text = std::to_string(choice);
            saying.words->text = choice == 1 ? question.Quiz01 : question.Quiz02;
            saying.mark->SetActive(isWrong || !isDue);
            saying.mark->sprite = {isWrong ? "sign-cross" : "sign-check"};
            saying.dot->OnOffPointImage(Quiz::CanAnswer() && !isWrong);
            saying.object.alpha = isWrong ? 0.55f : 1;
        }
        int first = shown / 7 * 7;
        _rewards.FillSome(std::min(7, count - first), [&](RewardTile& tile, int place) {
            int number = first + place;
            tile.Show(Text("제{0}문", number + 1), questions[number].RewardItemNum, questions[number].RewardCount,
                      number == solved ? RewardTile::Next : RewardTile::StateOf(number < solved, false));
        });
        _countText->text = Text("정답 {0}/{1}", solved, count);
        _stateText->text = isDue             ? "하루에 한 문제씩 풉니다."
                           : solved == count ? "모든 문제를 풀었습니다."
                                             : Text("다음 문제까지\n{0} 남음", Events::TimeToMidnight());
    }

    int _wrongChoice = 0;
};
COMPONENT(UI_QuizEventPanel);
