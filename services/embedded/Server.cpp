#include "services/embedded/Server.h"

#include <filesystem>

#include "services/Secrets.h"
#include "services/embedded/Areas.h"

namespace Embedded {

static const Handler& HandlerOf(string_view name, bool isOperator) {
    static const Handlers all = [] {
        Handlers all;
        for (auto area : {GeneralCalls, AccountCalls, ModerationCalls, RowCalls, MailCalls, RankCalls, GuildCalls,
                          MemberCalls, GoodsCalls, ChannelCalls, MessageCalls})
            for (auto& handler : area()) all.push_back(handler);
        return all;
    }();
    auto found = std::ranges::find(all, name, &Handler::name);
    if (found == all.end() || (found->access == Handler::Operator) != isOperator)
        Refuse(404, Text("there is no call {0}", name));
    return *found;
}

static void RefuseUnknownValues(const Json& values, string_view known) {
    if (!values.IsRecord()) Refuse(400, "the values are no record");
    for (auto& [name, value] : values.Members())
        if (!std::ranges::count(Split(known, ' '), name)) Refuse(400, Text("unknown {0}", name));
}

static void Admit(Call& call, Handler::Access access) {
    if (access == Handler::Anybody || access == Handler::Operator) return;
    if (access != Handler::Known && call.db.NumberOf("SELECT status FROM state") == Service::maintenanceStatus)
        Refuse(401, "maintenance", "Maintenance",
               Json::Record({{"trouble", "maintenance"}, {"serverStatus", Service::maintenanceStatus}}));
    if (access == Handler::Visitor) return;

    if (call.player.empty()) {
        auto session =
            call.db.First("SELECT player, isCurrent AND logins = ? AS isCurrent FROM sessions WHERE digest = ?",
                          {call.login, call.session});
        if (!session) Refuse(401, "bad accessToken", "NotLoggedIn");
        call.player = (*session)["player"].Text();
        if (access == Handler::Player && (*session)["isCurrent"].Text() == "0")
            Refuse(401, "logged in on another device", "OtherDevice", Json::Record({{"trouble", "other-device"}}));
    }
    if (access == Handler::Player) RefuseIfBlocked(call, call.player);
}

Server::Server(const string& dataFolder, Services::Options options)
    : _path(dataFolder + "/service/service.db"), _options(std::move(options)) {}

bool Server::HasStore() const { return std::filesystem::exists(_path); }

Reply Server::Answer(const Service::Request& request) { return Handle(request, false, {}); }
Reply Server::Operate(const Service::Request& request) { return Handle(request, true, {}); }

Reply Server::AnswerAs(string_view nickname, const Service::Request& request) {
    Reply found = Operate({"EnsurePlayer", Json::Record({{"name", nickname}})});
    return found.IsSuccess() ? Handle(request, false, found.body["inDate"].Text()) : found;
}

Reply Server::Handle(const Service::Request& request, bool isOperator, string_view player) {
    try {
        const Handler& handler = HandlerOf(request.call, isOperator);
        if (isOperator) RefuseUnknownValues(request.values, handler.values);
        if (!_database) Open();
        Call call = NewCall();
        if (call.now >= _nextChores || call.now < _lastChores) DoChores();

        if (request.token != _token) _digest = Secrets::Digest(_token = request.token);
        call.values = request.values;
        call.player = player;
        call.session = _digest;
        call.login = request.login;

        call.db.WaitForDisk(handler.use == Handler::Syncs);
        Database::Transaction transaction(call.db, handler.use != Handler::Reads);
        Admit(call, handler.access);
        Reply reply = handler.answer(call);
        transaction.Commit();
        return reply;
    } catch (const Reply& refusal) {
        return refusal;
    } catch (const std::exception& error) {
        LogOnce(Text("The service fails at {0}: {1}", request.call, error.what()));
        return {500, error.what(), "ServiceError"};
    }
}

void Server::Open() {
    _world.emplace(_options.world);
    _database.emplace(_path);
    try {
        Database::Transaction transaction(*_database, true);
        if (_database->IsEmpty()) {
            _database->MakeTables();
            MakeSampleWorld(NewCall());
        } else {
            _database->Upgrade();
        }
        transaction.Commit();
    } catch (...) {
        _database.reset();
        throw;
    }
}

// No thread waits for the end of a period: the first request after it settles it.
void Server::DoChores() {
    Call call = NewCall();
    Database::Transaction transaction(call.db, true);
    DateTime next = std::min(SettleBoards(call), call.now.AddHours(1));
    call.db.Run("DELETE FROM bands WHERE size = 0");
    call.db.Run("DELETE FROM logs WHERE keptUntil <= ?", {call.Now()});
    DeleteOldMail(call);
    call.db.Run("DELETE FROM events WHERE at <= ?", {call.now.AddDays(-1).ToIsoString()});
    transaction.Commit();
    _lastChores = call.now;
    _nextChores = next;
}

Call Server::NewCall() { return {*_database, *_world, _options, Clock::TrueUtcNow().AddSeconds(clockAhead)}; }

}
