#include "screens/shop/IAPManager.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/reward/UserReward.h"
#include "records/sums/Reward.h"
#include "screens/shop/Products.h"
#include "server/BackendManager.h"

COMPONENT(IAPManager);

constexpr char delayedText[] = "결제 승인을 기다리고 있습니다. 승인되면 상품이 지급됩니다.";

void IAPManager::Created() {
    Store::OnCompleted += {this, [this](Store::Purchase purchase) { ProcessPurchase(purchase); }};
    Store::OnFailed += {this, &IAPManager::OnPurchaseFailed};
}

Routine IAPManager::Init() {
    vector<Store::Product> products;
    for (auto& row : Chart::Shop->List())
        if (row.ProductID != "None") products.push_back({row.ProductID, row.UIName, Products::GetPriceText(row)});
    _isStarting = true;
    AtEnd started = [this] { _isStarting = false; };
    IsInitialized = co_await Store::Start(products);
    if (!IsInitialized) Announce("상품 정보가 비정상입니다.", AnnounceType::Warning);
}

// The next start takes away what was bought for it.
static bool IsSeasonOver(string_view productId) {
    return Any(Chart::Reward->List(), [&](auto& page) { return page.Product_ID == productId && !IsInPeriod(page); });
}

Later<bool> IAPManager::Purchase(string productId) {
    if (!_productId.empty()) co_return false;
    if (Refuse(IsSeasonOver(productId) ? "시즌이 끝나 구매할 수 없습니다." : "")) co_return false;
    if (Refuse(std::ranges::count(_delayed, productId) ? delayedText : "", AnnounceType::Normal)) co_return false;
    if (!IsInitialized || !Store::IsAvailable(productId)) {
        Log("구매 시도 불가 - " + productId);
        Refuse(IsInitialized ? "지금은 구매할 수 없는 상품입니다."
                             : "스토어에 연결하는 중입니다. 잠시 후 다시 시도해 주세요.");
        if (!IsInitialized && !_isStarting) Init();
        co_return false;
    }
    LoadingIcon icon;
    _productId = productId;
    AtEnd end = [this] { _productId.clear(); };
    Log("구매 시도 - " + productId);
    _isPaid = {};
    Store::Buy(productId);
    co_return co_await _isPaid;
}

void IAPManager::OnPurchaseFailed(string productId, Store::Failure reason) {
    Log(Text("구매 실패 - {0}, {1}", productId, ToText(reason)));
    std::erase(_delayed, productId);
    if (reason == Store::Failure::Delayed) {
        _delayed.push_back(productId);
        Announce(delayedText);
    } else if (reason != Store::Failure::Cancelled) {
        Announce("결제에 실패했습니다. 잠시 후 다시 시도해 주세요.", AnnounceType::Warning);
    }
    EndPurchase(productId, false);
}

void IAPManager::EndPurchase(string_view productId, bool isSuccess) {
    if (productId == _productId) _isPaid.Set(isSuccess);
}

Routine IAPManager::ProcessPurchase(Store::Purchase purchase) {
    Log("구매 성공 - ID : " + purchase.productId);
    std::erase(_delayed, purchase.productId);
    auto product = Chart::Shop->GetItemByProductID(purchase.productId);
    bool isLate = IsSeasonOver(purchase.productId);
    bool canGrant = product && !isLate && Game::scene == Scenes::stage;  // else it waits in the store for a later start
    if (isLate) Announce("시즌이 끝났습니다. 게임을 다시 시작하면 새 시즌의 상품으로 지급됩니다.");
    EndPurchase(purchase.productId, canGrant);
    if (!canGrant) co_return;

    if (!std::ranges::count(UserReward->StoreReceipts, purchase.receipt)) {
        UserReward->StoreReceipts.push_back(purchase.receipt);
        Products::Deliver(*product, 1);
        Log("상품 구매 저장");
        Announce("상품을 구매했습니다.");
    }
    Reply reply = co_await Backend->UpdateAllGameData();
    if (!reply.IsSuccess() || !Store::Confirm(purchase)) co_return;
    if (std::erase(UserReward->StoreReceipts, purchase.receipt)) UserReward->MarkChanged();
}
