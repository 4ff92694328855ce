#pragma once
// The small services of the phone's platform. Answers come on the main thread, at the start of a later frame.

// The account with which the player is signed in to his phone.
namespace SignIn {
struct Result {
    bool isSuccess = false;
    string error{}, token{};  // the token is for Service::LogInFederated
};
Later<Result> Start();
std::optional<string> Token();  // while he is signed in
Later<bool> SignOut();

// Nothing in the game calls these yet.
string HashKey();  // by which the platform knows this application; no secret
}

namespace AppUpdate {
Later<bool> IsAvailable();  // false also when the store cannot be asked
Later<bool> Install();
void OpenStorePage();
}

namespace Push {
Later<string> Token();  // empty when there is none to be had
bool IsPermitted();
Later<bool> AskPermission();
}

namespace Analytics {
void LogEvent(string_view name);
}
