#include "services/Phone.h"

#include <filesystem>
#include <fstream>

#include "services/Knobs.h"
#include "services/Secrets.h"
#include "services/Settings.h"
#include "services/kits/Kit.h"

using Embedded::Kit, Embedded::Step;

namespace {

// The embedded phone has one account, one push token, and a store that knows of no update. Knobs can say otherwise.
struct PhoneKit : Owner {
    Later<bool> Succeeds(string step) { co_return (co_await Step(step)).IsSuccess(); }

    Later<SignIn::Result> SignIn() {
        Reply reply = co_await Step("SignIn.Start");
        if (!reply.IsSuccess()) co_return {false, reply.ToString()};
        token = Secrets::KeptOrNew("phone-account");
        co_return {true, {}, *token};
    }
    Later<bool> HasUpdate() { co_return (co_await Step("AppUpdate.IsAvailable")).Says("available"); }
    Later<string> PushToken() {
        bool isSuccess = co_await Succeeds("Push.Token");
        co_return isSuccess ? Secrets::KeptOrNew("push-token") : "";
    }
    Later<bool> AskPermission() {
        Prefs::SetInt(permissionKey, co_await Succeeds("Push.AskPermission"));
        co_return Push::IsPermitted();
    }

    std::optional<string> token;
    static constexpr string_view permissionKey = "Phone.MayNotify";
};

}

Later<SignIn::Result> SignIn::Start() { return Kit<PhoneKit>().SignIn(); }
std::optional<string> SignIn::Token() { return Kit<PhoneKit>().token; }
Later<bool> SignIn::SignOut() {
    Kit<PhoneKit>().token.reset();
    return Kit<PhoneKit>().Succeeds("SignIn.SignOut");
}

Later<bool> AppUpdate::IsAvailable() { return Kit<PhoneKit>().HasUpdate(); }
Later<bool> AppUpdate::Install() {
    OpenStorePage();
    return Kit<PhoneKit>().Succeeds("AppUpdate.Install");
}
void AppUpdate::OpenStorePage() { Device::OpenUrl("market://details?id=" + Settings::GetString("applicationId")); }

Later<string> Push::Token() { return Kit<PhoneKit>().PushToken(); }
bool Push::IsPermitted() { return Prefs::GetInt(PhoneKit::permissionKey); }
Later<bool> Push::AskPermission() { return Kit<PhoneKit>().AskPermission(); }

// Events go nowhere but into a file of the device.
void Analytics::LogEvent(string_view name) {
    Knobs::OnCall("Analytics.LogEvent", Json::Record({{"name", name}}));
    if (Device::folder.empty()) return;
    std::error_code ignored;
    std::filesystem::create_directories(Device::folder, ignored);
    std::ofstream(Device::folder + "/analytics.log", std::ios::app)
        << Clock::UtcNow().ToIsoString() << ' ' << name << '\n';
}

string SignIn::HashKey() { return Secrets::Digest(Settings::GetString("applicationId")).substr(0, 28); }
