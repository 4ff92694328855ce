// The disk changes only at the service's writes. A copy of the folder before each is what a kill there would leave.
#include <filesystem>

#include "draws/GachaManager.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "screens/partner/fusion/PartnerFusion.h"
#include "screens/shop/IAPManager.h"
#include "social/post/Post.h"
#include "tables/shop/Shop.h"
#include "tests/app/Started.h"

namespace fs = std::filesystem;

// Replays a kill at every point where a deed writes. While the deed runs, the stored folders are
// copied before each watched call, and once more when it is over. Each copy then becomes the state
// that a new start finds.
class Kills : public Playing {
protected:
    Kills() { KeepPeace(); }

    // Does the deed, and then checks a game that starts from each moment of it.
    void AtEachMoment(auto deed, auto check) {
        // Stores what the test has set up, so that even moment 0 contains it.
        Save();
        Knobs::OnCall += {&_watcher, [this](const string& call, const Json&) {
            if (Contains("TransactionWrite Update UploadScore UseCoupon ReceiveMail", call)) KeepMoment();
        }};
        deed();
        Run(1);
        // The checks write too. If the watcher were still on, they would add moments while the
        // loop below counts up to _moments.
        Knobs::OnCall -= &_watcher;
        KeepMoment();
        // One moment alone would mean that no watched write happened and nothing was tested.
        ASSERT_GT(_moments, 1);
        for (int moment = 0; moment < _moments; ++moment) {
            SCOPED_TRACE(Text("killed at moment {0} of {1}", moment, _moments));
            // The game must be stopped before its folders are replaced, and started only
            // afterwards.
            App::Stop();
            Copy(Text("{0}/{1}", folder, moment), folder);
            Start("device");
            TouchStart();
            check(moment == _moments - 1);
        }
    }
    static void Save() {
        Backend->UpdateAllGameData();
        Run(0.2f);
    }

private:
    void KeepMoment() { Copy(folder, Text("{0}/{1}", folder, _moments++)); }
    static void Copy(const string& from, const string& to) {
        for (string part : {"/service", "/device"}) {
            // Clears the target first, since fs::copy fails on files that exist and leftovers
            // would mix two moments. Only the two named folders are copied, so the numbered copies
            // inside the same folder are not copied into each other.
            fs::remove_all(to + part);
            fs::create_directories(to);
            fs::copy(from + part, to + part, fs::copy_options::recursive);
        }
    }
    Owner _watcher;
    int _moments = 0;
};

TEST_F(Kills, ASummonAndAScoreUploadStoreAllOrNothing) {
    UserData->ClearStage = 45;
    UserData->AddDiamond(2900);
    AtEachMoment([] {
        GachaManager::Spawn(SpawnMenu::Weapon, 100);
        UserData->NowDG02Level = 1000;
        Backend->UpdateUserRankScore(Define::RankType::DG02);
        Backend->UpdateUserRankScore(Define::RankType::Stage);
    }, [](bool isOver) {
        // Price and result must agree at every moment: 2900 left goes with 0 summons, anything
        // else with 100. Having 0 left and 0 summons would fail.
        EXPECT_EQ(UserEquipment->WeaponSpawnCount, UserData->Jewel == 2900 ? 0 : 100);
        EXPECT_TRUE(!isOver || UserData->Jewel == 0);
    });
}

TEST_F(Kills, APurchaseArrivesOnce) {
    AtEachMoment([] {
        IAPManager::instance->Purchase(Chart::Shop->GetItem(304)->ProductID);
        // The check wants 33 at every moment, so a purchase cut short has to be completed by the
        // next start.
        Press("storeBuyButton");
    }, [](bool) { EXPECT_EQ(Goods::Owned(Goods::Mile), 33); });
}

TEST_F(Kills, MailArrivesOnce) {
    AtEachMoment([] { Post->ReceiveAll(); }, [](bool) {
        // Receiving again collects mail that the kill left waiting, and must add nothing if it had
        // already arrived.
        Post->ReceiveAll();
        Run(1);
        EXPECT_EQ(UserData->Jewel, 1600);
    });
}

TEST_F(Kills, ACouponArrivesOnceHoweverOftenItIsEntered) {
    auto enter = [] {
        Backend->InputCoupon("Welcome");
        Run(0.5f);
    };
    AtEachMoment([&] {
        enter();
        enter();
    }, [&](bool) {
        enter();
        EXPECT_EQ(UserData->Jewel, 1000);
    });
}

TEST_F(Kills, AFusionTakesItsCardsOnlyWithItsResult) {
    UserPartner->AddPartner(1001, 401);
    AtEachMoment([] {
        PartnerFusion fusion;
        fusion.AddAll();
        fusion.Fuse();
        Save();
    }, [](bool isOver) {
        int64_t cards = 0;
        // PartnerCount leaves out one card of each partner, hence the + 1. The sum is 401 before
        // the fusion and 101 after it, and any other sum is a half-stored fusion.
        for (auto& partner : UserPartner->PartnerList) cards += partner.PartnerCount + 1;
        EXPECT_TRUE(cards == 101 || (cards == 401 && !isOver)) << cards;
    });
}

TEST_F(Kills, TheTimeAwayIsPaidOnce) {
    float gold = 0;
    AtEachMoment([&] {
        Device::OnPause(true);
        Run(0.1f);
        MoveClock(86400);
        Device::OnPause(false);
        Run(0.5f);
        // Remembered from the uninterrupted run. Every restarted game must come to the same
        // amount, whether the payment was stored before the kill or not.
        gold = UserData->Money;
    }, [&](bool) { EXPECT_TRUE(gold > 0 && UserData->Money == gold) << UserData->Money << " of " << gold; });
}
