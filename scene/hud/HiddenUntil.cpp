#include "core/ui/ContentLock.h"
#include "server/data/ContentLock.h"

// Keeps a part off the battle screen until it is of use: + HiddenUntil content=SkillMenu
class HiddenUntil : public Component {
    void Bind(Binder& bind) override { bind("content", _content); }

    void Started() override {
        ContentLockManager::instance->OnCheck += {this, &HiddenUntil::Check};
        Check();
    }

    void Check() { SetActive(Chart::ContentLock->GetIsConditionOK(_content)); }

    ContentLockType _content = ContentLockType::None;
};
COMPONENT(HiddenUntil);
