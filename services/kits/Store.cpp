#include "services/Store.h"

#include "services/SaveFile.h"
#include "services/Service.h"
#include "services/kits/Kit.h"
#include "services/kits/Store.layout.h"

using Embedded::Kit, Embedded::Step;

class StoreConfirmation : public layout::StoreConfirmation {
public:
    Later<bool> isAgreed;

    void Dismiss() override { Decide(false); }
    void Decide(bool agrees) {
        Close();
        isAgreed.Set(agrees);
    }
};
COMPONENT(StoreConfirmation);

namespace {

// The purchases that have not been confirmed yet. The phone keeps them, each with its buyer.
class Ledger {
public:
    Ledger() {
        try {
            _file.Load("Count", _count);
            _file.Load("Unconfirmed", _products);
            _file.Load("Buyers", _buyers);
        } catch (const std::exception& error) {
            _file.SetAside(error.what());
            _products.Clear();
        }
    }
    Map<string, string> ProductsByReceipt() const {  // the logged-in player's, and those that name nobody
        Map<string, string> own;
        for (auto& [receipt, productId] : _products)
            if (string buyer = _buyers.Get(receipt); buyer.empty() || buyer == Service::PlayerId())
                own[receipt] = productId;
        return own;
    }
    Store::Purchase Add(const string& productId) {
        string receipt = Text("{0}#{1}", Clock::TrueUtcNow().ToIsoString(), ++_count);
        _products[receipt] = productId;
        _buyers[receipt] = Service::PlayerId();
        Save();
        return {productId, receipt};
    }
    void Remove(string_view receipt) {
        _buyers.Remove(receipt);
        if (_products.Remove(receipt)) Save();
    }

private:
    void Save() { _file.Set("Count", _count).Set("Unconfirmed", _products).Set("Buyers", _buyers).Save(); }
    SaveFile _file{"", "purchases"};
    int _count = 0;
    Map<string, string> _products, _buyers;
};

struct StoreKit : Owner {
    vector<Store::Product> products;

    const Store::Product* Find(string_view id) const {
        auto found = std::ranges::find(products, id, &Store::Product::id);
        return found == products.end() ? nullptr : &*found;
    }

    Later<bool> Start(vector<Store::Product> offered) {
        if (!(co_await Step("Store.Start")).IsSuccess()) co_return false;
        products = std::move(offered);
        DeliverAgain(Ledger().ProductsByReceipt());
        co_return true;
    }

    Routine DeliverAgain(Map<string, string> unconfirmed) {
        co_await NextFrame();  // the game hears first that the store has started
        for (auto& [receipt, productId] : unconfirmed) Store::OnCompleted({productId, receipt});
    }

    Routine Buy(string id) {
        using enum Store::Failure;
        Reply reply = co_await Step("Store.Buy", Json::Record({{"productId", id}}));
        const Store::Product* product = Find(id);
        if (!product || KitWindow::Top()) co_return Store::OnFailed(id, Unavailable);
        if (reply.message == ToText(Delayed)) {
            Ledger().Add(id);
            co_return Store::OnFailed(id, Delayed);
        }
        if (!reply.IsSuccess()) co_return Store::OnFailed(id, Refused);

        auto window = KitWindow::Open<StoreConfirmation>();
        window->storeProductText->text = product->title.empty() ? id : product->title;
        window->storePriceText->text = product->price;
        window->storePriceText->SetActive(!product->price.empty());
        if (!co_await window->isAgreed) co_return Store::OnFailed(id, Cancelled);
        try {
            Store::OnCompleted(Ledger().Add(id));
        } catch (const std::exception& error) {
            LogError(Text("The purchase cannot be recorded: {0}", error.what()));
            Store::OnFailed(id, Refused);
        }
    }
};

}

Later<bool> Store::Start(const vector<Product>& products) { return Kit<StoreKit>().Start(products); }
bool Store::IsAvailable(string_view productId) { return Kit<StoreKit>().Find(productId); }
void Store::Buy(string_view productId) { Kit<StoreKit>().Buy(string(productId)); }
bool Store::Confirm(const Purchase& purchase) {
    // The saved goods must be on the disk before the receipt leaves it.
    if (!Service::Query("Flush").Blocking().IsSuccess()) return false;
    Ledger().Remove(purchase.receipt);
    return true;
}
