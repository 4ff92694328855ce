#pragma once
#include "services/Transport.h"
#include "services/embedded/Call.h"

namespace Embedded {

// The game service, inside the game. Each request is one transaction on a file that other games may share.
// The file is opened, and made, by the first request.
class Server {
public:
    Server(const string& dataFolder, Services::Options options);

    Reply Answer(const Service::Request& request);
    Reply AnswerAs(string_view nickname, const Service::Request& request);
    Reply Operate(const Service::Request& request);

    bool HasStore() const;  // or the first request makes one
    const Services::Options& options() const { return _options; }

    double clockAhead = 0;  // seconds

private:
    Reply Handle(const Service::Request& request, bool isOperator, string_view player);
    void Open();
    void DoChores();
    Call NewCall();

    string _path;
    Services::Options _options;
    std::optional<World> _world;
    std::optional<Database> _database;
    DateTime _lastChores, _nextChores;
    string _token, _digest;  // the last: a game sends the same all the time
};

}
