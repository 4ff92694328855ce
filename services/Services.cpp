/*
 * Owns the one embedded transport and ties it to the client side: each frame pumps the transport,
 * then the session, then the line of calls.
 */
#include "services/Services.h"

#include "services/client/Line.h"
#include "services/client/Session.h"
#include "services/kits/Kit.h"
#include "services/kits/KitWindow.h"

namespace {

struct Opened : Owner {
    Embedded::LocalTransport transport;

    Opened(const string& dataFolder, const Services::Options& options) : transport(dataFolder, options) {
        Service::Line::Open(transport);
        Game::OnFrame += {this, &Opened::Pump};
    }
    void Pump() {
        transport.Pump();  // first: a kit's step that the others bring about waits for the next frame
        Service::Session::Pump();
        Service::Line::Pump();
    }
};
Opened* opened = nullptr;

}

void Services::Open(const string& dataFolder, const Options& options) {
    Close();
    opened = new Opened(dataFolder, options);
}

void Services::Close() {
    KitWindow::CloseAll();
    Embedded::kits.clear();
    // Waiting calls are still sent here, signed with the session's token, so this precedes both
    // the reset and the deletion of the transport.
    Service::Line::Close();
    Service::Session::Reset();
    delete std::exchange(opened, nullptr);
}

bool Services::PressBack() {
    KitWindow* window = KitWindow::Top();
    if (window) window->Dismiss();
    return window;
}
