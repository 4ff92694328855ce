// The stage loop, without the way through its windows.
#include "battle/actors/EnemyManager.h"
#include "battle/stage/StageManager.h"
#include "devtools/playtest/Commands.h"

namespace Playtest {

static StageType KindOf(const string& word) {
    StageType kind;
    Parse(word, kind);
    return kind;
}

static void AwaitFight(const Words& words) {
    StageManager& stage = *StageManager::instance;
    StageType kind = KindOf(words[0]);
    if (!RunUntil(words.NumberAt(1, 10), [&] { return stage.StageType == kind && stage.IsFighting(); }))
        Fail(Text("the stage is {0}, {1}", ToText(stage.StageType), ToText(stage.StageState)));
}

static Commands added{
    {"stage KIND [LEVEL]", "changes to Normal, Boss, DG01 ... with the records as they are now",
     [](auto& words) { StageManager::instance->WaitChangeDG(KindOf(words[0]), words.NumberAt(1)); }},
    {"fighting KIND [MAX]", "until the fight of such a stage runs; fails after MAX seconds (10)", AwaitFight},
    {"peace", "no monsters until a restart, so that nothing is earned",
     [](auto&) { Game::OnFrame += {EnemyManager::instance, &EnemyManager::ResetManager}; }},
};

}
