/*
 * Carries the game's calls to a server in the same process and lets Knobs interfere on the way.
 * Ask, Send and Step all go through Pass, which picks a prepared reply or asks the server, and
 * works out the delay. The server acts at once even for a delayed call; only the reply waits, in a
 * list that Pump must be called repeatedly to empty.
 */
#include "services/embedded/LocalTransport.h"

#include "services/Knobs.h"

namespace Embedded {

// Set by the constructor and cleared by the destructor, so only one transport may exist at a time.
static LocalTransport* current = nullptr;

LocalTransport& LocalTransport::Current() {
    if (!current) throw std::logic_error("the services are not open");
    return *current;
}

LocalTransport::LocalTransport(const string& dataFolder, const Services::Options& options)
    : server(dataFolder, options) {
    current = this;
}
LocalTransport::~LocalTransport() { current = nullptr; }

// Drops the delay: the reply is returned at once.
Reply LocalTransport::Ask(const Service::Request& request) { return Pass(request, true).reply; }

std::future<Reply> LocalTransport::Send(const Service::Request& request) {
    // Shared, because a delayed delivery fulfils it after this function has returned.
    auto promise = std::make_shared<std::promise<Reply>>();
    auto [reply, seconds] = Pass(request, true);
    if (seconds > 0) _timed.push_back({Time::realNow + seconds, [promise, reply] { promise->set_value(reply); }});
    else promise->set_value(std::move(reply));
    return promise->get_future();
}

// For a step that no server answers: it succeeds unless a prepared reply says otherwise. Even
// without a delay the result waits for Pump, so the caller holds it before it is set.
Later<Reply> LocalTransport::Step(string_view name, const Json& values) {
    Later<Reply> later;
    auto [reply, seconds] = Pass({string(name), values}, false);
    _timed.push_back({Time::realNow + seconds, [later, reply] { later.Set(reply); }});
    return later;
}

void LocalTransport::Pump() {
    // The list is emptied first, so a delivery that sends another call adds to the new list and
    // does not disturb this loop.
    for (auto& timed : std::exchange(_timed, {}))
        if (timed.due <= Time::realNow) timed.deliver();
        else _timed.push_back(std::move(timed));
}

LocalTransport::Answer LocalTransport::Pass(const Service::Request& request, bool hasServer) {
    // Polls come by themselves, all the time: they would use up what is meant for the game's next call.
    bool isPoll = request.call.ends_with(".Poll");
    string_view all = isPoll ? "" : "*";
    if (!isPoll) Knobs::OnCall(request.call, request.values);

    // A call's own delay replaces the general one; they are not added.
    const double* delay = delays.Find(request.call);
    if (!delay) delay = delays.Find(all);
    double seconds = delay ? *delay : 0;
    // The call's own reply goes before the general one. One that is used up stays stored with 0
    // and is passed over, and a negative count is not lowered, so it lasts.
    for (string_view name : {string_view(request.call), all}) {
        Override* override = overrides.Find(name);
        if (!override || override->times == 0) continue;
        if (override->times > 0) --override->times;
        Reply reply = override->reply;
        // Copies of a Json share their contents, so without this a caller's change would reach the
        // stored reply and the next call.
        reply.body = reply.body.Copy();
        return {reply, seconds + override->seconds};
    }
    Reply reply = hasServer ? server.Answer(request) : Done();
    // Prepared replies have returned above, so only tables from here are changed.
    if (request.call == "TableContents") ChangeCells(request, reply);
    return {std::move(reply), seconds};
}

void LocalTransport::ChangeCells(const Service::Request& request, const Reply& reply) const {
    // Row 1 is index 0. Row 0 wraps to a huge index and fails the bound, so it is skipped like a
    // row past the end.
    for (auto& cell : cells)
        if (cell.table == request.values["fileId"].Text() && size_t(cell.row - 1) < reply.Rows().size())
            reply.Rows()[size_t(cell.row - 1)].Set(cell.column, cell.text);
    // Constants come after the cells and so win over a cell set in the same Value.
    if (request.values["fileId"].Text() != "ConstValue") return;
    for (Json row : reply.Rows().Items())
        if (auto* value = constants.Find(row["StringName"].Text())) row.Set("Value", *value);
}

}
