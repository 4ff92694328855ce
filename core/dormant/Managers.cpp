#include "core/dormant/Managers.h"

#include "core/util/Objects.h"

COMPONENT(Managers);

Managers& Managers::Instance() {
    Init();
    return *s_instance;
}

void Managers::Init() {
    if (s_instance) return;
    constexpr string_view name = "@Managers";
    Object* root = SceneRoot().FindBelow(name);
    if (!root) root = &Object::Create(name);
    root->KeepAcrossScenes();
    s_instance = &Util::GetOrAddComponent<Managers>(*root);
    s_instance->_sound = &*SoundManager::instance;
    s_instance->_ui = &*UIManager::instance;
    s_instance->_ui->Init();
}
