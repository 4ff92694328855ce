#include "battle/models/Model.h"
#include "battle/stats/AppendDamageManager.h"
#include "tests/battle/Fighting.h"

class Actors : public Fighting {
protected:
    Actors() { EmptyField(); }

    int BlowsOf(Control& fighter, float seconds) {
        int blows = 0;
        fighter.model->OnEvent += {this, [&](string_view event, string_view) { blows += event == "attack"; }};
        Run(seconds);
        fighter.model->OnEvent -= this;
        return blows;
    }
};

TEST_F(Actors, EachKindKeepsItsOwnRhythm) {
    Deploy({1001});
    EnemyControl& monster = Place(1.4f, {.enemyID = 101, .hp = 1e12, .attackWait = 2});
    Lord().stat->Attack = 0;
    Run(2);
    EXPECT_NEAR(BlowsOf(Lord(), 6), 12, 1);                                      // one after the other
    EXPECT_EQ(BlowsOf(monster, 6), 3);                                           // from start to start
    EXPECT_NEAR(BlowsOf(*PartnerManager::instance->Partners()[0], 6.8f), 4, 1);  // 1.2 s of rest after each
    monster.StartStun(3);
    EXPECT_EQ(BlowsOf(monster, 2.9f), 0);
    monster.attackWait = 0.05f;  // shorter than its swing, which must still land
    EXPECT_GE(BlowsOf(monster, 2), 3);
}

TEST_F(Actors, TheSearchesSkipTheDeadAndPreferWhoStandsBehind) {
    EnemyManager& field = *EnemyManager::instance;
    Control *far = &Place(9), *near = &Place(3), *middle = &Place(5);
    Place(1).stat->SetHp(0);
    EXPECT_EQ(field.FindNearMonster(Lord()), near);
    EXPECT_EQ(field.FindNearMonster(Lord(), 3, 9), middle);
    EXPECT_EQ(field.FindNearMonster(Lord(), 0, 3), nullptr);
    EXPECT_EQ(field.FindNearMonsters(Lord(), 2), (vector{near, middle}));
    EXPECT_EQ(field.FindNearMonsters(Lord(), 5), (vector{near, middle, far}));
    Control* behind = &Place(-7);
    EXPECT_EQ(field.FindNearMonster(Lord()), behind);
}

TEST_F(Actors, AnArrowPassesComradesAndHitsTheFirstFoeInItsWay) {
    Deploy({1001});
    Stage().StopFight();
    Control &partner = *PartnerManager::instance->Partners()[0], &comrade = Place(3.5f);
    for (Control* standing : {&partner, static_cast<Control*>(&Lord())}) {
        standing->isEnableControl = true;
        standing->moveSpeed = standing->attackRange = 0;
    }
    Lord().stat->SetFullHP();
    auto lost = [](Control& struck) { return struck.stat->MaxHp() - struck.stat->Hp(); };
    int archer = Where(Chart::Enemy->List(), [](auto& row) { return row.AttackRange == 5; }).at(0)->EnemyID;
    Place(5, {.enemyID = archer, .attack = 5, .hp = 1});
    Run(1);
    EXPECT_NEAR(lost(Lord()), 5, 0.2);
    EXPECT_EQ(lost(partner) + lost(comrade), 0);

    partner.object.position = Lord().object.position + Vec3(2, 0);
    Run(1.5f);
    EXPECT_NEAR(lost(partner), 5, 0.2);
    EXPECT_NEAR(lost(Lord()), 5, 0.2);
}

// Nothing heals a partner, so in hours of idling even rare strays would fell them all.
TEST_F(Actors, InLongFramesNoArrowLeapsTheRunningLord) {
    Deploy({1001, 1002});
    Lord().moveSpeed *= 2;
    int archer = Where(Chart::Enemy->List(), [](auto& row) { return row.AttackRange == 5; }).at(0)->EnemyID;
    for (int frame = 0; frame < 600; ++frame) {
        if (Foes().empty()) Place(Random::Range(6.f, 9.f), {.enemyID = archer, .attack = 0.01, .hp = 1});
        Game::Frame(0.2f);
    }
    for (PartnerControl* partner : PartnerManager::instance->Partners()) EXPECT_EQ(partner->stat->HpRatio(), 1);
}

