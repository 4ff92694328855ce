#include "screens/ads/UI_AdsBuffItem.h"

#include "core/Above.h"
#include "core/defs/Constants.h"
#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/util/NumberToString.h"
#include "core/util/TimeText.h"
#include "records/profile/UserData.h"
#include "screens/ads/RewardedAdManager.h"

COMPONENT(UI_AdsBuffItem);

using Constants::AdsMaxLevel, Constants::BuffTodayCount;

constexpr struct {
    string_view name, icon;
} looks[] = {{"공격력", "Attack"}, {"체력", "Hp"}, {"골드 획득량", "Gold"}, {"경험치 획득량", "Exp"}};

Sprite UI_AdsBuffItem::IconOf(AdsType type) { return {Text("AdsIcon_{0}", looks[int(type)].icon)}; }

bool UI_AdsBuffItem::IsFree() const { return UserData->GetAdsKillCount(_adsType) < 1; }

void UI_AdsBuffItem::SetUI() {
    bool isOn = UserData->GetIsAdsBuffOn(_adsType);
    int level = UserData->GetAdsBuffLevel(_adsType);
    _levelText->text = level < AdsMaxLevel ? Text("Lv.{0}", level) : "Lv.Max";
    _statAbilText->text =
        Text("{0} {1}% 상승", looks[int(_adsType)].name, ToFixed(UserData->GetAdsBuffStrength(_adsType) * 100, 0));
    _adsImage->sprite = IconOf(_adsType);
    _adsImage->object.box.isGrey = !isOn;
    _adsBackImage->box.frame.name = isOn ? "AdsBackOnImage" : "AdsBackOffImage";
    if (isOn && !_OnImageShiny->IsActive()) _OnImageShiny->Play();
    _OnImageShiny->SetActive(isOn);

    int left = std::max(0, BuffTodayCount - UserData->GetAdsBuffViewCount(_adsType));
    _remainAdsCountText->text = Text("오늘 남은 횟수 <#{0}>{1}/{2}", left ? "9CF0A8" : "FF8A78", left, BuffTodayCount);
    _remainAdsCountText->SetActive(!UserData->IsAdsPurchase);
    _adsButton->SetActive(!isOn && !IsFree());
    _freeButton->SetActive(!isOn && IsFree());
    _adsButton->isOff = _freeButton->isOff = left == 0;
    _adsTimeText->SetActive(isOn);
    if (UserData->IsAdsPurchase) _adsTimeText->text = "영구 적용";
    else if (isOn)
        _adsTimeText->text =
            Define::Util::GetTimeToStringExceptHour(UserData->GetAdsBuffRemainTime(_adsType), true) + " 남음";

    double kills = UserData->GetAdsKillCount(_adsType), need = double(UserData->GetNeedMonsterCount(_adsType));
    _expSlider->text = Text("{0} / {1}", Truncate<int64_t>(kills), Truncate<int64_t>(need));
    _expSlider->value = float(kills / need);
    _levelUpButton->SetActive(level < AdsMaxLevel);
    _levelUpButton->isOff = kills < need;
}

void UI_AdsBuffItem::OnHandleAdsButton() {
    if (UserData->GetAdsBuffViewCount(_adsType) >= BuffTodayCount) Announce("금일 맹세 사용 횟수를 초과하였습니다.");
    else if (IsFree()) SwitchOn();
    else RewardedAdManager::instance->ShowAds("", {this, &UI_AdsBuffItem::SwitchOn});
}

void UI_AdsBuffItem::SwitchOn() {
    if (UserData->GetIsAdsBuffOn(_adsType)) return;
    UserData->UpdateAdsOn(_adsType);
    if (_adsType == AdsType::ATTACK) Above::AddQuestValue(Define::QuestType::AdsAttack, 1);
    SetUI();
}

void UI_AdsBuffItem::OnHandleLevelUp() {
    if (UserData->GetAdsKillCount(_adsType) < double(UserData->GetNeedMonsterCount(_adsType)))
        return Announce("버프가 켜진 동안 적을 더 처치하세요.");
    UserData->UpdateTryAdsLevelUp(_adsType);
    SoundManager::instance->PlaySound("LevelUpSound");
    SetUI();
}
