#include "screens/badges/UI_AlarmPointManager.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/badges/BadgeTree.h"
#include "server/data/ContentLock.h"
#include "server/data/GameData.h"

COMPONENT(UI_AlarmPointManager);

void UI_AlarmPointManager::Created() {
    Above::IsAlarmPointLit += {this, [this](AlarmPoint kind, bool& isLit) { isLit = IsLit(kind); }};
}

void UI_AlarmPointManager::Update() {
    uint64_t changes = 0;
    for (auto& [title, record] : GameDataList) changes += record->ChangeCount();
    if (std::exchange(_changes, changes) == changes && Time::realNow < _keptUntil) return;
    _keptUntil = Time::realNow + 1;
    Forget();
}

bool UI_AlarmPointManager::IsLit(AlarmPoint kind) {
    auto tree = BadgeTree::Nodes();
    _answers.resize(NamesOf(kind).members.size());
    auto& answer = _answers[size_t(kind)];
    if (!answer)
        answer = Any(tree, [&](const BadgeTree::Node& node) {
            if (node.kind != kind) return false;
            if (node.lock != ContentLockType::None && !Chart::ContentLock->GetIsConditionOK(node.lock)) return false;
            return (node.rule && node.rule()) ||
                   Any(tree, [&](auto& child) { return child.parent == kind && IsLit(child.kind); });
        });
    return *answer;
}
