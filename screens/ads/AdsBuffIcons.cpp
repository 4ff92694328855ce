#include "core/Above.h"
#include "records/profile/UserData.h"
#include "screens/ads/AdsBuffIcons.layout.h"
#include "screens/ads/UI_AdsBuffItem.h"
#include "screens/shared/Windows.h"

// Which of the ad buffs run. A touch opens their window.
class AdsBuffIcons : public layout::AdsBuffIcons {
public:
    void OpenAdsPopup() { Windows::Open("UI_AdsPopup"); }

private:
    void Started() override {
        Above::OnAdsBuffOn += {this, &AdsBuffIcons::SetAdsIcon};
        Above::OnAdsBuffOff += {this, &AdsBuffIcons::SetAdsIcon};
        SetAdsIcon();
    }

    void SetAdsIcon() {
        for (int i = 0; i < int(_icons.size()); ++i) {
            _icons[i]->sprite = UI_AdsBuffItem::IconOf(AdsType(i));
            _icons[i]->object.box.isGrey = !UserData->GetIsAdsBuffOn(AdsType(i));
        }
    }
};
COMPONENT(AdsBuffIcons);
