/*
 * Draws the guild's skills as rows of cells, with a detail box for the chosen one. A click stores
 * the skill's id and runs RefreshUI, which redraws the whole tree and then the detail from MyGuild
 * and the skill table. Raising and resetting are handed to GuildManager; the panel itself changes
 * no guild data. The helpers below read the guild without a null check, so the player must be in a
 * guild while this is drawn.
 */
#include "social/guild/windows/UI_GuildSkillPanel.layout.h"

#include "core/defs/Display.h"
#include "core/util/StatText.h"
#include "records/guild/MyGuild.h"
#include "screens/quests/guide/Gleam.h"
#include "social/guild/GuildManager.h"
#include "social/guild/windows/GuildLooks.h"
#include "tables/guild/GuildSkill.h"

using Skill = Chart::GuildSkill::Item;

static int LevelOf(const Skill& skill) { return MyGuild->GetGuildItem()->GetSkillLevel(skill.SkillID); }

// Whether the skill may be raised as far as the guild's other skills go. The master's role and the
// points are not asked here.
static bool IsOpen(const Skill& skill) {
    return Chart::GuildSkill->IsAbleSkillLevelUp(skill.SkillID, &MyGuild->GetGuildItem()->skillList);
}

// Drives both gleams, the one on the cell and the one on the enchant button, so that they agree.
static bool CanRaise(const Skill& skill) {
    return MyGuild->IsMaster() && MyGuild->GetGuildItem()->CanRaiseSkill(skill.SkillID);
}

// The bonus grows in a straight line: an AbilValue of 0.5 at level 4 gives 2. Level 1 therefore
// gives the gain per level.
static string BonusOf(const Skill& skill, int level) {
    return Define::Util::GetStatValueString(skill.StatType, skill.AbilValue * float(level));
}

// Joins the names of the needed skills with commas. An id that the table does not know is left
// out, and the one NeedLevel stands for all of them.
static string NeedsOf(const Skill& skill) {
    string names;
    for (int id : skill.NeedIDs)
        if (auto need = Chart::GuildSkill->GetItem(id)) names += (names.empty() ? "" : ", ") + need->SkillName;
    return Text("{0} Lv {1} 달성 시\n강화할 수 있습니다.", names, skill.NeedLevel);
}

class SkillArrow : public layout::SkillArrow {
public:
    void Show(bool isThere, float share) {
        SetActive(isThere);
        _fillImage->fillAmount = share;
    }
};
COMPONENT(SkillArrow);

class UI_GuildSmallSkillTree : public layout::UI_GuildSmallSkillTree {
public:
    // There is one focus image for the whole tree. It is moved into the chosen cell, which takes
    // it away from the cell chosen before.
    void SelectFocusItem(Object& focus) {
        focus.SetParent(_parent);
        focus.SetActive(true);
    }

    void SetUI(const Skill& skill) {
        int level = LevelOf(skill);
        _nameText->text = skill.SkillName;
        _skillLevelText->text = level < skill.MaxLevel ? Text("LV {0}/{1}", level, skill.MaxLevel) : "LV.Max";
        _skillImage->sprite = {skill.ImageName};
        _skillImage->color = IsOpen(skill) ? Color() : Define::ButtonDisableColor;
        _lockImage->SetActive(!IsOpen(skill));
        _gleam->Show(CanRaise(skill));
        // Both sides are cast, since whole numbers would give 0 until the last level. Level 3 of
        // 10 fills the arrows to 0.3.
        float share = float(level) / float(skill.MaxLevel);
        leftArrow->Show(skill.LeftArrow, share);
        middleArrow->Show(skill.MiddleArrow, share);
        rightArrow->Show(skill.RightArrow, share);
    }
};
COMPONENT(UI_GuildSmallSkillTree);

class UI_GuildBigSkillTree : public layout::UI_GuildBigSkillTree {};
COMPONENT(UI_GuildBigSkillTree);

