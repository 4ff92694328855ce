#include "screens/skill/UI_SkillPopup.h"

#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/StageManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/ContentLock.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "records/skill/UserSkill.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/skill/UI_SkillCollectPanel.h"
#include "screens/skill/UI_SkillListPanel.h"
#include "screens/skill/UI_SkillPrayPanel.h"
#include "screens/summon/UI_SpawnPopup.h"

COMPONENT(UI_SkillPopup);

using SkillBook::Type;

void UI_SkillPopup::Created() {
    for (Event<>* change : {&UserSkill->HandleSkillCountChange, &UserSkill->HandleSkillLevelChange,
                            &PlayerSkillManager::instance->OnChangeSkill, &StageManager::instance->OnStageSet})
        *change += {this, [this] {
            if (IsActive()) RefreshUI();
        }};
}

void UI_SkillPopup::SetOnlyOpenMenu(SkillMenu menu) {
    if (std::exchange(_skillMenu, menu) != menu && menu <= SkillMenu::Passive) _listPanel->SelectFirst(Type(menu));
}

void UI_SkillPopup::SetOpenMenuNum(SkillMenu menu) {
    if (menu == SkillMenu::Pray && !ToggleSkillPrayMenuButton()) return RefusePray();
    SetOnlyOpenMenu(menu);
    toggleButton->HandleToggle(int(menu));
}

bool UI_SkillPopup::ToggleSkillPrayMenuButton() {
    bool isOpen = SkillBook::IsOfferingOpen();
    _skillPrayMenuLockObj->SetActive(!isOpen);
    return isOpen;
}

void UI_SkillPopup::RefusePray() { Announce("하나 이상의 스킬을 Max레벨 달성 시 해금됩니다."); }

void UI_SkillPopup::ChooseMenu() {
    if (_listPanel->IsEquipping()) _listPanel->EquipmentEndSkill();
    _skillMenu = SkillMenu(toggleButton->GetNowToggleIndex());
    RefreshUI();
}

void UI_SkillPopup::RefreshUI() {
    ToggleSkillPrayMenuButton();
    _wayOut->SetActive(_skillMenu <= SkillMenu::Passive && !StageManager::instance->CheckIsStageState());
    if (_skillMenu == SkillMenu::None) return;
    if (_skillMenu == SkillMenu::Collection) _collectPanel->CreateCollectionItems();
    else if (_skillMenu == SkillMenu::Pray) _prayPanel->RefreshPrayItem();
    else _listPanel->Show(Type(_skillMenu));

    bool canOnlyPassiveRise =
        !UserSkill->IsPossibleLevelUp(Type::Active) && UserSkill->IsPossibleLevelUp(Type::Passive);
    _activeRise->SetActive(!canOnlyPassiveRise);
    _passiveRise->SetActive(canOnlyPassiveRise);
}

void UI_SkillPopup::OpenSkillSpawnPopup() {
    if (!_spawnLock->RefuseIfLocked()) UI->ShowPopupUI<UI_SpawnPopup>()->SetOpenMenuNum(SpawnMenu::Skill);
}
