#include "screens/skill/UI_SkillPrayPanel.h"

#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "core/ui/widgets/EnchantButton.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "core/util/StatText.h"
#include "engine/motion/particles.h"
#include "records/skill/UserSkill.h"
#include "records/sums/SkillPrayNeed.h"
#include "screens/lord/parts/LordNiche.h"
#include "screens/skill/SkillCards.h"
#include "tables/draws/SkillPrayRandom.h"
#include "tables/skills/SkillPrayNeed.h"

constexpr int saveCount = 5;

class UI_PraySkillItem : public layout::UI_PraySkillItem {
public:
    string _itemGrade;

    void SetUI(const string& grade, bool isChosen) {
        _itemGrade = grade;
        object.name = "Pray" + grade;
        _frame->box.frame = {"Frame_" + grade};
        _gradeImage->sprite = {"PrayImage_" + grade};
        ShowGrade(*_gradeText, grade);
        _countText->text = Text("잔여 스킬 : {0}", UserSkill->GetRemainSkillCountByGrade(grade));
        _praySelectedImage->SetActive(isChosen);
        _alarmPoint->OnOffPointImage(SkillBook::CanOffer(grade));
    }
};
COMPONENT(UI_PraySkillItem);
COMPONENT(UI_SkillPrayPanel);

// Those of which there are skills.
static vector<string> OfferedGrades() {
    vector<string> grades;
    for (auto& terms : Chart::SkillPrayRandom->List())
        if (Any(Chart::PlayerSkill->List(), [&](auto& skill) { return skill.SkillGrade == terms.SkillGrade; }))
            grades.push_back(terms.SkillGrade);
    return grades;
}

void UI_SkillPrayPanel::Created() {
    _skillPrayLevelUpButton->_titleText->text = "봉헌";
    _skillPrayLevelUpButton->EnchantEndAction = {this, &UI_SkillPrayPanel::Offer};
    _skillPrayLevelUpButton->HoldEndAction = {this, [this] {
        _isOffering = false;
        if (appendSaveCount.Unsaved() > saveCount) appendSaveCount.Save();
    }};
}

void UI_SkillPrayPanel::Enabled() { _niche->Dress(); }

void UI_SkillPrayPanel::SetPraySkillUI(string grade) {
    _grade = std::move(grade);
    RefreshPrayItem();
}

void UI_SkillPrayPanel::RefreshPrayItem() {
    auto grades = OfferedGrades();
    if (_grade.empty()) _grade = grades.at(0);
    _praySkills.Fill(grades, [this](auto& cell, auto& grade) { cell.SetUI(grade, grade == _grade); });

    constexpr auto stat = Define::StatType::SkillDamageAmpli;
    auto& levels = *Chart::SkillPrayNeed;
    int64_t total = UserSkill->NowPrayPoint, progress = levels.GetPrayNowPoint(total);
    int level = levels.GetPrayLevelByPoint(total);
    auto next = levels.GetItemByPoint(total);
    _niche->_nameText->text = Text("봉헌 레벨 : {0}", next ? std::to_string(level) : "MAX");
    _skillPrayAbilTitle->text = Define::StatStatTitle[stat];
    float value = Chart::SkillPrayNeed::GetNowAbilValue();
    _skillPrayAbilText->text = "+" + Define::Util::GetStatValueString(stat, value, 1);
    auto bonus = [](float share) {
        return Text("{0} +{1}", Define::StatStatTitle[stat], Define::Util::GetStatValueString(stat, share, 1));
    };
    _bonusText->text = bonus(value) + (next ? " <#1D7A62>▶ " + bonus(Chart::SkillPrayNeed::GetNextAbilValue()) : "");

    _progress->SetActive(bool(next));
    _offering->SetActive(bool(next));
    _topText->SetActive(!next);
    if (!next) return;
    int need = next->NeedTotalPoint;
    _skillPrayNeedText->text = Text("다음 레벨까지 {0} 포인트 필요 ( {1} / {2} )", need - progress, progress, need);
    if (float share = float(progress) / float(need); !_isOffering) prayBar->value = share;
    else if (share != prayBar->value) prayBar->MoveTo(share);
    auto& terms = *Chart::SkillPrayRandom->GetItem(_grade);
    _skillPrayPointText->text = Text("봉헌 시 {0}~{1} 포인트 상승", terms.MinCount, terms.MaxCount);
    _skillPrayLevelUpButton->_possibleEnchant = SkillBook::CanOffer(_grade);
    _skillPrayLevelUpButton->SetButtonUI({"PrayImage_" + _grade}, terms.ConsumeCount);
    _skillPrayLevelUpButton->_needItemCount->text = Text("x {0}", terms.ConsumeCount);
}

void UI_SkillPrayPanel::Offer() {
    _isOffering = true;
    appendSaveCount.Count();  // before the last offering hides the button, which ends its hold
    auto points = SkillBook::Offer(_grade);
    if (!points) return;
    SoundManager::instance->PlaySound("LevelUpSound");
    _niche->StartLevelUpParticle();
    for (auto* cell : _praySkills.InUse())
        if (cell->_itemGrade == _grade) cell->_prayParticleSystem->Play();
    FloatUp(*points);
}

void UI_SkillPrayPanel::FloatUp(int points) {
    Object& number = _damageNumber->object;
    _damageNumber->text = Text("+{0}", points);
    Tween::Stop(number);
    number.position = {0, 80, 0};
    number.alpha = 1;
    Tween::Move(number, {0, 150, 0}, 0.6f);
    Tween::Fade(number, 0, 0.3f, {.delay = 0.3f});
}
