#pragma once
#include "services/Store.h"

// Purchases for money. The store hears that one is done only when its goods are saved; until then it brings it again
// at every start, and the receipt in the player's record keeps it from being granted twice.
class IAPManager : public Singleton<IAPManager> {
public:
    Routine Init();  // in the stage scene, whenever it comes up

    // Tells whether it was paid, just before the goods are granted and shown. Nothing takes a touch meanwhile.
    Later<bool> Purchase(string productId);

private:
    void Created() override;
    Routine ProcessPurchase(Store::Purchase purchase);
    void OnPurchaseFailed(string productId, Store::Failure reason);
    void EndPurchase(string_view productId, bool isSuccess);

    bool IsInitialized = false, _isStarting = false;
    string _productId;  // that is being bought
    Later<bool> _isPaid;
    vector<string> _delayed;  // products whose payment may still go through: a second try could be charged as well
};
