#pragma once

// The ads kit. It holds one ad of each format. Everything is told on the main thread, at the start of a later frame
// or at a touch.
namespace Ads {

ENUM(Format, RewardedInterstitial, Rewarded, Interstitial, AppOpen, Banner);
ENUM(AppState, Foreground, Background);

struct Configuration {
    bool pausesApp = false;  // while an ad fills the screen
    int childDirected = -1;  // -1: not specified
    vector<string> testDevices{};
};

Later<bool> Start(const Configuration& configuration);
Later<string> Load(Format format, string_view unit, string_view keyword);  // answers the fault; empty when it came
bool IsLoaded(Format format);  // a rewarded one until it is earned: one that was closed early can be shown again
bool CanShow(Format format);   // and no other fills the screen
void Show(Format format);      // a banner stands at the bottom from its load on
void Destroy(Format format);

Later<string> OpenInspector();  // answers the fault
void OpenConsent();

inline Event<Format> OnOpened, OnClosed, OnImpression, OnClick;
inline Event<Format> OnEarned;  // while the ad is still on the screen
inline Event<Format, string> OnFailedToShow;
inline Event<Format, string, int64_t> OnPaid;  // currency and value
inline Event<AppState> OnAppStateChanged;

}
