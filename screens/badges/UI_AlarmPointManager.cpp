/*
 * Keeps a registry of red dots and decides when each is lit. Follow receives the moments of a
 * dot's life: it links a new dot into the tree, connects the change events of its kind, and either
 * checks the dot at once or marks it. Marked dots wait for AfterUpdate, which hands them to Check
 * with one shared set of answers. OnAlarmPoint takes another path: it queues a kind under _lock,
 * and FixedStep lights the first dot of that kind without asking a rule.
 */
#include "screens/badges/UI_AlarmPointManager.h"

#include "core/ui/UIManager.h"
#include "screens/badges/BadgeTree.h"

COMPONENT(UI_AlarmPointManager);

static AlarmPoint ParentKindOf(const UI_AlarmPoint& dot) {
    auto* node = BadgeTree::NodeOf(dot._alarmPoint);
    // A parent set on the dot itself wins over the one in the tree; a kind without a node leaves
    // None.
    return dot.parentKind != AlarmPoint::None || !node ? dot.parentKind : node->parent;
}

static void RefreshOpenPass() {
    Object* window = UI->Root().FindBelow("UI_PassPopup");
    if (window && window->IsActive()) window->Get<UI_Popup>()->RefreshUI();
}

void UI_AlarmPointManager::Created() { Above::OnAlarmPointMoment += {this, &UI_AlarmPointManager::Follow}; }

void UI_AlarmPointManager::AddAlarmPoint(UI_AlarmPoint& dot) {
    std::lock_guard held(_lock);
    uI_AlarmPoints.push_back(&dot);
}

UI_AlarmPoint* UI_AlarmPointManager::GetAlarmPoint(AlarmPoint kind) const {
    auto found = std::ranges::find(uI_AlarmPoints, kind, &UI_AlarmPoint::_alarmPoint);
    return found == uI_AlarmPoints.end() ? nullptr : *found;
}

void UI_AlarmPointManager::OnAlarmPoint(AlarmPoint kind) {
    std::lock_guard held(_lock);
    for (auto* dot : uI_AlarmPoints)
        if (dot->_alarmPoint == kind) OnQueue.push_back(kind);
}

void UI_AlarmPointManager::FixedStep() {
    std::unique_lock held(_lock);
    // The queue is emptied under the lock but worked off after it is released: std::mutex is not
    // recursive, so a call from there that locked again would deadlock.
    auto kinds = std::exchange(OnQueue, {});
    held.unlock();
    for (AlarmPoint kind : kinds)
        if (auto* dot = GetAlarmPoint(kind)) dot->OnOffPointImage(true);
}

void UI_AlarmPointManager::Follow(UI_AlarmPoint& dot, UI_AlarmPoint::Moment moment) {
    using enum UI_AlarmPoint::Moment;
    if (moment == Created) Link(dot);
    if (moment == Destroyed) {
        std::lock_guard held(_lock);
        std::erase(uI_AlarmPoints, &dot);
    }
    auto* node = BadgeTree::NodeOf(dot._alarmPoint);
    if (!node || !node->rule) return;

    Action<> mark{this, [this, &dot] { Mark(dot); }};
    if (moment == Created)
        for (auto listen : node->always) listen(dot, mark);
    if (moment == Enabled || moment == Disabled)
        for (auto listen : node->whileShown) listen(dot, moment == Enabled ? mark : nullptr);

    // With only always listeners one check at Created is enough, since changes are heard while
    // hidden too. With a whileShown listener, or no listener at all, the dot is checked at every
    // Enabled.
    bool missesNothing = node->whileShown.empty() && !node->always.empty();  // so being shown again is no news
    Answers answers;
    if (moment == Asked || moment == (missesNothing ? Created : Enabled)) Check(dot, answers);
    else if (moment == Doubted || (moment == Disabled && node->kind == AlarmPoint::SummerMenu)) Mark(dot);
}

void UI_AlarmPointManager::Link(UI_AlarmPoint& dot) {
    if (!dot.Parent()) dot.AddParentAlarmPoint(GetAlarmPoint(ParentKindOf(dot)));
    // A dot without a kind can have a parent but is not registered, so no child can find it by
    // kind.
    if (dot._alarmPoint == AlarmPoint::None) return;
    for (auto* child : uI_AlarmPoints)  // that were there first
        if (!child->Parent() && ParentKindOf(*child) == dot._alarmPoint) child->AddParentAlarmPoint(&dot);
    AddAlarmPoint(dot);
}

void UI_AlarmPointManager::Mark(UI_AlarmPoint& dot) {
    if (!Any(_marked, [&](UI_AlarmPoint* known) { return known == &dot; })) _marked.push_back(&dot);
}

void UI_AlarmPointManager::AfterUpdate() {
    Answers answers;
    // Check may append to _marked, which would invalidate an iterator, so the loop goes by index
    // and reads the size anew. Mark refuses a dot already listed, so the pass ends.
    for (size_t i = 0; i < _marked.size(); ++i)  // a child that goes out marks its parent
        if (UI_AlarmPoint* dot = _marked[i]) Check(*dot, answers);
    _marked.clear();
}

void UI_AlarmPointManager::Check(UI_AlarmPoint& dot, Answers& answers) {
    auto* node = BadgeTree::NodeOf(dot._alarmPoint);
    if (!node || !node->rule) return;
    // Dots of one kind share an answer within a pass, so two of them run the rule once.
    if (!answers.Contains(node->kind)) {
        answers[node->kind] = node->rule();
        ++rulesRun;
    }
    bool isMet = answers[node->kind];
    // Compared before SetRuleMet, while the dot can still show the previous answer.
    if (node->kind == AlarmPoint::PassMenu && isMet != dot.IsOnPoint()) RefreshOpenPass();
    dot.SetRuleMet(isMet);
    // Only an unmet rule goes on to the children: those lit but inactive are checked now with the
    // same answers. The list is copied because these checks may change it.
    if (isMet) return;
    // A hidden child hears of no change, and would keep this one lit for what is long done.
    for (UI_AlarmPoint* child : vector(dot.Children()))
        if (child && child->IsOnPoint() && !child->IsActive()) Check(*child, answers);
}
