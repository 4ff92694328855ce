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

TEST_F(Duelling, TheOpponentIsThePlayerAsHeStoodAtTheStart) {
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

    UserData->UpdateUserTrainingStat(1, 50);
    Above::UpdateAllStat();
    other.UpdateStat();
    EXPECT_GT(own.Attack, attack);
    EXPECT_EQ(other.Attack, attack);
}

TEST_F(Duelling, TheOpponentCastsAndRagesByHimselfAndWins) {
    PlayerOptionManager::instance->SetAutoSkillOption(false);
    Equip({50011, 50003}, {});
    Deploy({1001, 2024});
    Enter(StageType::PVP);
    Lord().attackWait = 100;
    PartnerManager::instance->StopAllPartner();

    ASSERT_TRUE(RunUntil(5, [] { return Lord().buff->GetCountSkillBuffType("50003") > 0; }));
    EXPECT_GT(Opponent().buff->GetCountSkillBuffType("50011"), 0);
    EXPECT_EQ(Lord().buff->GetCountSkillBuffType("50011"), 0);
    Opponent().skills->powerUpSkill.PlusGage(1);
    ASSERT_TRUE(RunUntil(1, [] { return Opponent().playerStat->IsPoweredUp; }));
    EXPECT_GT(Opponent().Side().back()->buff->GetCountSkillBuffType("PowerUp"), 0);
    EXPECT_FALSE(Lord().playerStat->IsPoweredUp);

    ASSERT_TRUE(RunUntil(30, [] { return Lord().IsDead(); }));
    for (Control* fighter : Opponent().Side()) EXPECT_FALSE(fighter->IsLive());
    AwaitFight(StageType::Normal);
    EXPECT_FALSE(EnemyManager::instance->opponent);
    EmptyField();
    Game::Frame(0.1f);
    EXPECT_EQ(FighterCount(), 3) << "the other side has left";
}

TEST_F(Duelling, NoBlowDecidesItAndTheOpponentRevivesOnce) {
    Equip({}, {60005});
    Enter(StageType::PVP);
    Stat& other = *Opponent().stat;
    Lord().stat->Attack = 1e30;
    other.GetAttack(Lord());
    EXPECT_GT(other.HpRatio(), 0.9);
    EXPECT_LT(other.HpRatio(), 1);

    other.SetHp(0);
    EXPECT_NEAR(other.HpRatio(), 0.5, 0.01);
    EXPECT_TRUE(Stage().IsFighting());
    other.SetHp(0);
    EXPECT_FALSE(Stage().IsFighting());
    AwaitFight(StageType::Normal);
}
