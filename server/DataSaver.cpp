#include "server/StaticManager.h"
#include "server/data/ConstValue.h"

// Saves on a fixed period while its scene runs: + DataSaver
class DataSaver : public Component {
    void Started() override { SaveEvery(Chart::ConstValue->GetValue(Const::CONST_SAVE_TIME, 900)); }

    void Update() override {
        if (StaticManager::HasErrorBackTitle() && !std::exchange(_hasGivenUp, true)) GiveUp();
    }

    Routine SaveEvery(float saveInterval) {
        do co_await Seconds(saveInterval);
        while ((co_await Backend->UpdateAllGameData()).IsSuccess());
        GiveUp();
    }

    static void GiveUp() { Backend->BackToTitle("서버와 연결이 끊겼습니다. 타이틀로 돌아갑니다."); }

    bool _hasGivenUp = false;
};
COMPONENT(DataSaver);
