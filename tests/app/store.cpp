// Starts that must not go on, and what belongs to one player or one device.
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "screens/shop/IAPManager.h"
#include "tables/shop/Shop.h"
#include "tests/app/Started.h"

class DataFolder : public Playing {
protected:
    // The app must be stopped before this call, as it starts it anew on the same folder. The
    // message has to appear without the service starting, and the game quits only once the button
    // is pressed.
    void ExpectRefusal(string_view words) {
        App::Start(folder);
        Run(1);
        EXPECT_HAS(TextOf("_alertInfoText"), words);
        EXPECT_FALSE(Game::isQuitting || Service::IsStarted());
        Press("_customButton");
        EXPECT_TRUE(Game::isQuitting);
    }
};

TEST_F(DataFolder, ASecondGameOnOneDeviceIsRefused) {
    // An flock belongs to the open file, not to the process, so this second descriptor acts like
    // another game. It fails while the app holds the lock and gets it after the stop.
    int other = open((folder + "/device").c_str(), O_RDONLY);
    AtEnd end = [other] { close(other); };
    EXPECT_NE(flock(other, LOCK_EX | LOCK_NB), 0);
    App::Stop();
    ASSERT_EQ(flock(other, LOCK_EX | LOCK_NB), 0);
    ExpectRefusal("이미 실행 중");
}

TEST_F(DataFolder, AStoreThatCannotBeOpenedIsToldOfAndLeftAlone) {
    App::Stop();
    // The file must be longer than 130000 bytes, or nothing would be cut off. It is compared again
    // after the refusal to show that the start wrote nothing to it.
    string file = folder + "/service/service.db", damaged = Files::Read(file)->substr(0, 130000);
    Files::Write(file, damaged);
    ExpectRefusal("저장된 데이터를 열 수 없습니다.");
    EXPECT_TRUE(Files::Read(file) == damaged);
}

TEST_F(DataFolder, AnUnconfirmedPurchaseWaitsForItsBuyer) {
    Knobs::Fail("TransactionWrite", 500);
    IAPManager::instance->Purchase(Chart::Shop->GetItem(304)->ProductID);
    Press("storeBuyButton");
    Restart();
    Service::SignUp("second", "peach-garden").Blocking();
    Service::LogIn("second", "peach-garden").Blocking();
    Service::SetNickname("둘째").Blocking();
    TouchStart();
    // Makes sure the second player is really in, otherwise the empty balance would prove nothing.
    ASSERT_EQ(Service::Nickname(), "둘째");
    EXPECT_EQ(Goods::Owned(Goods::Mile), 0);
    Restart();
    BeKnown();
    TouchStart();
    EXPECT_EQ(Goods::Owned(Goods::Mile), 33);
}

TEST_F(DataFolder, APurchaseThatMayNotBeOnTheDiskKeepsItsReceiptAndIsNotPaidAgain) {
    Knobs::Fail("Flush", 500);
    IAPManager::instance->Purchase(Chart::Shop->GetItem(304)->ProductID);
    Press("storeBuyButton");
    Backend->UpdateAllGameData();
    // The first restart confirms the kept receipt and the second finds none left. The balance
    // stays 33 both times; a second payment would show as 66.
    for (size_t confirmations : {1, 0}) {
        Restart();
        TouchStart();
        EXPECT_EQ(sent["Flush"].size(), confirmations);
        EXPECT_EQ(Goods::Owned(Goods::Mile), 33);
    }
}

TEST_F(DataFolder, AStageBeforeTheFirstIsTheFirst) {
    Restart();
    BeKnown();
    // Written after the login and before the start, so the game loads the bad stage from the
    // stored row.
    Service::UpdateOwnRow("UserData", Json::Record({{"NowStage", -1}})).Blocking();
    TouchStart();
    EXPECT_EQ(UserData->NowStage, 1);
}
