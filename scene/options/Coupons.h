#pragma once

// Why this player may not use a code: those of the community are for young accounts that have come far enough.
// Empty when the service may be asked.
string CouponRefusal(string_view code);
