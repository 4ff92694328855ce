#pragma once
#include <future>

#include "services/Reply.h"

namespace Service {

struct Request {
    string call;
    Json values;
    string token{};     // of the session
    int64_t login = 0;  // its last one that this game knows of
};

// All that the game service's and the chat's clients need of their server, wherever it runs.
// Every request gets a reply: status 0 when the server could not be reached in time.
class Transport {
public:
    virtual ~Transport() = default;
    virtual Reply Ask(const Request& request) = 0;
    virtual std::future<Reply> Send(const Request& request) = 0;  // may be fulfilled on any thread
};

constexpr double pollSeconds = 0.25;  // between two questions for news

}
