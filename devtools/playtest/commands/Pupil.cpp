// A player who does what the guide's hand and the red dots show him, and what the script has made his habits.
// SPDLOG_LEVEL=debug lists his touches.
#include <map>
#include <set>

#include "battle/stage/StageManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/EnchantButton.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "devtools/playtest/Commands.h"
#include "devtools/playtest/Sight.h"
#include "engine/ui/screen.h"
#include "records/profile/UserData.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/quests/guide/QuestManager.h"
#include "screens/quests/guide/TutorialManager.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/summon/SpawnButton.h"

namespace Playtest {
namespace {

constexpr double glance = 0.7;  // after each touch
constexpr string_view gifts[] = {"받기", "보상 수령", "레벨업"}, giftsForAds[] = {"무료", "광고", "sign-ads"};
bool knowsOnlyDots = false;
vector<Words> habits;
std::set<std::pair<Button*, string>> tried;
std::set<string> entered;  // dungeons, once a day: the other keys go into sweeps

bool IsTab(const Button& button) { return button.object.Parent()->Get<ToggleButton>(); }
bool IsInDungeon() { return StageManager::instance->StageType > StageType::Boss; }

void Touch(Object& target) {
    LogDebug(Text("{0:.0f} touches {1}", Time::realNow, PathOf(target)));
    Screen::Reveal(target);
    Screen::Arrange();
    Vec2 point = Screen::SeenRectOf(target).Center();
    Ref<EnchantButton> held = target.Get<EnchantButton>();
    Screen::PointerDown(point);
    Frame();
    RunUntil(2, [&] { return !held || held->isOff; });
    bool isAd = target.name == "adCloseButton";
    Screen::PointerUp(point);
    Run(glance);
    if (Object* close = FindVisible("adCloseButton"); close && !isAd) Run(6), Touch(*close);
}

bool Touch(string_view name) {
    Object* target = FindVisible(name);
    if (target) Touch(*target);
    return target;
}

// He agrees to a question, and closes anything else.
void Answer() {
    Touch("_autuBatchButton");
    for (auto* name : {"allShowButton", "confirmButton", "_okButton", "sweepMaxButton"})
        if (Touch(name)) return void(Touch("sweepConfirmButton"));
    Screen::PressBack();
    Run(glance);
}

void ReturnToTheField() {
    for (double end = Time::realNow + 600; UI->Top() || IsInDungeon();) {
        if (Time::realNow > end) Fail("there is no way back from " + TextsOf());
        if (UI->Top() && !Touch("allShowButton")) Screen::PressBack();
        Run(glance);
    }
    if (FindVisible("subMenuPanel")) Touch("menu");
    RunUntil(5, [] { return StageManager::instance->IsFighting(); });  // or some windows would refuse him
}

bool Shows(const Button& button) {
    auto* dot = button.object.GetBelow<UI_AlarmPoint>(false);
    auto* gleam = button.object.GetBelow<Gleam>(false);
    return (dot && dot->IsOnPoint()) || (gleam && gleam->IsOn() && !knowsOnlyDots);
}

// Of the top window, or else of the battle screen: the buttons with a dot or a gleam, and those that cost nothing.
vector<Button*> LitButtons() {
    vector<Button*> lit;
    for (auto* button : (UI->Top() ? UI->Top()->object : SceneRoot()).GetAllBelow<Button>(false)) {
        auto says = [&](auto& words) { return Any(words, [&](auto word) { return Contains(button->text, word); }); };
        bool pays = button->isPressable && (says(giftsForAds) ? !knowsOnlyDots : says(gifts));
        bool takesTicket = button->object.Get<SpawnButton>() && Contains(button->text, "> x ");
        if (!button->isOn && (pays || takesTicket || Shows(*button))) lit.push_back(button);
    }
    return lit;
}

// The same touch on the same sight would do nothing new.
std::pair<Button*, string> TryOf(Button& button) { return {&button, TextsOf(&UI->Top()->object)}; }

// The dungeon that a button enters, told by the key that it shows, and the day. Empty for any other button.
string DungeonOf(const Button& button) {
    if (button.object.name != "enterButton") return {};
    return Text("{0} {1}", Clock::KoreaNow().DayNumber(), button.text.substr(0, button.text.find('>')));
}

// Until the window shows no dot that he has not tried enough. Deeds take turns; then come cards, sweeps and tabs.
void FollowDots(Ref<UI_Popup> window) {
    std::map<Button*, int> touches, tabs;
    auto place = [&](Button* each) {
        bool isCard = each->text.empty() && !each->object.Get<EnchantButton>();
        int rank = IsTab(*each) ? 40 : isCard ? 10 : each->object.name == "sweepButton" ? 20 : 0;
        return touches[each] + (entered.contains(DungeonOf(*each)) ? 30 : rank);
    };
    for (int left = 40; left > 0 && UI->Top() && !IsInDungeon(); --left) {
        auto lit = LitButtons();
        std::erase_if(lit, [&](Button* each) {
            return each->isOff || tabs[each] || touches[each] >= 4 || tried.contains(TryOf(*each));
        });
        if (lit.empty() && UI->Top() == window) return;
        if (lit.empty()) Answer();
        else {
            Button* next = std::ranges::min(lit, {}, place);
            if (IsTab(*next)) touches.clear(), ++tabs[next];
            ++touches[next];
            if (next->object.name == "enterButton") entered.insert(DungeonOf(*next));
            tried.insert(TryOf(*next));
            Touch(next->object);
        }
    }
}

void VisitLitMenus() {
    std::set<Button*> visited;
    for (bool isInDrawer : {false, true})
        for (;; ReturnToTheField()) {
            if (isInDrawer) Touch("menu");
            auto lit = LitButtons();
            auto entry = std::ranges::find_if(lit, [&](Button* each) {
                return each->object.name != "menu" && !visited.contains(each) &&
                       isInDrawer == Contains(PathOf(each->object), "subMenuPanel");
            });
            if (entry == lit.end()) break;
            Button* button = *entry;
            Touch(button->object);
            if (button->object.name.ends_with("SkillSlot") && Touch("_openRecommendButton")) Touch("_equipButton");
            FollowDots(UI->Top());
            if (!IsInDungeon()) visited.insert(button);  // back from a dungeon, he looks again
        }
    ReturnToTheField();
}

// Whether its last button may have more to give.
bool Keep(const Words& way) {
    ReturnToTheField();
    for (size_t step = 0; step + 1 < way.size(); ++step)
        if (!Touch(way[step])) return false;
    Object* last = FindVisible(way.back());
    Ref<Button> button = last ? last->Get<Button>() : nullptr;
    if (!button || button->isOff || (UI->Top() && !tried.insert(TryOf(*button)).second)) return false;
    Ref<UI_Popup> window = UI->Top();
    Touch(*last);
    FollowDots(window ? window : Ref<UI_Popup>(UI->Top()));
    return IsInDungeon() || (window && button && !IsTab(*button) && !button->isOff);
}

// In turns, so that they share the purse.
void KeepHabits() {
    auto open = habits;
    for (int turn = 0; turn < 5; ++turn) std::erase_if(open, std::not_fn(Keep));
    ReturnToTheField();
}

bool FollowHand() {
    if (QuestManager::NowQuestType() != Define::QuestType::StageClear && !QuestManager::NowCompleteQuest()) {
        auto isWayOut = [](auto* hand) { return hand->Target().object.name == "_exitButton"; };
        bool leaves = Any(TutorialManager::instance->Shown(), isWayOut);
        if (!leaves) Touch("questButton");
        for (int touches = 0; touches < 30 && !QuestManager::NowCompleteQuest() && !IsInDungeon(); ++touches) {
            auto hands = TutorialManager::instance->Shown();
            std::erase_if(hands, [](auto* hand) { return hand->object.template GetAbove<UI_Popup>() != UI->Top(); });
            bool isTooDear = std::erase_if(hands, [](auto* hand) { return hand->Target().isOff; });
            if (!hands.empty()) Touch(hands[touches % hands.size()]->Target().object);
            else if (UI->Top() && !isTooDear) Answer();
            else if (std::exchange(leaves, false)) ReturnToTheField();  // the hand goes on from there
            else break;
        }
        ReturnToTheField();
    }
    bool isDone = QuestManager::NowCompleteQuest() && Touch("questButton");
    ReturnToTheField();
    return isDone;
}

void Play(const Words& words) {
    double start = Time::realNow, wonAt = start;
    Owner watcher;
    double handAt = 0, dotsAt = 0, habitsAt = 0, bossAt = 0;
    UserData->HandleChangeStageLevelUp += {&watcher, [&] { wonAt = Time::realNow, bossAt = 0; }};
    auto isDue = [](double& time, double pause) { return Time::realNow >= time && (time = Time::realNow + pause); };
    while (Time::realNow < start + words.NumberAt(0) && unexpectedErrors.empty()) {
        ReturnToTheField();
        if (QuestManager::NowCompleteQuest() || isDue(handAt, 30))
            if (FollowHand()) handAt = 0;
        if (handAt == 0) continue;
        if (StageManager::instance->IsFighting() && FindVisible("_spawnBossButton")) {
            tried.clear();
            if (isDue(bossAt, 90)) Touch("_spawnBossButton");
            else if (isDue(habitsAt, 600)) KeepHabits();
            else if (isDue(dotsAt, 120)) VisitLitMenus();
        }
        Run(1);
        if (words.size() > 1 && Time::realNow - wonAt > words.NumberAt(1))
            Fail(Text("in minute {0:.0f} he is still at stage {1}", (Time::realNow - start) / 60, UserData->NowStage));
    }
}

Commands added{
    {"follow SECONDS [WALL]", "plays by the hand and the dots; fails when he wins no stage for WALL seconds", Play},
    {"dots-only", "from now on he who follows watches no ads, and heeds no sign that gleams",
     [](auto&) { knowsOnlyDots = true; }},
    {"habit NAME...", "from now on he who follows also touches these, every ten minutes",
     [](auto& words) { habits.push_back(words); }},
};

}
}
