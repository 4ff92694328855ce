#pragma once
#include "core/ui/UIManager.h"
#include "server/BackendManager.h"
#include "server/StaticManager.layout.h"

// The one object that lives for the whole run. Backend-> and UI-> are short for its two members.
class StaticManager : public layout::StaticManager {
public:
    static inline Ref<StaticManager> Instance;
    static constexpr auto& Backend = ::Backend;
    static constexpr auto& UI = ::UI;
    static bool HasErrorBackTitle() { return Backend->HasErrorBackTitle(); }

    static void ChangeScene(string_view sceneName) { UI->ChangeScene(sceneName); }

private:
    void Created() override;
};
