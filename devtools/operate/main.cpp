// An operator's call to the embedded service, also while games are running on it.
#include <iostream>

#include "services/embedded/Server.h"

int main(int count, char** arguments) try {
    if (count != 3 && count != 4) throw std::invalid_argument("usage: operate DATA_FOLDER CALL [JSON]");
    Embedded::Server server(arguments[1], {});
    if (!server.HasStore()) throw std::invalid_argument(Text("no game keeps its data in {0}", arguments[1]));
    Reply reply = server.Operate({arguments[2], Json::Parse(count == 4 ? arguments[3] : "{}")});
    if (!reply.IsSuccess()) throw std::runtime_error(reply.ToString());
    std::cout << reply.body.Dump() << "\n";
} catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
}
