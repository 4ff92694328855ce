#include "screens/skill/UI_SkillCollectPanel.h"

#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/StatText.h"
#include "records/skill/UserSkill.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/skill/SkillCards.h"

class UI_SkillCollectItem : public layout::UI_SkillCollectItem {
public:
    void RefreshCollectItem(const Chart::PlayerSkillCollection::Item& item) {
        _itemID = item.ItemID;
        object.name = Text("Collection{0}", _itemID);
        int level = UserSkill->SkillCollectLevel.Get(_itemID);
        bool isAtTop = level >= item.MaxLevel;
        statLevelText->text = Text("LV.{0} {1}", isAtTop ? "MAX" : std::to_string(level), item.CollectionName);
        auto bonus = [&](int at) { return Define::Util::GetStatValueString(item.AbilType, item.GetValue(at), 2); };
        statAbilNameText->text = Text("{0} +{1}", Define::StatStatTitle[item.AbilType], bonus(level));
        if (!isAtTop) statAbilNameText->text += Text(" <#1D7A62>▶ +{0}", bonus(level + 1));

        _collectSkillItems.Fill(item.NeedSkillID, [&](SkillCard& member, int skillID) {
            member.SetSkill(skillID);
            int reached = UserSkill->GetSkillLevel(skillID);
            member._lockPanel->SetActive(!isAtTop && reached <= level);
            member._levelText->text =
                !reached  ? "<#ff0000>Lv.0/1"
                : isAtTop ? "<#00ff00>LV.MAX"
                          : Text("<#{0}>LV.{1}/{2}", reached > level ? "ffffff" : "ff0000", reached, level + 1);
        });
        _doneImage->SetActive(isAtTop);
        levelUpButton->SetActive(!isAtTop);
        levelUpButton->isOff = !UserSkill->IsPossibleLevelUpSkillCollect(item);
        _levelAlarmButton->OnOffPointImage(!levelUpButton->isOff);
    }

    Object& GetButtonObj() const { return levelUpButton->object; }

    void LevelUpSkillCollection() {
        if (!UserSkill->LevelUpSkillCollect(*Chart::PlayerSkillCollection->GetItem(_itemID))) return;
        SoundManager::instance->PlaySound("LevelUpSound");
        for (auto* member : _collectSkillItems.InUse()) Tween::Punch(member->object);
    }

private:
    int _itemID = 0;
};
COMPONENT(UI_SkillCollectItem);
COMPONENT(UI_SkillCollectPanel);

void UI_SkillCollectPanel::CreateCollectionItems() {
    bool hasHand = false;  // on the first one that can rise
    _uiSkillCollects.Fill(Chart::PlayerSkillCollection->List(), [&](UI_SkillCollectItem& row, auto& item) {
        row.RefreshCollectItem(item);
        bool leads = !row.levelUpButton->isOff && !std::exchange(hasHand, true);
        row.GetButtonObj().GetBelow<UI_TutorialIndicator>()->SetActive(leads);
    });
}
