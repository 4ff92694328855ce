#pragma once
#include <functional>

#include "services/embedded/Server.h"

namespace Embedded {

// The way to the server inside this game, on which the knobs can hold up, lose or answer calls.
class LocalTransport final : public Service::Transport {
public:
    static LocalTransport& Current();  // throws when the services are not open

    LocalTransport(const string& dataFolder, const Services::Options& options);
    ~LocalTransport() override;

    Reply Ask(const Service::Request& request) override;
    std::future<Reply> Send(const Service::Request& request) override;
    // A step of another kit, which has no server: it succeeds in a later frame, unless a knob says otherwise.
    Later<Reply> Step(string_view name, const Json& values = Json::Record());
    void Pump();

    struct Override {
        Reply reply;
        int times = 0;
        double seconds = 0;
    };
    struct Cell {
        string table;
        int row;
        string column, text;
    };
    Server server;
    Map<string, Override> overrides;
    Map<string, double> delays;
    vector<Cell> cells;
    Map<string, string> constants;

private:
    struct Answer {
        Reply reply;
        double seconds;
    };
    struct Timed {
        double due;
        std::function<void()> deliver;
    };
    Answer Pass(const Service::Request& request, bool hasServer);
    void ChangeCells(const Service::Request& request, const Reply& reply) const;

    vector<Timed> _timed;
};

}
