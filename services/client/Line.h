#pragma once
#include "services/Transport.h"

// The calls on their way to the server and back.
namespace Service::Line {

void Open(Transport& transport);
void Close();  // sends what still waits
void Pump();   // once a frame

Request Withdraw(uint64_t number);  // a call that has not left yet; whoever waits for it ends

}
