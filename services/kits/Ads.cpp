#include "services/Ads.h"

#include "engine/device/device.h"
#include "services/kits/Ads.layout.h"
#include "services/kits/Kit.h"

using Ads::Format;
using Embedded::Kit, Embedded::Step;

// Stands where an ad network would show its film.
class AdPlaceholder : public layout::AdPlaceholder {
public:
    Format format{};

    void Follow() { Ads::OnClick(format); }
    void Dismiss() override {
        Close();
        Ads::OnClosed(format);
    }

private:
    void Update() override;
    double _watched = 0;
    int _secondsShown = -1;
};
COMPONENT(AdPlaceholder);

class AdBanner : public layout::AdBanner {
    void Clicked() override {
        Ads::OnClick(Format::Banner);
        Ads::Show(Format::Banner);
    }
};
COMPONENT(AdBanner);

class AdInspector : public layout::AdInspector {};
COMPONENT(AdInspector);

class AdConsent : public layout::AdConsent {
public:
    void Decide(bool agrees) {
        Prefs::SetInt("PersonalizedAds", agrees);
        Close();
    }
};
COMPONENT(AdConsent);

namespace {

bool IsRewarded(Format format) { return format == Format::RewardedInterstitial || format == Format::Rewarded; }

void CountImpression(Format format) {
    Ads::OnImpression(format);
    Ads::OnPaid(format, "KRW", 0);
}

struct AdKit : Owner {
    vector<Format> loaded;
    Routine opening;
    Ref<AdPlaceholder> window;
    Ref<AdBanner> banner;

    Later<bool> Start(Json values) {
        Device::OnPause += {this, [](bool isPaused) {
            Ads::OnAppStateChanged(isPaused ? Ads::AppState::Background : Ads::AppState::Foreground);
        }};
        co_return (co_await Step("Ads.Start", values)).IsSuccess();
    }

    Later<string> Load(Format format, Json values) {
        Reply reply = co_await Step("Ads.Load", values);
        if (!reply.IsSuccess()) co_return reply.ToString();
        if (!Ads::IsLoaded(format)) loaded.push_back(format);
        if (format == Format::Banner && !banner) {
            constexpr int belowKitWindows = 9'999;
            banner = Make<AdBanner>(&Make("screen", &KeptRoot()));
            banner->object.Parent()->Add<Canvas>().order = belowKitWindows;
            CountImpression(format);
        }
        co_return string();
    }

    Routine Show(Format format, bool isReady) {
        Reply reply = co_await Step("Ads.Show");
        if (!isReady || !reply.IsSuccess())
            co_return Ads::OnFailedToShow(format, isReady ? reply.ToString() : "no ad is ready");
        window = KitWindow::Open<AdPlaceholder>();
        window->format = format;
        window->adReward->SetActive(IsRewarded(format));
        Ads::OnOpened(format);
        if (format == Format::Banner) co_return;
        if (!IsRewarded(format)) std::erase(loaded, format);
        CountImpression(format);
    }

    Later<string> OpenInspector() {
        Reply reply = co_await Step("Ads.OpenInspector");
        if (!reply.IsSuccess()) co_return reply.ToString();
        string& list = KitWindow::Open<AdInspector>()->adsHeldText->text;
        list = Text("불러온 광고 {0}개", loaded.size());
        for (Format format : loaded) list += Text("\n{0}", ToText(format));
        co_return string();
    }
};

}

void AdPlaceholder::Update() {
    constexpr double length = 5;
    if (!IsRewarded(format) || _watched >= length) return;
    _watched = std::min(_watched + Time::realDelta, length);
    adProgress->value = float(_watched / length);
    int left = int(std::ceil(length - _watched));
    if (std::exchange(_secondsShown, left) == left) return;
    adStateText->text = left > 0 ? Text("보상까지 {0}초", left) : "이제 닫으면 보상을 받습니다";
    if (left > 0) return;
    Ads::Destroy(format);
    Ads::OnEarned(format);
}

Later<bool> Ads::Start(const Configuration& configuration) {
    return Kit<AdKit>().Start(Json::Record({{"pausesApp", configuration.pausesApp},
                                            {"childDirected", configuration.childDirected},
                                            {"testDevices", Write(configuration.testDevices)}}));
}

Later<string> Ads::Load(Format format, string_view unit, string_view keyword) {
    return Kit<AdKit>().Load(format, Json::Record({{"format", ToText(format)}, {"unit", unit}, {"keyword", keyword}}));
}

bool Ads::IsLoaded(Format format) { return std::ranges::count(Kit<AdKit>().loaded, format) > 0; }

bool Ads::CanShow(Format format) {
    AdKit& kit = Kit<AdKit>();
    return IsLoaded(format) && !kit.opening.IsRunning() && !(kit.window && kit.window->IsActive());
}

void Ads::Show(Format format) {
    bool isReady = CanShow(format);
    Routine opening = Kit<AdKit>().Show(format, isReady);
    if (isReady) Kit<AdKit>().opening = opening;
}

void Ads::Destroy(Format format) {
    AdKit& kit = Kit<AdKit>();
    std::erase(kit.loaded, format);
    if (format == Format::Banner && kit.banner) std::exchange(kit.banner, nullptr)->object.Parent()->Destroy();
}

Later<string> Ads::OpenInspector() { return Kit<AdKit>().OpenInspector(); }
void Ads::OpenConsent() { KitWindow::Open<AdConsent>(); }
