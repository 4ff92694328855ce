#pragma once
#include "services/Reply.h"

// Who is logged in, and what the service tells him unasked.
namespace Service::Session {

const string& Token();
int64_t Login();
void Hear(Reply& reply);  // every reply passes here, and leaves its token behind
void Pump();              // once a frame
void Tell(string_view news, const Json& body);
void Reset();

}
