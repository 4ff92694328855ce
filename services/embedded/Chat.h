#pragma once
#include "services/Chat.h"
#include "services/embedded/Areas.h"

// What the chat's channels and its messages share.
namespace Embedded {

inline string ChatOf(string_view player) { return Text("chat {0}", player); }  // the audience that is he alone

[[noreturn]] void RefuseChat(Chat::ErrorKind kind, Json details = Json::Record());
[[noreturn]] void RefuseChannel(const Call& call, Chat::ErrorKind kind);  // of the call's channel
string FindChannel(const Call& call);                                     // the same; empty when there is none
Json KeyOf(const Call& call, string_view channel);
bool IsInChannel(const Call& call, string_view channel);
Json Speaker(const Call& call, string_view player);  // gamerName, avatar
Json History(const Call& call, string_view channel);

#define CHAT_HANDLER(name, use) {"Chat." #name, Handler::Player, Handler::use, name}

}
