#pragma once

// The store, where products are bought for money. All products are consumed when they are confirmed.
namespace Store {

struct Product {
    string id;
    string title{}, price{};  // as the store's own window shows them
};
struct Purchase {
    string productId, receipt;
};
ENUM(Failure, Cancelled, Delayed, Unavailable, Refused);  // a delayed purchase may still be completed later

Later<bool> Start(const vector<Product>& products);
bool IsAvailable(string_view productId);
void Buy(string_view productId);  // one of the two events follows, never inside this call

// A purchase that is not confirmed is completed again after the next Start, without anybody asking.
inline Event<Purchase> OnCompleted;
inline Event<string, Failure> OnFailed;  // with the product's id
bool Confirm(const Purchase& purchase);  // after its goods are saved; false: it will be delivered again

}
