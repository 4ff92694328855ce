#include "screens/events/games/Quiz.h"

#include "core/ui/AlarmManager.h"
#include "core/util/ServerTime.h"
#include "records/Goods.h"
#include "records/reward/UserReward.h"
#include "screens/events/Events.h"
#include "server/BackendManager.h"

namespace Quiz {

constexpr char Track[] = "Quiz_Event";

static vector<Question> ReadQuestions() {
    string file = Files::FindContent("quizzes.json");
    vector<Question> questions;
    try {
        Read(Json::Parse(Files::Read(file).value_or("[]")), questions);
    } catch (const std::exception& error) {
        LogError(Text("{0}: {1}", file, error.what()));
        return {};
    }
    return questions;
}

const vector<Question>& Questions() {
    static const vector<Question> questions = ReadQuestions();
    return questions;
}

int Solved() { return int(std::clamp<int64_t>(UserReward->RewardSteps.Get(Track), 0, int64_t(Questions().size()))); }
static bool HasMore() { return Solved() < int(Questions().size()); }
static bool IsNewDay() { return UserReward->IsOpenOn(Track, Clock::KoreaNow()); }
bool IsDue() { return HasMore() && IsNewDay(); }
static bool HasStake() { return Goods::Owned(Goods::Diamond) >= Stake; }
bool CanAnswer() { return IsDue() && HasStake(); }
bool IsOffered() { return Events::IsRunning(Events::Quiz) && (HasMore() || !IsNewDay()); }

static Outcome Fail(string_view why, AnnounceType kind = AnnounceType::Warning) {
    Announce(why, kind);
    return Outcome::Refused;
}

Outcome Answer(int choice) {
    constexpr string_view noTime = "서버 시간을 불러오는 데 실패했습니다.";
    DateTime now;
    if (!Util::GetServerDateTime(now)) return Fail(noTime);
    if (!HasMore() || !UserReward->IsOpenOn(Track, now)) return Fail("다음 문제는 내일 열립니다.");
    if (!HasStake()) return Fail("다이아 1000개 이상 보유 시 문제를 풀 수 있습니다.", AnnounceType::Normal);
    const Question& question = Questions()[Solved()];
    if (choice != question.AnswerNum) {
        Goods::Charge(Goods::Diamond, Stake);
        Backend->UpdateAllGameData();
        Announce("오답을 선택해 다이아 1000개가 소모되었습니다.", AnnounceType::Warning);
        return Outcome::Wrong;
    }
    if (!UserReward->UpdateDailyRewardStep(Track, Solved() + 1)) return Fail(noTime);
    Events::Pay({{question.RewardItemNum, question.RewardCount}});
    return Outcome::Right;
}

}
