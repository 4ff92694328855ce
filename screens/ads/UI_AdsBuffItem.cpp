#include "screens/ads/UI_AdsBuffItem.h"

#include "battle/actors/EnemyManager.h"
#include "core/Above.h"
#include "core/defs/Constants.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "records/profile/AdsBuffManager.h"
#include "records/profile/UserData.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"

class UI_AdsPopup;
COMPONENT(UI_AdsBuffItem);

using Constants::AdsMaxLevel, Constants::BuffTodayCount;

constexpr struct {
    string_view name, icon;
} looks[] = {{"공격력", "Attack"}, {"체력", "Hp"}, {"골드 획득량", "Gold"}, {"경험치 획득량", "Exp"}};

Sprite UI_AdsBuffItem::IconOf(AdsType type) { return {Text("AdsIcon_{0}", looks[int(type)].icon)}; }

bool UI_AdsBuffItem::IsFree() const { return UserData->GetAdsKillCount(_adsType) < 1; }

void UI_AdsBuffItem::Created() {
    AdsBuffManager::instance->OnRefresh += {this, &UI_AdsBuffItem::SetUI};
    AdsBuffManager::instance->OffAdsBuff += {this, &UI_AdsBuffItem::RefreshUI};
    EnemyManager::instance->HandleNormalEnemyDieAction += {this, [this] {
        if (IsActive()) UpdateMonsterCount();
    }};
}

void UI_AdsBuffItem::Started() {
    for (auto& pointer : {_adsPointer, _freePointer}) pointer->SetActive(_adsType == AdsType::ATTACK);
}

void UI_AdsBuffItem::RefreshUI(AdsType adsType) {
    if (adsType == _adsType) SetUI();
}

void UI_AdsBuffItem::SetUI() {
    bool isOn = UserData->GetIsAdsBuffOn(_adsType);
    int level = UserData->GetAdsBuffLevel(_adsType);
    _levelText->text = level < AdsMaxLevel ? Text("Lv.{0}", level) : "Lv.Max";
    _statAbilText->text =
        Text("{0} {1}% 상승", looks[int(_adsType)].name, ToFixed(UserData->GetAdsBuffAbilValue(_adsType) * 100, 0));
    _adsImage->sprite = IconOf(_adsType);
    _adsImage->object.box.isGrey = !isOn;
    _adsBackImage->box.frame.name = isOn ? "AdsBackOnImage" : "AdsBackOffImage";
    if (isOn && !_OnImageShiny->IsActive()) _OnImageShiny->Play();
    _OnImageShiny->SetActive(isOn);

    int left = std::max(0, BuffTodayCount - UserData->GetAdsBuffViewCount(_adsType));
    _remainAdsCountText->text = Text("오늘 남은 횟수 <#{0}>{1}/{2}", left ? "00FF00" : "FF0000", left, BuffTodayCount);
    _adsButton->SetActive(!isOn && !IsFree());
    _freeButton->SetActive(!isOn && IsFree());
    _adsTimeText->SetActive(isOn);
    _levelUpButton->SetActive(level < AdsMaxLevel);
    ShowRemainTime();
    UpdateMonsterCount();
}

void UI_AdsBuffItem::ShowRemainTime() {
    double left = UserData->GetAdsBuffRemainTime(_adsType);
    _adsTimeText->text = UserData->IsAdsPurchase ? "영구 적용"
                         : left > 0              ? Define::Util::GetTimeToString(left, true) + " 남음"
                                                 : "종료 예정";
}

Routine UI_AdsBuffItem::CountDownInMinutes() {
    for (;; co_await Seconds(1)) {
        int left = std::max(0, Truncate<int>(UserData->GetAdsBuffRemainTime(_adsType)));
        _adsTimeText->text =
            UserData->IsAdsPurchase ? "버프 영구 적용" : Text("{0}분 {1}초 남음", left / 60, left % 60);
        if (UserData->IsAdsPurchase || left == 0) co_return;
    }
}

void UI_AdsBuffItem::UpdateMonsterCount() {
    double kills = UserData->GetAdsKillCount(_adsType), need = double(UserData->GetNeedMonsterCount(_adsType));
    _expSlider->text = Text("{0} / {1}", Truncate<int64_t>(kills), Truncate<int64_t>(need));
    _expSlider->value = float(kills / need);
    _levelUpButton->isOff = kills < need;
}

void UI_AdsBuffItem::OnHandleAdsButton() {
    if (UserData->IsAdsPurchase) return;
    if (UserData->GetAdsBuffViewCount(_adsType) >= BuffTodayCount)
        return Announce("금일 맹세 사용 횟수를 초과하였습니다.");
    bool isJustOn = UserData->GetAdsBuffRemainTime(_adsType) > Constants::BuffAdsSecondTime - 1;
    if (isJustOn) return;
    if (IsFree()) SwitchOn();
    else RewardedAdManager::instance->ShowAds("", {this, &UI_AdsBuffItem::SwitchOn});
}

void UI_AdsBuffItem::SwitchOn() {
    UserData->UpdateAdsOn(_adsType);
    if (!object.IsActive()) UI->ShowPopupUI<UI_AdsPopup>();
    SetUI();
    if (_adsType == AdsType::ATTACK) Above::AddQuestValue(Define::QuestType::AdsAttack, 1);
}

void UI_AdsBuffItem::OnHandleLevelUp() {
    if (UserData->GetAdsKillCount(_adsType) < double(UserData->GetNeedMonsterCount(_adsType))) return;
    UserData->UpdateTryAdsLevelUp(_adsType);
    SetUI();
}
