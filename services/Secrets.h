#pragma once

namespace Secrets {
string New();                       // 256 bits from the system, never from Random
string Digest(string_view secret);  // stands for it in a store; only for secrets too long to guess
string HashPassword(string_view password, bool isCheap);  // Argon2id, salted
bool IsPassword(string_view password, const string& hash);

// In a file of the device's folder that only this user can read.
string Kept(string_view name);                    // empty when there is none
void Keep(string_view name, string_view secret);  // an empty one is forgotten
string KeptOrNew(string_view name);
}
