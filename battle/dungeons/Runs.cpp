// The ways in which a dungeon counts.
#include "battle/dungeons/Dungeon.h"
#include "battle/dungeons/DungeonManager.h"
#include "battle/stage/StageManager.h"
#include "server/data/ConstValue.h"
#include "tables/dungeons/DG02.h"
#include "tables/dungeons/DG03.h"
#include "tables/stages/StageInfo.h"

using enum StageType;

namespace {

constexpr StageManager::Instance Stage;

// As many kills as the time allows; each buys a little more of it.
class Hunt : public Dungeon {
public:
    Hunt(StageType type, double level, float secondsPerKill) : Dungeon(type, level), _secondsPerKill(secondsPerKill) {}

    void OnKill(EnemyControl&) override {
        ++_nowDGKillCount;
        Stage->AddTime(_secondsPerKill);
        DungeonManager::instance->OnScore(*this);
    }
    bool IsCleared() const override { return _nowDGKillCount > 0; }
    double ReachedLevel() const override { return _nowDGKillCount; }

private:
    float _secondsPerKill;
};

// The cave's level rises with the kills, from the one at which the run began.
class Cave : public Hunt {
public:
    using Hunt::Hunt;

    void OnKill(EnemyControl& monster) override {
        ++_nowDGStageLevel;
        Hunt::OnKill(monster);
    }
    bool IsCleared() const override { return true; }
    double ReachedLevel() const override { return _nowDGStageLevel; }
};

// In the spirits' nest a new record pays from the next run on.
class Nest : public Hunt {
public:
    using Hunt::Hunt;

    double PaidLevel(double best) const override { return std::max(_nowDGStageLevel, best); }
};

// Kills count twice, until the first pause of five seconds between them.
class Streak : public Hunt {
public:
    using Hunt::Hunt;

    void Begin() override {
        Hunt::Begin();
        _bonus = KeepBonus();
    }

    void OnKill(EnemyControl& monster) override {
        if (_bonus.IsRunning()) ++_nowDGKillCount;
        RestartDG06Timer();
        Hunt::OnKill(monster);
    }

private:
    void RestartDG06Timer() { _pause = 0; }

    Routine KeepBonus() {
        constexpr float longestPause = 5;
        for (; _pause < longestPause && Stage->IsFighting(); _pause += Time::delta) {
            Stage->OnBonusTimer(_pause, longestPause);
            co_await NextFrame();
        }
        Stage->OnBonusTimer(longestPause, longestPause);
    }

    float _pause = 0;
    Routine _bonus;
};

// A chosen level, cleared by so many kills. The gallery's first kill ends it in any case.
class Trial : public Dungeon {
public:
    Trial(StageType type, double chosen, int goal) : Dungeon(type, std::floor(chosen)), _goal(goal) {}

    void OnKill(EnemyControl&) override {
        ++_nowDGKillCount;
        DungeonManager::instance->OnScore(*this);
        if (IsCleared() || type == DG04) EndStage();
    }
    bool IsCleared() const override { return _nowDGKillCount >= _goal; }
    double PaidLevel(double) const override { return _nowDGStageLevel; }

private:
    int _goal;
};

// One foe who cannot fall. His bar has steps, each longer than the last by a factor.
class Race : public Dungeon {
public:
    Race(StageType type, double factor) : Dungeon(type, 0), _factor(factor) {}

    bool IsDamageRace() const override { return true; }

    void CountDamage(double damage) override {
        if (!Stage->IsFighting() || !(damage > 0)) return;
        double level = _nowDGStageLevel = std::min(_nowDGStageLevel + damage, std::numeric_limits<double>::max());
        int step = type == DG02 ? Chart::DG02->GetStep(level) : Chart::DG02->GetStepGuildDG(level);
        double upper = Chart::DG02->GetItem(type)->Hp * std::pow(_factor, step - 1);
        double lower = step > 1 ? upper / _factor : 0;
        double taken = (level - lower) / (upper - lower);
        Stage->OnFoeStep(taken < 1 ? 1 - taken : 0, step);
        DungeonManager::instance->OnScore(*this);
    }

private:
    double _factor;
};

}

std::unique_ptr<StageRules> Dungeon::Of(StageType type, double level) {
    using std::make_unique;
    switch (type) {
        case DG01: return make_unique<Cave>(type, level, Chart::ConstValue->GetValue(Const::CONST_DG01_ADDTIME));
        case DG02: return make_unique<Race>(type, 2);
        case DG03: return make_unique<Trial>(type, level, Chart::DG03->GetItem(Truncate<int>(level))->MonsterCount);
        case DG04: return make_unique<Trial>(type, level, Chart::StageInfo->GetItem(type)->SpawnCount);
        case DG05: return make_unique<Hunt>(type, level, 0);
        case DG06: return make_unique<Streak>(type, level, 0.5f);
        case DG07: return make_unique<Hunt>(type, level, 0.1f);
        case DG08: return make_unique<Nest>(type, level, 0.25f);
        case GUILD_DG01: return make_unique<Race>(type, Chart::ConstValue->GetValue(Const::CONST_GUILD_DG_STEP));
        default: throw std::logic_error(Text("{0} is no dungeon", ToText(type)));
    }
}