TEST_F(Actors, ACrowdThatCameOnTheLordsSpotSpreadsOut) {
    for (int i = 0; i < 6; ++i) Place(0.1f, {.enemyID = 101, .hp = 1e12});
    Run(5);
    for (Control* monster : Foes()) EXPECT_GT(monster->GapTo(Lord()), -0.2f);
    for (Control* one : Foes())
        for (Control* other : Foes())
            if (one < other) EXPECT_GT((one->Position() - other->Position()).Length(), 0.8f);
}

TEST_F(Actors, PartnersKeepUpBehindTheLordAndAllStrikeWhomHeFights) {
    Deploy({1003, 1001, 1002, 2028, 2029, 3016, 1021, 4016});
    Lord().moveSpeed *= 2;
    Place(30);
    Run(8);
    for (PartnerControl* partner : PartnerManager::instance->Partners()) {
        float behind = Lord().Position().x - partner->Position().x;
        EXPECT_TRUE(behind > 1 && behind < 7) << behind;
        EXPECT_GT(AppendDamageManager::instance->GetDamage(partner->controlID), 0);
    }
}

TEST_F(Actors, AHitReddensTheLordForAMomentButNeverEndsHisRage) {
    Color& tint = Lord().model->tint;
    Lord().Flash();
    EXPECT_LT(tint.g, 1);
    Run(0.2f);
    EXPECT_EQ(tint.g, 1);

    Lord().Flash();
    Lord().SetPowerUp(true);
    float furious = tint.g;
    Lord().Flash();
    Run(0.2f);
    EXPECT_EQ(tint.g, furious);
}

TEST_F(Actors, TheLordRecoversEveryFiveSeconds) {
    Lord().stat->SetHp(Lord().stat->MaxHp() / 2);
    Run(10);
    EXPECT_NEAR(Lord().stat->HpRatio(), 0.5 + 2 * Lord().playerStat->RecoverHp, 1e-6);
}

TEST_F(Actors, PartnersFollowTheirSlots) {
    PartnerManager& partners = *PartnerManager::instance;
    auto onField = [&] {
        IDs ids;
        for (PartnerControl* partner : partners.Partners()) ids.push_back(partner->IsLive() ? partner->controlID : 0);
        return ids;
    };
    Deploy({1001, 2001, 3001});
    UserPartner->UpdatePartnerBatchNum(2001, 0);
    partners.ReSpawnPartner(2);
    partners.ReSpawnPartner(1);
    EXPECT_EQ(onField(), (IDs{3001, 1001}));
    partners.RemovePartnerNum(3001);
    partners.RemovePartnerNum(4001);
    EXPECT_EQ(onField(), IDs{1001});
    UserPartner->AllRemovePartnerBatch();
    EXPECT_EQ(onField(), IDs{});
}

TEST_F(Actors, AHelperFightsWhileHisTimeLastsButNotInACountrysLineUp) {
    PartnerManager& partners = *PartnerManager::instance;
    UserPartner->AddHelperTime(6);
    partners.StartSpawnDungeonPartner(Define::PartnerCountryType::Wee);
    partners.StartSpawnHelperParnter();
    Run(1);
    EXPECT_TRUE(partners.Partners().empty());
    EXPECT_EQ(UserPartner->RemainHelperTime, 6);

    Deploy({4030});
    ASSERT_EQ(partners.Partners().size(), 2u);
    Control& helper = *partners.Partners().back();
    EXPECT_EQ(helper.controlID, 4029);
    EmptyField();
    Place(1);
    EXPECT_TRUE(RunUntil(4, [&] { return bool(helper.target); }));
    Run(6);
    EXPECT_EQ(partners.Partners().size(), 1u);
}

TEST_F(Actors, TheLordWearsCostumeBeforeRankAndKeepsHisHorse) {
    auto worn = [] {
        using enum Figure::Slot;
        Model& model = *Lord().model;
        return Text("{0} {1} {2}", model.Worn(Armor), model.Worn(Weapon), model.Worn(Horse));
    };
    Rewards::Grant(25, 1);
    UserData->Rank = 5;
    UserData->HorseRank = 3;
    UserEquipment->EquipItem(25, Define::EnumEquipmentType::Weapon);
    EXPECT_EQ(worn(), "Rank5_Armor 25 Horse_3");
    for (auto [costume, look] : Cases<int, string>{{30010, "Rank9_Armor 25 Horse_3"},
                                                   {30101, "Costume30101_Armor Costume30101_Weapon Horse_3"},
                                                   {7, "Rank5_Armor 25 Horse_3"}}) {
        UserServerData->CostumeEquipNum = costume;
        Lord().model->InitModel();
        EXPECT_EQ(worn(), look);
    }
}
