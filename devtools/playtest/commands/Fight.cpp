// The stage loop, without the way through its windows.
#include <cstdio>

#include "battle/actors/Control.h"
#include "battle/actors/EnemyManager.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Stat.h"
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

static bool IsHidden(Vec2 place) {
    Vec2 point = Camera::WorldToScreen(place);
    auto covers = [&](Object* part) {
        Rect rect = Screen::SeenRectOf(*part);
        bool isOfTheHud = !part->GetAbove<WorldCanvas>() && rect.height < Screen::size.y;
        return rect.Contains(point) && isOfTheHud && (part->visuals.widget || part->box.HasGround());
    };
    return !Screen::SafeArea().Contains(point) || Any(Screen::Visible(), covers);
}

static void WatchKills(const Words& words) {
    Owner watcher;
    int kills = 0, hidden = 0;
    auto watch = [&](Control& monster) {
        monster.stat->OnDieAction += {&watcher, [&, monster = &monster] {
            ++kills;
            hidden += IsHidden(monster->centerPivot());
        }};
    };
    for (Control* monster : EnemyManager::instance->Targets()) watch(*monster);
    EnemyManager::instance->OnEnemySpawn += {&watcher, watch};
    Run(words.NumberAt(0));
    string count = Text("{0} of {1} kills were out of sight", hidden, kills);
    if (words.size() < 2) puts(count.c_str());
    else if (kills == 0 || 100.0 * hidden / kills > words.NumberAt(1)) Fail(count);
}

static Commands added{
    {"kills SECONDS [PERCENT]", "counts those under the HUD or off the screen; fails above that share", WatchKills},
    {"stage KIND [LEVEL]", "changes to Normal, Boss, DG01 ... with the records as they are now",
     [](auto& words) { StageManager::instance->WaitChangeDG(KindOf(words[0]), words.NumberAt(1)); }},
    {"fighting KIND [MAX]", "until the fight of such a stage runs; fails after MAX seconds (10)", AwaitFight},
    {"peace", "no monsters until a restart, so that nothing is earned",
     [](auto&) { Game::OnFrame += {EnemyManager::instance, &EnemyManager::ResetManager}; }},
};

}
