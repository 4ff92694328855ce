#include "screens/lord/growth/GrowthList.h"

#include "core/ui/widgets/ToggleButton.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "screens/lord/growth/GrowthRow.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"
#include "screens/shared/Attention.h"

COMPONENT(GrowthList);

static vector<Define::QuestType> QuestsOf(LordGrowth::Kind kind, int statID) {
    using enum Define::QuestType;
    using LordGrowth::Kind;
    if (kind == Kind::Training && statID == 1) return {TrainingAttack, UseGold};
    if (kind == Kind::Training && statID == 2) return {TrainingHp};
    if (kind == Kind::Training && statID == 3) return {TrainingHpRecovery};
    if (kind == Kind::Stat && statID == 1) return {StatAttack};
    if (kind == Kind::RankStat) return {RankUp};
    if (kind == Kind::Horse) return {HorseStat, HorseGradeC};
    if (kind == Kind::Friendly) return {FriendlyEnchant};
    return {};
}

void GrowthList::Bind(Binder& bind) {
    layout::GrowthList::Bind(bind);
    bind("kind", _kind);
    _toggleGroup->SetActive(LordGrowth::RulesOf(_kind).hasCounts);
}

void GrowthList::Init() {
    Action<> outdate{this, [this] { _isStale = true; }};
    UserData->HandleJustStatChange += outdate;
    if (_kind == LordGrowth::Kind::Friendly) UserPartner->OnPartnerFriendlyChange += outdate;
    UserData->HandleRankStatChange += outdate;
}

void GrowthList::Enabled() {
    RefreshUI();
    RevealFirstDot(*_scroll);
}

void GrowthList::Update() {
    if (_isStale) RefreshUI();
}

int GrowthList::LevelsPerStep() const { return _toggleGroup->Value<int>(); }

void GrowthList::SetLevelUpCount() {
    for (auto* row : _rows.InUse()) row->SetStatCount(LevelsPerStep());
}

void GrowthList::RefreshUI() {
    _isStale = false;
    auto& rules = LordGrowth::RulesOf(_kind);
    _rows.Fill(rules.ids(), [&](GrowthRow& row, int id) {
        row.SetUI(rules, id, LevelsPerStep());
        row.GetTutorialIndicatorObj().GetBelow<UI_TutorialIndicator>()->SetQuestTypes(QuestsOf(_kind, id));
        row.OnStep = {this, &GrowthList::OnStep};
    });
}

void GrowthList::OnStep(bool hasRisen) {
    _isStale = true;
    if (hasRisen) OnLevelUp();
}
