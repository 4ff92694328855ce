#pragma once

// An item that the service gives, by mail or for a coupon.
struct Gift {
    int itemID = 0;
    float itemCount = 0;
};

inline void Read(const Json& from, Gift& to) {
    Read(from["item"]["ItemID"], to.itemID);
    Read(from["itemCount"], to.itemCount);
}
