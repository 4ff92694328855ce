#include "battle/opponent/PVPPartnerManager.h"
#include "battle/opponent/PVPPlayerControl.h"
#include "battle/skills/SkillSet.h"
#include "battle/stats/Buff.h"
#include "tests/battle/Fighting.h"

class Duelling : public Fighting {
protected:
    static PVPPlayerControl& Opponent() { return dynamic_cast<PVPPlayerControl&>(*EnemyManager::instance->opponent); }

    static void Equip(const IDs& active, const IDs& passive) {
        for (auto& page : {active, passive})
            for (int id : page) UserSkill->AddSkill(id, 1);
        *UserSkill->GetActiveSkillSlot(0) = active;
        *UserSkill->GetPassiveSkillSlot(0) = passive;
    }
    static size_t FighterCount() { return Stage().field->fighters->Children().size(); }
};

TEST_F(Duelling, TheOpponentIsThePlayerWithoutWhatHeGainsLater) {
    UserData->PurchaseAds();  // the opponent's ad buffs always run
    UserData->UpdateUserTrainingStat(1, 50);
    UserData->UpdateRank(3);
    for (int id : {9, 209}) Rewards::Grant(id, 1);
    UserEquipment->EquipItem(9, Define::EnumEquipmentType::Weapon);
    Equip({}, {60001, 60012});
    Deploy({1001, 2024, 4030});
    Enter(StageType::PVP);

    Stat &own = *Lord().stat, &other = *Opponent().stat;
    double attack = other.Attack;
    EXPECT_DOUBLE_EQ(attack, own.Attack);
    EXPECT_DOUBLE_EQ(other.MaxHp(), own.MaxHp());
    ASSERT_EQ(Opponent().Side().size(), 4);
    for (Control* fighter : Opponent().Side()) {
        EXPECT_EQ(fighter->stat->Attack, attack);
        EXPECT_GE(fighter->Position().x, Opponent().Position().x);
        EXPECT_EQ(fighter->Facing(), -1);
    }

    Rewards::Grant(10, 1);
    UserData->UpdateUserTrainingStat(4, 50);
    other.UpdateStat();
    EXPECT_GT(own.Attack, attack);
    EXPECT_EQ(other.Attack, attack);
    EXPECT_GT(other.CriticalPer, 0) << "this is the player's own";
    EXPECT_GT(Lord().playerStat->GoldGetRatio, 1);
    EXPECT_EQ(Opponent().playerStat->GoldGetRatio, 1);

    UserData->UpdateUserTrainingStat(1, 50);
    other.Recount();
    EXPECT_GT(other.Attack, attack) << "an entry that he has goes on being shared";
}

TEST_F(Duelling, TheOpponentCastsAndRagesByHimself) {
    PlayerOptionManager::instance->SetAutoSkillOption(false);
    Equip({50011, 50003}, {});
    Deploy({1001, 2024});
    Enter(StageType::PVP);
    Lord().rayCast->layerMask = 0;
    Lord().move->moveSpeed = 0;
    PartnerManager::instance->StopAllPartner();

    ASSERT_TRUE(RunUntil(5, [] { return Lord().buff->GetCountSkillBuffType("50003") > 0; }));
    EXPECT_GT(Opponent().buff->GetCountSkillBuffType("50011"), 0);
    EXPECT_EQ(Lord().buff->GetCountSkillBuffType("50011"), 0);
    Opponent().skills->powerUpSkill.PlusGage(1);
    ASSERT_TRUE(RunUntil(1, [] { return Opponent().playerStat->IsPowerUpSkill; }));
    EXPECT_GT(Opponent().Side().back()->buff->GetCountSkillBuffType("PowerUp"), 0);
    EXPECT_FALSE(Lord().playerStat->IsPowerUpSkill);

    Enter(StageType::Normal);
    EXPECT_FALSE(EnemyManager::instance->opponent);
    EmptyField();
    Game::Frame(0.1f);
    EXPECT_EQ(FighterCount(), 3) << "the other side has left";
}

TEST_F(Duelling, AStunnedLordStrikesOnButCastsNothing) {
    PlayerOptionManager::instance->SetAutoSkillOption(false);
    Equip({50003}, {});
    Enter(StageType::PVP);
    Opponent().StartStun(2);
    Opponent().skills->AllCoolTimeFullSkill();
    EXPECT_TRUE(RunUntil(0.5f, [] { return Opponent().attack->isAttacting; }));
    EXPECT_FALSE(RunUntil(1, [] { return Opponent().attack->isUseSkill; }));
    EXPECT_TRUE(RunUntil(2, [] { return Opponent().attack->isUseSkill; }));
}

TEST_F(Duelling, HisOfficersAreThoseOfTheSnapshotAndCanBeLinedUpAnew) {
    Deploy({1001});
    Enter(StageType::PVP);
    auto& officers = *PVPPartnerManager::instance;
    PartnerControl& officer = *officers.Partners().at(0);
    Rewards::Grant(2001, 1);
    EXPECT_FALSE(officer.SetPartnerInfo(2001, Opponent()));
    officer.object.position = {9, 9};
    officers.ResetPosition();
    Vec2 offset = officers.GetPosition(1) - Opponent().Position();
    EXPECT_NEAR((officer.Position() - Battlefield::lordsPlace - offset).Length(), 0, 1e-4);
}

TEST_F(Duelling, NeitherBlowsNorTimeNorAFallEndIt) {
    Equip({}, {60005});
    Enter(StageType::PVP);
    double totals[2] = {};
    Stage().OnDuelDamage += {this, [&](bool isByPlayer, double damage) { totals[isByPlayer] += damage; }};
    Stat& other = *Opponent().stat;
    EXPECT_FALSE(
        RunUntil(32, [&] { return !Stage().IsFighting() || other.HpRatio() < 1 || Lord().stat->HpRatio() < 1; }));
    EXPECT_GT(totals[0], 20 * other.Attack);
    EXPECT_GT(totals[1], 20 * Lord().stat->Attack);

    other.SetHp(0);
    EXPECT_NEAR(other.HpRatio(), 0.5, 0.01) << "he revives once";
    other.SetHp(0);
    EXPECT_TRUE(Opponent().IsDead());
    EXPECT_FALSE(RunUntil(6, [] { return Stage().StageType != StageType::PVP; }));
}
