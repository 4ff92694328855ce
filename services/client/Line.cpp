/*
 * Carries calls from their creation to their answer. A new Query joins the queue, where only the
 * front call is on its way, so queued calls are answered in order. Direct moves it to a list whose
 * calls travel side by side, and Blocking takes it out and waits for the reply.
 */
#include "services/client/Line.h"

#include <deque>

#include "services/Call.h"
#include "services/client/Session.h"

namespace Service {
namespace {

struct Pending {
    uint64_t number;
    Request request;
    Later<Reply> later;
    int64_t frame = Time::frame;
    std::future<Reply> reply{};  // once it has left
};

Transport* transport = nullptr;
std::deque<Pending> queued, direct;
uint64_t lastNumber = 0;

// Only a call that has not been sent can be taken; one already sent, or an unknown number, throws.
Pending Take(uint64_t number) {
    for (auto* calls : {&queued, &direct}) {
        auto call = std::ranges::find(*calls, number, &Pending::number);
        if (call == calls->end() || call->reply.valid()) continue;
        Pending taken = std::move(*call);
        calls->erase(call);
        return taken;
    }
    throw std::logic_error("this call has left already");
}

// Done on sending, not on asking: a call queued behind a login thus carries that login's token.
Request Signed(Request request) {
    request.token = Session::Token();
    request.login = Session::Login();
    return request;
}

// Also sends the call, the first time it is looked at in a later frame than its own.
bool IsAnswered(Pending& call) {
    if (call.frame == Time::frame) return false;  // asked at an answer or a notice of this frame
    if (!call.reply.valid()) call.reply = transport->Send(Signed(call.request));
    return call.reply.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

void Deliver(Pending& call, Reply reply) {
    // The session goes first, so that whoever gets the reply already finds the new login in force.
    Session::Hear(reply);
    call.later.Set(std::move(reply));
}

}

Query::Query(string_view call, Json values) : _number(++lastNumber) {
    queued.push_back({_number, {string(call), std::move(values)}, *this});
}

Query Query::Direct() const {
    direct.push_back(Take(_number));
    return *this;
}

Reply Query::Blocking() const {
    Pending call = Take(_number);
    Reply reply = transport ? transport->Ask(Signed(call.request)) : Reply{0, "the services are not open"};
    Deliver(call, reply);
    return reply;
}

void FinishQueue() {
    for (auto& call : queued) {
        if (!transport || call.reply.valid()) continue;
        std::promise<Reply> answered;
        // The finished reply is stored as a ready future, and Pump delivers it in its turn.
        answered.set_value(transport->Ask(Signed(call.request)));
        call.reply = answered.get_future();
    }
}

void Line::Open(Transport& to) {
    queued.clear();
    direct.clear();
    transport = &to;
}

void Line::Close() {
    for (auto* calls : {&direct, &queued})
        for (auto& call : std::exchange(*calls, {})) {
            if (transport && !call.reply.valid()) transport->Ask(Signed(call.request));
            call.later.Lose();
        }
    transport = nullptr;
}

void Line::Pump() {
    // Collected before delivery, because an answer may lead to new direct calls and so change the
    // list during the walk.
    vector<Pending> answered;
    for (size_t i = 0; i < direct.size();) {
        if (IsAnswered(direct[i])) {
            answered.push_back(std::move(direct[i]));
            direct.erase(direct.begin() + i);
        } else {
            ++i;
        }
    }
    for (auto& call : answered) Deliver(call, call.reply.get());
    while (!queued.empty() && IsAnswered(queued.front())) {
        Pending call = std::move(queued.front());
        queued.pop_front();
        Deliver(call, call.reply.get());
    }
}

Request Line::Withdraw(uint64_t number) {
    Pending call = Take(number);
    call.later.Lose();
    return call.request;
}

}
