#include "social/guild/windows/UI_GuildDGPanel.layout.h"

#include "battle/models/EnemyModel.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/stage/StageManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "records/account/UserServerData.h"
#include "records/skill/UserSkill.h"
#include "social/guild/GuildManager.h"
#include "tables/dungeons/DG02.h"
#include "tables/skills/PlayerSkill.h"
#include "tables/stages/Enemy.h"

class UI_GuildRankRewardPopup;

class RaidSkill : public layout::RaidSkill {
public:
    void Show(int skillID) {
        auto row = Chart::PlayerSkill->GetItem(skillID);
        object.box.frame = {row ? "Frame_" + row->SkillGrade : "card"};
        _skillImage->SetActive(bool(row));
        if (row) _skillImage->sprite = row->ItemSprite;
    }
};
COMPONENT(RaidSkill);

// The way into the guild raid.
class UI_GuildDGPanel : public layout::UI_GuildDGPanel {
public:
    void RefreshUI() override {
        SetButtonUI();
        int page = UserSkill->NowSkillSlot;
        ShowSkills(_activeSkills, UserSkill->GetActiveSkillSlot(page));
        ShowSkills(_passiveSkills, UserSkill->GetPassiveSkillSlot(page));
    }

    void OpenRewardPopup() { UI->ShowPopupNewUI<UI_GuildRankRewardPopup>(); }

    Routine OnEnterDG() {
        if (!co_await GuildManager::instance->MayEnterRaid()) co_return;
        StageManager::instance->WaitChangeDG(StageType::GUILD_DG01, 0);
        UI->CloseAllPopupUI();
    }

private:
    void Init() override {
        PlayerSkillManager::instance->OnChangeSkill += {this, &UI_GuildDGPanel::RefreshUI};
        int boss = Chart::DG02->GetItem(StageType::GUILD_DG01)->MonsterList.at(0);
        _bossModel->InitModel(boss);
        _bossNameText->text = Chart::Enemy->GetItem(boss)->EnemyName;
        _rewardItem->SetItem(Chart::GuildContent->GetItem(GuildManager::Content::GuildDG)->GetItem, 0);
        _rewardItem->SetZeroText();
    }

    void SetButtonUI() {
        bool isOpen = UserServerData->IsOkNowJoinGuildDG(), isLeft = UserServerData->IsOkTodayJoinGuildDG();
        _openButton->isOff = !isOpen || !isLeft;
        _enterText->text = !isOpen ? "06:00부터 입장할 수 있습니다" : isLeft ? "참여 가능 (1/1)" : "참여 가능 (0/1)";
        _enterText->color = isOpen && !isLeft ? Red : White;
    }

    static void ShowSkills(Cells<RaidSkill>& cells, const vector<int>* slots) {
        cells.FillSome(BackendData::GameData::UserSkill::SlotCount, [&](RaidSkill& cell, int slot) {
            cell.Show(slots && slot < std::ssize(*slots) ? (*slots)[slot] : 0);
        });
    }
};
COMPONENT(UI_GuildDGPanel);
