#include "screens/summon/SpawnButton.h"

#include "core/util/NumberToString.h"
#include "records/Goods.h"

COMPONENT(SpawnButton);

using namespace GachaManager;

void SpawnButton::SetPrice(SpawnMenu menu, int count) {
    object.box.frame.name = count == 100 ? "button-amber" : count == 30 ? "button-jade" : "button-umber";
    bool hasTicket = CheckPossibleTicket(menu, count);
    int good = hasTicket ? GetTicket(menu, count) : Goods::Diamond;
    string amount =
        hasTicket ? "x " + ToFixed(Goods::Owned(good), 0) : ToFixed(double(GetNeedCountGacha(menu, count)), 0);
    Show(Text("{0}회 소환", count), std::to_string(good), amount, CanPay(menu, count));
}

void SpawnButton::SetAds(SpawnMenu menu) {
    object.box.frame.name = "button-azure";
    int left = GetAdsLeft(menu);
    Show(Text("무료 {0}회", GetAdsSpawnCount(menu)), "AdsImage", Text("{0} / {1}", left, AdsPerDay), left > 0);
}

void SpawnButton::Show(string_view title, string_view sprite, string_view amount, bool isPossible) {
    isOff = !isPossible;
    text = Text("{0}\n<sprite={1}> {2}{3}", title, sprite, isPossible ? "" : "<#FF0000>", amount);
}
