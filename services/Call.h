#pragma once
#include "services/Reply.h"

namespace Service {

// A call under way. It is made whether or not anybody waits for it, and is one of three kinds:
//     Reply reply = co_await Service::ServerTime();           // queued: first in, first out, one at a time
//     Reply reply = co_await Service::ServerTime().Direct();  // beside the queue
//     Reply reply = Service::ServerTime().Blocking();         // answered at once
// The first two are answered on the main thread, at the start of a later frame.
class Query : public Later<Reply> {
public:
    Query(string_view call, Json values = Json::Record());
    Query Direct() const;
    Reply Blocking() const;
    uint64_t number() const { return _number; }

private:
    uint64_t _number;
};

// Sends all queued calls now, so that a blocking one does not overtake them. Their replies come as usual.
void FinishQueue();

// A call that changes something. That is done whoever is there to hear of it: so a window cannot wait for it.
class Change : public Query {
public:
    using Query::Query;
    Change Direct() const {
        Query::Direct();
        return *this;
    }

    struct Wait : Later<Reply>::Wait {
        template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const {
            static_assert(!requires { typename Promise::Worker::EndsWhenHidden; },
                          "this window may be closed when the answer comes: let a manager or a record ask");
            Later<Reply>::Wait::await_suspend(handle);
        }
    };
    Wait operator co_await() const { return {Later<Reply>::operator co_await()}; }
};

}
