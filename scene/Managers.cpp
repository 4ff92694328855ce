#include "core/Above.h"
#include "records/Rewards.h"
#include "scene/offline/OfflineRewardManager.h"
#include "server/BackendManager.h"
#include "tables/partners/Partner.h"

namespace InGameScene {

static int PickPartner(string_view grade) {
    auto partners = Where(Chart::Partner->List(), [&](auto& partner) { return partner.Grade == grade; });
    return partners.at(Random::Range(0, int(partners.size())))->PartnerID;
}

// The root of the stage scene: brings it up.
class Managers : public Component {
    void Created() override {
        Above::GetRewardItem += {this, [](const Map<int, float>& items, bool) { Rewards::Grant(items); }};
        Above::GetDungeonReward +=
            {this, [](EnumDungeonType type, double level, int64_t count, Map<int, float>& reward) {
                 reward = Rewards::OfDungeon(type, level, count, PickPartner);
             }};
    }

    void Started() override {
        Backend->StartUpdate();
        OfflineRewardManager::instance->GetOfflineRewardFromGameStart();
    }
};

}
COMPONENT(InGameScene::Managers);
