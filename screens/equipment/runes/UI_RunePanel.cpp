#include "screens/equipment/runes/UI_RunePanel.h"

#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/util/NumberToString.h"
#include "core/util/StatText.h"
#include "engine/motion/particles.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "records/sums/SoleStat.h"
#include "screens/equipment/runes/UI_SoleBigSkillTree.layout.h"
#include "screens/equipment/runes/UI_SoleSmallSkillTree.layout.h"

using Rune = Chart::SoleStat::Item;

static int LevelOf(const Rune& rune) {
    auto* owned = UserEquipment->GetSoleRune(rune.ItemID);
    return owned ? owned->RuneLevel : 0;
}

static string LevelText(const Rune& rune) {
    int level = LevelOf(rune);
    return level >= rune.EnchantLevelMax ? "LV.Max" : Text("LV.{0}/{1}", level, rune.EnchantLevelMax);
}

class UI_SoleSmallSkillTree : public layout::UI_SoleSmallSkillTree {
public:
    void SetUI(const Rune& rune, int points, bool isChosen) {
        _frame->box.frame.name = "Frame_" + rune.Grade;
        _icon->sprite = {rune.RuneIconName};
        _levelText->text = LevelText(rune);
        _focusImage->SetActive(isChosen);
        float way = float(points - rune.NeedLevel) / float(std::max(rune.MaxLevel - rune.NeedLevel, 1));
        ShowArrow(*_leftArrow, rune.LeftArrow, way);
        ShowArrow(*_middleArrow, rune.MiddleArrow, way);
        ShowArrow(*_rightArrow, rune.RightArrow, way);
    }

private:
    static void ShowArrow(Image& arrow, bool isShown, float way) {
        arrow.SetActive(isShown);
        arrow.object.Children()[0]->Get<Image>()->fillAmount = std::clamp(way, 0.f, 1.f);
    }
};
COMPONENT(UI_SoleSmallSkillTree);

class UI_SoleBigSkillTree : public layout::UI_SoleBigSkillTree {};
COMPONENT(UI_SoleBigSkillTree);
COMPONENT(UI_RunePanel);

void UI_RunePanel::RefreshRuneItems() {
    Map<int, vector<const Rune*>> tiers;
    for (auto& rune : Chart::SoleStat->List()) tiers[rune.BigNum].push_back(&rune);

    int points = UserEquipment->GetTotalSolePoint();
    _bigSoleTreeList.Fill(tiers, [&](UI_SoleBigSkillTree& tier, auto& runes) {
        int needed = runes.second[0]->NeedLevel;
        tier._cover->SetActive(points < needed);
        tier._pointText->text = Text("유일 포인트 {0} 달성 시 해금", needed);
        tier._nodes.Fill(runes.second, [&](UI_SoleSmallSkillTree& node, const Rune* rune) {
            node.SetUI(*rune, points, rune->ItemID == _nowSelectStatID);
            if (rune->ItemID == _nowSelectStatID) _runeLevelUpFx = node._levelUpFx;
            node.click = {this, [this, id = rune->ItemID] { SelectSkillItem(id); }};
        });
    });
    if (_nowSelectStatID) SetDetailSkill();
}

void UI_RunePanel::SelectSkillItem(int statID) {
    if (!statID) return;
    _nowSelectStatID = statID;
    RefreshRuneItems();
    MoveToOnPosition();
}

void UI_RunePanel::MoveToOnPosition() {
    if (!_slide.IsRunning()) SlideTo(onPosition);
}

void UI_RunePanel::MoveToOffPosition() { SlideTo(offPosition); }

void UI_RunePanel::SlideTo(Vec3 position) {
    Tween::Stop(*_skillDetailObj);
    _slide = Tween::Move(*_skillDetailObj, position, transitionDuration, {.ease = Ease::Linear});
}

void UI_RunePanel::SetDetailSkill() {
    auto& rune = *Chart::SoleStat->GetItem(_nowSelectStatID);
    int level = LevelOf(rune);
    bool isMax = level >= rune.EnchantLevelMax;
    _runNameText->text = rune.RuneName;
    _runNameText->color = Define::GradeNameColorDict[rune.Grade];
    _DetailBackImage->box.frame.name = "Frame_" + rune.Grade;
    _runeImage->sprite = {rune.RuneIconName};
    _runLevelText->text = LevelText(rune);

    auto valueAt = [&](int at) {
        float value = at < 1 ? 0 : rune.StatValue + rune.StatLevelUpValue * float(at - 1);
        return Define::Util::GetStatValueString(rune.StatType, value, 1);
    };
    _runAbilText->text = Text("{0} +{1}", Define::StatStatTitle[rune.StatType], valueAt(level));
    if (!isMax) _runAbilText->text += Text(" <#00ff00>▶ +{0}</color>", valueAt(level + 1));

    float price = Chart::SoleStat->GetNeedLevelUpCount(rune.ItemID, level + 1);
    _levelUpButton->isOff = Goods::Owned(Goods::EnchantStone) < price;
    _levelUpButton->SetActive(Chart::SoleStat::GetIsOpenSoleRune(rune.ItemID) && !isMax);
    _runeLevelCountText->SetActive(!isMax);
    _runeLevelCountText->text = Text("<sprite={0}> x {1}", Goods::EnchantStone, Extension::ToMoneyStringCount(price));
    _runeLevelCountText->color = _levelUpButton->isOff ? Red : White;
}

void UI_RunePanel::LevelUpRune() {
    auto rune = Chart::SoleStat->GetItem(_nowSelectStatID);
    if (!rune) return;
    if (!Chart::SoleStat::GetIsOpenSoleRune(rune->ItemID)) return Announce("아직 해당 룬을 강화할 수 없습니다.");
    if (!UserEquipment->LevelUpRuneItem(_nowSelectStatID)) return;
    SoundManager::instance->PlaySound("LevelUpSound");
    _runeLevelUpFx->Play();
    RefreshRuneItems();
    _appendSoleLevelUpCount.Count();
}