// The guild's skill tree, a row for each tier. Every member may look; the master spends the points.
class UI_GuildSkillPanel : public layout::UI_GuildSkillPanel {
public:
    void RefreshUI() override {
        auto& guild = *MyGuild->GetGuildItem();
        _guildSkillPointText->text = Text("{0} / {1}", guild.GetSkillPoints(), guild.level);
        _skillRefreshButton->SetActive(MyGuild->IsMaster());
        _skillRefreshButton->isOff = GuildManager::IsUsedUp(GuildManager::Content::SkillRefresh);

        // Groups the table's skills by BigNum, in table order within a tier. The map holds
        // pointers to the table's own rows, not copies.
        Map<int, vector<const Skill*>> tiers;
        for (auto& skill : Chart::GuildSkill->List()) tiers[skill.BigNum].push_back(&skill);
        _bigSkillTree.Fill(tiers, [this](UI_GuildBigSkillTree& row, auto& tier) {
            row._skills.Fill(tier.second, [this](UI_GuildSmallSkillTree& cell, const Skill* skill) {
                cell.SetUI(*skill);
                if (skill->SkillID == _nowSelectSkillID) cell.SelectFocusItem(*_focusImage);
                // The id is captured by value, because the click comes long after this loop has
                // ended.
                cell._skillButton->click = {this, [this, id = skill->SkillID] { SelectSkillItem(id); }};
            });
        });
        // Until a skill is chosen the id is 0, and the detail is left alone if the table has no
        // such row.
        if (auto skill = Chart::GuildSkill->GetItem(_nowSelectSkillID)) SetDetailSkill(*skill);
    }

    void LevelUpButton() { GuildManager::instance->RaiseSkill(_nowSelectSkillID); }
    void OnSkillRefresh() { GuildManager::instance->ResetSkills(); }

    void MoveToOnPosition() {
        // The optional stays set after the move has ended, so a later choice changes the text but
        // does not start the slide again.
        if (!_slide) _slide = MoveUI(onPosition);
    }
    void MoveToOffPosition() {
        // The running move is stopped first, or two moves would pull the same object in different
        // directions.
        Tween::Stop(*_skillDetailObj);
        _slide = MoveUI(offPosition);
    }

private:
    static constexpr Vec2 onPosition{0, -50}, offPosition{0, -300};
    static constexpr float transitionDuration = 0.02f;

    Routine MoveUI(Vec2 target) {
        return Tween::Move(*_skillDetailObj, Vec3(target), transitionDuration, {.ease = Ease::Linear});
    }

    void SelectSkillItem(int skillID) {
        // The id must be stored before RefreshUI, which reads it to place the focus image and to
        // fill the detail.
        _nowSelectSkillID = skillID;
        _invitation->SetActive(false);
        _skillDetailObj->SetActive(true);
        RefreshUI();
        MoveToOnPosition();
    }

    void SetDetailSkill(const Skill& skill) {
        int level = LevelOf(skill);
        bool isMax = level >= skill.MaxLevel;
        _skillNameText->text = skill.SkillName;
        _skillLevelText->text = isMax ? "Lv.Max" : Text("Lv {0}/{1}", level, skill.MaxLevel);
        _skillImage->sprite = {skill.ImageName};
        _skillDetailText->text =
            Text("{0} <#00ff00>+{1}</color>", Define::StatStatTitle[skill.StatType], BonusOf(skill, level));
        _nextText->text = Text("레벨마다 +{0}", BonusOf(skill, 1));

        // The first reason that holds is told: the top level, then missing skills, then not being
        // master. A member looking at a closed skill thus reads what it needs, not who may raise
        // it.
        _hintText->text = isMax                  ? "최대 레벨을 달성했습니다."
                          : !IsOpen(skill)       ? NeedsOf(skill)
                          : !MyGuild->IsMaster() ? "길드 스킬은 대장이 강화합니다."
                                                 : "";
        _hintText->SetActive(!_hintText->text.empty());
        // An empty hint means that nothing stands in the way but perhaps the price, so the button
        // takes the hint's place.
        _skillEnchantButton->SetActive(_hintText->text.empty());
        _enchantGleam->Show(CanRaise(skill));
        // Too few points do not hide the button. The last argument tells ShowPrice that the price
        // cannot be paid.
        GuildLooks::ShowPrice(*_skillEnchantButton, "강화", "sign-star", skill.NeedSkillPoint,
                              MyGuild->GetGuildItem()->GetSkillPoints() < skill.NeedSkillPoint);
    }

    int _nowSelectSkillID = 0;      // 0: none yet
    std::optional<Routine> _slide;  // only the first choice slides the detail in
};
COMPONENT(UI_GuildSkillPanel);
