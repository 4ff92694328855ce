#include "services/Ads.h"

#include "services/Settings.h"
#include "services/kits/Ads.layout.h"
#include "services/kits/Kit.h"

using Embedded::Kit, Embedded::Step;

// Stands where an ad network would show its film.
class AdPlaceholder : public layout::AdPlaceholder {
public:
    void Dismiss() override {
        Close();
        Ads::OnClosed();
    }

private:
    void Update() override;
    double _watched = 0;
    int _secondsShown = -1;
};
COMPONENT(AdPlaceholder);

namespace {

struct AdKit : Owner {
    bool isLoaded = false;
    Routine opening;
    Ref<AdPlaceholder> window;

    Later<bool> Start() {
        Json values = Json::Record({{"testDevice", Settings::GetString("adTestDevice")}});
        co_return (co_await Step("Ads.Start", values)).IsSuccess();
    }
    Later<bool> Load() {
        Json values =
            Json::Record({{"unit", Settings::GetString("adUnit")}, {"keyword", Settings::GetString("adKeyword")}});
        bool isSuccess = (co_await Step("Ads.Load", values)).IsSuccess();
        isLoaded |= isSuccess;
        co_return isSuccess;
    }
    bool CanShow() const { return isLoaded && !opening.IsRunning() && !(window && window->IsActive()); }
    Routine Show(bool isReady) {
        Reply reply = co_await Step("Ads.Show");
        if (!isReady || !reply.IsSuccess())
            co_return Ads::OnFailedToShow(isReady ? reply.ToString() : "no ad is ready");
        window = KitWindow::Open<AdPlaceholder>();
        Ads::OnOpened();
    }
};

}

void AdPlaceholder::Update() {
    constexpr double length = 5;
    if (_watched >= length) return;
    _watched = std::min(_watched + Time::realDelta, length);
    adProgress->value = float(_watched / length);
    int left = int(std::ceil(length - _watched));
    if (std::exchange(_secondsShown, left) == left) return;
    adStateText->text = left > 0 ? Text("보상까지 {0}초", left) : "이제 닫으면 보상을 받습니다";
    if (left > 0) return;
    Kit<AdKit>().isLoaded = false;
    Ads::OnEarned();
}

Later<bool> Ads::Start() { return Kit<AdKit>().Start(); }
Later<bool> Ads::Load() { return Kit<AdKit>().Load(); }
bool Ads::CanShow() { return Kit<AdKit>().CanShow(); }

void Ads::Show() {
    bool isReady = CanShow();
    Routine opening = Kit<AdKit>().Show(isReady);
    if (isReady) Kit<AdKit>().opening = opening;
}
