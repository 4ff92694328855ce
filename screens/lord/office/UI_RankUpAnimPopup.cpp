#include "screens/lord/office/UI_RankUpAnimPopup.h"

#include "battle/models/PlayerModel.h"
#include "core/res/SoundManager.h"
#include "core/util/NumberToString.h"
#include "engine/motion/particles.h"
#include "records/profile/UserData.h"
#include "screens/lord/UI_ThronePopup.h"
#include "tables/growth/HorseRank.h"
#include "tables/growth/Rank.h"

COMPONENT(UI_RankUpAnimPopup);

static string ChangeText(string_view before, string_view after) {
    return before.empty() ? string(after) : Text("<#CDB58A>{0}</color>  <sprite=sign-next>  {1}", before, after);
}

static string BonusText(string_view name, float share) { return Text("{0} +{1}%", name, ToFixed(share * 100, 0)); }

void UI_RankUpAnimPopup::SetModel(int rank) {
    auto prev = Chart::Rank->GetItem(rank - 1), now = Chart::Rank->GetItem(rank);
    _playerModel->ChangeModelByRankNum(rank);
    _nameText->text = ChangeText(prev->RankName, now->RankName);
    if (now->AbilCount > 0)
        AddChange(Text("장수 배치 +{0}", prev->PartnerBatch), Text("장수 배치 +{0}", now->PartnerBatch));
    auto bonus = [](string_view name, float share) {
        return Text("{0} +{1}%", name, Extension::ToMoneyStringCount(share * 100));
    };
    if (now->AbilCount > 1) AddChange(bonus("공격력", prev->AbiliValue), bonus("공격력", now->AbiliValue));
    if (now->AbilCount > 2) AddChange(bonus("체력", prev->AbiliValue), bonus("체력", now->AbiliValue));
}

void UI_RankUpAnimPopup::SetHorseModel(int officeRank) {
    auto prev = Chart::HorseRank->GetItem(UserData->HorseRank - 1),
         now = Chart::HorseRank->GetItem(UserData->HorseRank);
    _playerModel->ChangeModelByRankNum(officeRank);
    _nameText->text = ChangeText(prev->RankName == "무급" ? "" : prev->RankName, now->RankName);
    for (auto name : {"공격력 증폭", "체력 증폭"})
        AddChange(prev->AbilValue != 0 ? BonusText(name, prev->AbilValue) : "", BonusText(name, now->AbilValue));
}

void UI_RankUpAnimPopup::AddChange(string_view before, string_view after) {
    Label& line = _RankUpAnimStats.Add();
    line.text = ChangeText(before, Text("<#8FE8A8>{0}", after));
    line.object.alpha = 0;
}

Routine UI_RankUpAnimPopup::StartAnim() {
    _stage->scale = {0, 0, 1};
    _band->scale = {1, 0, 1};
    Tween::Scale(*_band, 1, 0.25f, {.realTime = true});
    co_await Tween::Scale(*_stage, 1, 0.45f, {.ease = Ease::OutBack, .realTime = true});
    StartEffect();
    backButton->SetActive(true);
    for (size_t line = 0; line < _RankUpAnimStats.size(); ++line)
        co_await Tween::Fade(_RankUpAnimStats[line].object, 1, 0.2f, {.realTime = true});
}

void UI_RankUpAnimPopup::StartEffect() {
    SoundManager::instance->PlaySound("SpecialSpawnSound");
    _particleSystem->Play();
    _playerModel->Play("victory");
}

void UI_RankUpAnimPopup::Update() { _halo->object.rotation -= 12 * Time::realDelta; }

void UI_RankUpAnimPopup::Clear() {
    if (auto* window = Object::FindAny<UI_ThronePopup>(false)) window->RefreshUI();
}
