#pragma once
#include "services/Knobs.h"
#include "services/Service.h"
#include "services/Services.h"
#include "tests/support/Running.h"

// A running engine with the embedded services on a temporary folder. The service has not been started.
class Served : public Running {
protected:
    explicit Served(Services::Options options = {}) : options(std::move(options)) {
        this->options.hasCheapHashes = true;
        Services::Open(folder, this->options);
        Knobs::OnCall = {this, [this](const string& call, const Json& values) { sent[call].push_back(values); }};
    }
    ~Served() override {
        Game::Close();
        Services::Close();
    }

    // As if the game were ended and started again, on this device or on another one.
    void Reopen(string_view device = "device") {
        Services::Close();
        Device::Open(Text("{0}/{1}", folder, device));
        Services::Open(folder, options);
    }
    static void LogIn(string_view nickname) {  // as this device's guest
        EXPECT_EQ(Service::Start().ToString(), "status 200");
        EXPECT_TRUE(Service::LogInAsGuest().Blocking().IsSuccess());
        EXPECT_TRUE(Service::SetNickname(nickname).Blocking().IsSuccess());
    }

    Services::Options options;
    Map<string, vector<Json>> sent;  // the values of the calls that have left, by name
};

// The same with a new player logged in, who has no rows yet.
class Online : public Served {
protected:
    explicit Online(Services::Options options = {}) : Served(std::move(options)) { LogIn("시험군주"); }
};
