#include "scene/hud/skills/SkillSlots.h"

#include "battle/skills/PlayerCountrySkillManager.h"
#include "battle/skills/PlayerSkillManager.h"
#include "core/defs/Display.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "screens/shared/Windows.h"
#include "tables/growth/Rank.h"

COMPONENT(UI_StageSkillSlot);
COMPONENT(UI_StagePassiveSkillSlot);
COMPONENT(CountrySkillSlot);
COMPONENT(UI_StageBuffSkillSlot);

static void Follow(CoolingSkill& skill, Image& cover, auto show) {
    skill.OnChangeTimerBuffer += {&cover, show};
    show();
}

void UI_StageSkillSlot::SetSkillImage(SlottedSkill& skill, int neededRank) {
    bool isOpen = UserData->Rank >= neededRank, isMenuOpen = Windows::IsUnlocked("UI_SkillPopup");
    auto* row = isOpen ? skill.skillChartItem() : nullptr;
    offSkillSlotObj->SetActive(!isOpen);
    object.box.isGrey = !isOpen || !isMenuOpen;
    if (auto rank = Chart::Rank->GetItem(neededRank)) needRankText->text = rank->RankName;
    skillImage->sprite = row ? row->ItemSprite : Sprite{};
    SetGradeImage(row ? row->SkillGrade : "");
    _plus->SetActive(isOpen && !row);
    _alarmPoint->OnOffPointImage(isOpen && !row && isMenuOpen);
    Follow(skill, *coolTimeImage, [this, &skill, row] {
        float remaining = row ? skill.Remaining() : 0;
        coolTimeImage->fillAmount = remaining > 0 ? skill.RemainingShare() : 0;
        coolTimeText->text = remaining > 0 ? ToFixed(remaining, 1) : "";
    });
}

void UI_StagePassiveSkillSlot::SetGradeImage(string_view grade) {
    static const Map<string_view, Color> colors = {
        {"", Define::EmptyPassiveSkillGradeColor}, {"C", Define::SKILL_C_RANK_COLOR},
        {"B", Define::SKILL_B_RANK_COLOR},         {"A", Define::SKILL_A_RANK_COLOR},
        {"S", Define::SKILL_S_RANK_COLOR},         {"SS", Define::SKILL_SS_RANK_COLOR}};
    gradeImage->color = colors.Get(grade, gradeImage->color);
}

void CountrySkillSlot::Show(PlayerCountrySkill& skill, Define::PartnerCountryType country) {
    static constexpr string_view colours[] = {"azure", "jade", "cinnabar", "amethyst"};
    object.box.frame = {Text("slot-{0}", colours[int(country)])};
    SetActive(skill.IsOn);
    _sign->sprite = {Text("sign-{0}", Lower(ToText(country)))};
    Follow(skill, *coolTimeImage, [this, &skill] {
        bool isCooling = skill.Remaining() > 0;
        coolTimeImage->fillAmount = isCooling ? 1 - skill.RemainingShare() : 0;
        coolTimeText->text = isCooling ? std::to_string(int(skill.Remaining())) : "";
    });
}

void UI_StageBuffSkillSlot::Show(const BuffIcon& buff) {
    SkillBuffIcon->sprite = Chart::PlayerSkill->GetItem(buff.skillID)->ItemSprite;
    appendCountText->text = buff.count > 1 ? Text("x {0}", buff.count) : "";
    _start = buff.start;
    _duration = buff.duration;
    Update();
}

void UI_StageBuffSkillSlot::Update() {
    float passed = std::min(float(Time::now - _start), _duration);
    CoolTimeImage->fillAmount = _duration > 0 ? passed / _duration : 0;
    coolTimeText->text = passed < _duration ? std::to_string(int(_duration - passed)) : "";
}
