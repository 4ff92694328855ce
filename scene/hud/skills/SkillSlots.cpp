#include "scene/hud/skills/SkillSlots.h"

#include "battle/skills/PlayerCountrySkillManager.h"
#include "battle/skills/PlayerSkillManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "core/util/NumberToString.h"
#include "records/profile/UserData.h"
#include "tables/growth/Rank.h"

COMPONENT(UI_StageSkillSlot);
COMPONENT(CountrySkillSlot);
COMPONENT(UI_StageBuffSkillSlot);

static void FollowCoolTime(CoolingSkill& skill, bool isShown, Image& cover, Label& time, int decimals) {
    auto show = [&skill, isShown, &cover, &time, decimals] {
        float remaining = isShown ? skill.Remaining() : 0;
        cover.fillAmount = remaining > 0 ? skill.RemainingShare() : 0;
        time.text = remaining > 0 ? ToFixed(remaining, decimals) : "";
    };
    skill.OnChangeTimerBuffer += {&cover, show};
    show();
}

void UI_StageSkillSlot::Show(SlottedSkill& skill, int neededRank, bool hasSpareSkill) {
    bool isOpen = UserData->Rank >= neededRank;
    auto* row = isOpen ? skill.skillChartItem() : nullptr;
    offSkillSlotObj->SetActive(!isOpen);
    object.alpha = isOpen ? 1 : 0.65f;
    if (auto rank = Chart::Rank->GetItem(neededRank)) needRankText->text = rank->RankName;
    skillImage->sprite = row ? row->ItemSprite : Sprite{};
    _plus->SetActive(isOpen && !row);
    _alarmPoint->OnOffPointImage(isOpen && !row && hasSpareSkill);
    FollowCoolTime(skill, row, *coolTimeImage, *coolTimeText, 1);
}

void CountrySkillSlot::Show(PlayerCountrySkill& skill, Define::PartnerCountryType country) {
    static constexpr string_view colours[] = {"azure", "jade", "cinnabar", "amethyst"};
    object.box.frame = {Text("slot-{0}", colours[int(country)])};
    SetActive(skill.IsOn);
    _sign->sprite = {Text("sign-{0}", Lower(ToText(country)))};
    FollowCoolTime(skill, skill.IsOn, *coolTimeImage, *coolTimeText, 0);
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
