#include "battle/actors/ProjectileControl.h"
#include "battle/actors/ProjectileManager.h"
#include "battle/dormant/Companions.h"
#include "battle/dormant/ControlModel.h"
#include "battle/drops/DropItem.h"
#include "battle/models/EnemyModel.h"
#include "battle/models/PlayerModel.h"
#include "battle/stage/CameraManager.h"
#include "battle/stats/AppendDamageManager.h"
#include "battle/stats/Buff.h"
#include "battle/stats/EnemyStat.h"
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

    static double Lost(Control& struck) { return struck.stat->MaxHp() - struck.stat->Hp(); }
    static double Dealt(Control& fighter) { return AppendDamageManager::instance->GetDamage(fighter.controlID); }
    static PartnerControl& Officer() { return *PartnerManager::instance->Partners().at(0); }
    static void Root(Control& fighter) {
        fighter.move->moveSpeed = 0;
        fighter.rayCast->layerMask = 0;
    }
    template <class Kind> static Kind& Bring() {
        Kind& made = *Make<Kind>(Stage().field->fighters);
        made.object.position = Lord().object.position;
        return made;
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
    monster.attack->SetAttackWaitTime(0.05f);  // shorter than its swing, which must still land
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
    EXPECT_EQ(field.FindNearMonsterXPos(), far);
    Control* behind = &Place(-7);
    EXPECT_EQ(field.FindNearMonster(Lord()), behind);
}

TEST_F(Actors, AnArrowPassesComradesAndOfficersAndEndsInTheFirstFoeOrAfterTenUnits) {
    Deploy({1001});
    Root(Lord());
    Root(Officer());
    Lord().stat->SetFullHP();
    Officer().object.position = Lord().object.position + Vec3(2, 0);
    Control &comrade = Place(3.5f), &archer = Place(6, {.enemyID = 101, .attack = 5, .hp = 1, .walks = false});
    ProjectileManager& air = *ProjectileManager::instance;
    air.SpawnProjectile(archer, Lord());
    Run(0.7f);
    EXPECT_NEAR(Lost(Lord()), 5, 0.2);
    EXPECT_EQ(Lost(Officer()) + Lost(comrade), 0);
    EXPECT_TRUE(air.projectileList().empty());

    air.SpawnProjectile(archer, Lord());
    Lord().object.position.y += 3;
    Run(0.9f);
    EXPECT_EQ(air.projectileList().size(), 1u);
    Run(0.2f);
    EXPECT_TRUE(air.projectileList().empty());
    EXPECT_NEAR(Lost(Lord()), 5, 0.2);
}

TEST_F(Actors, EachFlightLandsInItsOwnTimeAndNoneWithoutItsShooter) {
    using enum ProjectileMove::MoveDirection;
    Deploy({1004});
    Root(Lord());
    Root(Officer());
    Control &near = Place(3), &far = Place(6);
    Officer().object.position = Lord().object.position;
    ProjectileManager& air = *ProjectileManager::instance;
    int nearHits = 0, farHits = 0;
    near.stat->OnHpChange += {this, [&] { ++nearHits; }};
    far.stat->OnHpChange += {this, [&] { ++farHits; }};
    for (auto [flight, isPierce, seconds, onNear, onFar] : {std::tuple(Line, false, 1.f, 1, 0),
                                                            {Line, true, 1.f, 1, 1},
                                                            {None, false, 0.1f, 0, 1},
                                                            {Parabola, true, 0.2f, 0, 0},
                                                            {Parabola, true, 1.f, 1, 1},
                                                            {XLine, false, 1.f, 0, 0}}) {
        nearHits = farHits = 0;
        ProjectileControl& shot = air.SpawnProjectile(Officer(), far);
        shot.Init(Officer(), far, flight);
        shot.isPierce = isPierce;
        Run(seconds);
        EXPECT_EQ(std::pair(nearHits, farHits), std::pair(onNear, onFar)) << int(flight);
        air.OffAllObjects();
    }
    air.SpawnProjectile(Officer(), far).isPierce = true;
    PartnerManager::instance->ResetManager();
    Run(1);
    EXPECT_EQ(nearHits + farHits, 0);
}

TEST_F(Actors, MonstersAllCloseInAndReachIsACircle) {
    Root(Lord());
    for (int i = 0; i < 6; ++i) Place(4, {.enemyID = 101, .hp = 1e12}).object.position.y += float(i - 3);
    Run(3);
    for (Control* monster : Foes()) EXPECT_GT(BlowsOf(*monster, 1.6f), 0);

    EmptyField();
    Control& above = Place(0.5f);
    above.object.position.y += 3;
    EXPECT_EQ(BlowsOf(above, 2), 0);
}

TEST_F(Actors, EveryOfficerWalksUpFromHisSlotAndLandsHisBlowsEvenOnABoss) {
    Root(Lord());
    Deploy({1003, 1001, 1002, 2028, 2029, 3016, 1004, 4016});
    PartnerManager& partners = *PartnerManager::instance;
    for (auto& deployed : UserPartner->PartnerList)
        EXPECT_EQ(partners.GetNearPartner(partners.GetPosition(deployed.PartnerBatchNum))->controlID,
                  deployed.PartnerID);
    EXPECT_EQ(partners.GetPosition(9), (Vec2{1, 1}));
    Control& boss = Place(9, {.enemyID = 510, .hp = 1e12, .walks = false});
    Run(6);
    for (PartnerControl* partner : partners.Partners()) {
        EXPECT_NEAR(boss.Position().x - partner->Position().x, partner->attack->attackRange + 0.5f, 0.4f);
        EXPECT_GT(Dealt(*partner), 0);
    }
}

TEST_F(Actors, ABladeMissesWhoHasLeftAndAStunInTheSwingDoesNotFreezeAnybody) {
    Root(Lord());
    Deploy({1001});
    for (auto [ranges, hits] : {std::pair(1.8f, false), {1.7f, true}}) {
        EmptyField();
        Control& monster = Place(0);
        ASSERT_TRUE(RunUntil(4, [] { return Officer().attack->isAttacting; }));
        monster.object.position = Officer().object.position + Vec3(ranges * Officer().attack->attackRange, 0);
        Run(0.6f);
        EXPECT_EQ(Lost(monster) > 0, hits);
    }
    ASSERT_TRUE(RunUntil(4, [] { return Officer().attack->isAttacting; }));
    Officer().StartStun(0.5f);
    EXPECT_FALSE(Officer().GetStun(100));
    EXPECT_GT(BlowsOf(Officer(), 2), 0);
}

TEST_F(Actors, AnOfficersBlowGoesToAnotherWhenHisFoeFallsDuringTheSwing) {
    Root(Lord());
    Deploy({1001});
    Control& first = Place(2);
    ASSERT_TRUE(RunUntil(4, [] { return Officer().attack->isAttacting; }));
    Control& second = Place(2);
    EnemyManager::instance->RemoveMonster(dynamic_cast<EnemyControl&>(first));
    Run(0.6f);
    EXPECT_GT(Lost(second), 0);
}

TEST_F(Actors, SwordsmenAtOneFoeAreSeenApart) {
    Root(Lord());
    Deploy({1001, 1006});
    Place(12);
    Run(5);
    auto swordsmen = PartnerManager::instance->Partners();
    EXPECT_GT(std::abs(swordsmen[0]->centerPivot().y - swordsmen[1]->centerPivot().y), 1);
}

TEST_F(Actors, AnOfficerIsSeenInHisRankBehindALordWhoStartsLate) {
    Deploy({1001});
    Place(9);
    Officer().KeepRank(Lord());
    float rank = Officer().Position().x - Lord().Position().x;
    float speed = std::exchange(Lord().move->moveSpeed, 0);
    Run(4);
    Lord().move->moveSpeed = speed;
    Run(5);
    EXPECT_NEAR(Officer().centerPivot().x - Lord().Position().x, rank, 0.2f);
}

TEST_F(Actors, MonstersAtTheLordAreSeenApart) {
    Root(Lord());
    Lord().stat->SetStat(0, 1e12);
    EnemyManager::instance->StartSpawnMonster();
    Run(8);
    ASSERT_EQ(Foes().size(), 6u);
    for (Control* one : Foes())
        for (Control* other : Foes())
            EXPECT_TRUE(one == other || (one->centerPivot() - other->centerPivot()).Length() > 0.25f);
}

TEST_F(Actors, AGiantDoesNotHideTheLord) {
    Enter(StageType::DG02, 1);
    ASSERT_TRUE(RunUntil(5, [] { return !Foes().empty() && Foes()[0]->attack->isAttacting; }));
    EXPECT_GT(Foes()[0]->centerPivot().x - Lord().centerPivot().x, 2.5f);
}

TEST_F(Actors, ADashCarriesHimToHisTargetAndHastensHisStepsUntilItIsStopped) {
    Control& monster = Place(8);
    Lord().Halt();
    bool hasArrived = false;
    Lord().move->StartDash(16, &monster, {this, [&] { hasArrived = true; }});
    Run(0.6f);
    EXPECT_TRUE(hasArrived);
    EXPECT_EQ(Lord().Position(), monster.Position());

    monster.object.position.x += 50;
    auto step = [&] {
        float from = Lord().Position().x;
        Lord().move->MoveTarget(monster);
        return Lord().Position().x - from;
    };
    float dashed = step();
    Lord().move->dash->StopDash();
    EXPECT_NEAR(dashed / step(), 16, 0.01);
}

TEST_F(Actors, AnAttackWaitCanBeStoppedTakenUpAgainAndCutShort) {
    Attack& attack = *Place(30).attack;
    attack.SetAttackWaitTime(1);
    attack.StartAttackWait();
    Run(0.6f);
    attack.StopAttackWait(false);
    Run(1);
    EXPECT_FALSE(attack.IsAvaliableAttack());
    attack.StopAttack();
    Run(0.5f);
    EXPECT_TRUE(attack.IsAvaliableAttack());

    attack.StartAttackWait();
    EXPECT_TRUE(attack.Attack_Skill(0));
    EXPECT_TRUE(attack.IsAvaliableAttack());
    EXPECT_FALSE(attack.Attack_Skill(1));
    attack.isEnableAttack = false;
    EXPECT_FALSE(attack.IsAvaliableAttack());

    int followUps = 0;
    attack.currentAttack = {this, [&] { ++followUps; }};
    attack.ContinueAttack();
    attack.StartAttack();
    attack.ContinueAttack();
    EXPECT_EQ(followUps, 1) << "a new blow forgets how the last went on";
    attack.PlaySkillAnimation();
    EXPECT_EQ(attack.control->model->State(), "skill");
}

TEST_F(Actors, TheCompanionsFightEachInHisWay) {
    Root(Lord());
    Control &near = Place(7), &far = Place(12);
    auto& illusion = Bring<IllusionControl>();
    illusion.StartStage();
    illusion.attack->attackType = Control::AttackType::SWORD;
    EXPECT_GT(BlowsOf(illusion, 3), 2);
    EXPECT_EQ(Lost(near), 0);
    illusion.attack->attackType = Control::AttackType::BOW;
    Run(2);
    EXPECT_GT(Lost(near), 0);
    illusion.SetActiveControl(false);

    auto& soldier = Bring<PlayerSoldier>();
    soldier.Init(Lord());
    Run(1);
    near.stat->SetFullHP();
    Bring<PlayerArcherControl>().StartStun(9);
    Run(4);
    EXPECT_GT(Lost(near), 0);
    EXPECT_NEAR(soldier.object.position.x, far.Position().x, 0.2f);
}

TEST_F(Actors, TheOpponentsBossAdvancesTheStoryInABossAttemptAlone) {
    for (auto [kind, cleared] : {std::pair(StageType::DG01, 0), {StageType::Boss, 1}}) {
        Enter(kind);
        EmptyField();
        Control& boss = Place(3, {.enemyID = 510, .hp = 1e12, .rides = false, .controlName = "PVPEnemyControl"});
        EXPECT_TRUE(boss.model->IsRiding());
        EXPECT_GT(BlowsOf(boss, 2), 0);
        boss.stat->SetHp(0);
        Run(0.5f);
        EXPECT_EQ(UserData->ClearStage, cleared);
    }
}

TEST_F(Actors, ABossTakesHisRowAndTellsOfEveryHit) {
    Control& boss = Place(9, {.enemyID = 510, .hp = 1e12, .controlName = "StageBoss"});
    BossStat& stat = *boss.object.Get<BossStat>();
    EXPECT_EQ(stat.AttackSpeed, Chart::Enemy->GetItem(510)->AttackSpeed);
    double told = 0;
    stat.OnAttacked += {this, [&] { told = stat.Hp(); }};
    boss.stat->GetAttack(Lord());
    EXPECT_EQ(told, stat.Hp());
    EXPECT_LT(told, stat.MaxHp());
}

TEST_F(Actors, AMonsterIsDressedFromItsRow) {
    EnemyControl& monster = Place(3, {.enemyID = 510, .hp = 1});
    EXPECT_EQ(monster.model->Worn(Figure::Slot::Horse), "Horse_7");
    monster.EnemyControl::CreateBossModel(4025);
    EXPECT_EQ(monster.model->Worn(Figure::Slot::Armor), "4025_body");
    EXPECT_FALSE(monster.model->IsRiding());
}

TEST_F(Actors, EachHitTintsAnewButNeverEndsTheLordsRage) {
    Root(Lord());
    for (Model* model : {&*Lord().model, &*Place(9).model}) {
        for (int hit = 0; hit < 3; ++hit) {
            model->ChangeHitedColor();
            Game::Frame(0.07f);
            EXPECT_LT(model->tint.g, 1);
        }
        Game::Frame(0.07f);
        EXPECT_EQ(model->tint, White);
    }
    Lord().model->ChangeHitedColor();
    Lord().SetPowerUp(true);
    Run(0.2f);
    EXPECT_EQ(Lord().model->tint, (Color{1, 0, 0}));
    EXPECT_LT(Lord().model->tintShare, 0.6f) << "he can still be told";
    Lord().SetPowerUp(false);
    EXPECT_EQ(Lord().model->tint, White);
    EXPECT_EQ(Lord().model->tintShare, 1);

    Deploy({1001});
    for (int hit = 0; hit < 2; ++hit) {
        Officer().model->ChangeHitedColor();
        Game::Frame(0.16f);
        EXPECT_EQ(Officer().model->tint == White, hit == 1) << "an officer's counts from the first";
    }

    Object& plain = Object::Create("plain");
    Color& color = plain.Add<SpriteRenderer>().color;
    plain.Add<ControlSpriteModel>();
    plain.Add<ControlModel>().ChangeHitedColor();
    Run(0.2f);
    EXPECT_NE(color, White);
    Run(0.2f);
    EXPECT_EQ(color, White);
}

TEST_F(Actors, BuffsReachAllOfASideAndLeaveThem) {
    Deploy({1001});
    Control& monster = Place(9);
    auto speeds = [&] { return std::pair(Officer().attack->GetAttackSpeed(), monster.attack->GetAttackSpeed()); };
    PartnerManager::instance->AddAllBuff("AttackSpeed", 1, 9);
    EnemyManager::instance->AddBuff("AttackSpeed", -2, 9);
    EXPECT_EQ(speeds(), std::pair(2.f, 0.1f));
    PartnerManager::instance->RemoveAllBuff("AttackSpeed");
    EnemyManager::instance->RemoveBuff("AttackSpeed");
    EXPECT_EQ(speeds(), std::pair(1.f, 1.f));

    PartnerManager::instance->AddAllBuff("AttackSpeed", 1, 9);
    PartnerManager::instance->AllBuffRemove();
    EXPECT_EQ(speeds(), std::pair(1.f, 1.f));
    Lord().stat->Attack = 77;
    PartnerManager::instance->AllUpdateStat();
    EXPECT_EQ(Officer().stat->Attack, 77);
}

TEST_F(Actors, LootJumpsRestsAndEndsInTheLord) {
    Vec2 from = Lord().centerPivot() + Vec2{5, 0};
    Ref<DropItem> drop = DropItem::Throw(5001, from);
    Run(0.6f);
    EXPECT_NEAR(drop->object.position.y, from.y, 1e-4);
    EXPECT_NEAR(drop->object.position.x, from.x, 1.5f);
    Run(0.4f);
    EXPECT_TRUE(Stage().field->drops->Children().empty());

    drop = DropItem::Throw(5001, from);
    drop->StartFlying();
    Run(1);
    EXPECT_NEAR((Vec2(drop->object.position) - Lord().centerPivot()).Length(), 0, 1e-4) << "nothing picks it up";
}

TEST_F(Actors, TheCameraStaysOnTheLordAfterAShakeAndThroughAZoom) {
    CameraManager& camera = *Stage().cameraManager;
    auto aside = [&] { return Vec2(camera.mainCamera->object.WorldPosition()) - Vec2{Lord().Position().x, 0}; };
    camera.ShakeAmount = 1;
    camera.VibrateForTime(0.2f);
    camera.SetCameraPowerUp(true, false);
    Run(0.1f);
    EXPECT_NE(aside().y, 0);
    Place(6, {.enemyID = 110, .hp = 1e12});
    Run(1);
    EXPECT_NEAR((aside() - Vec2{camera.Lead(), 0}).Length(), 0, 1e-4);

    for (bool isPowerSave : {true, false}) {
        camera.SetCameraPositionByMode(isPowerSave);
        Run(0.1f);
        EXPECT_EQ(aside().y, isPowerSave ? 15 : 0);
    }
}

TEST_F(Actors, TheCameraKeepsTheLordAndHisSwingInView) {
    CameraManager& camera = *Stage().cameraManager;
    auto leadOn = [&](float width, float height) {
        Screen::size = {width, height};
        Run(0.1f);
        return camera.Lead();
    };
    EXPECT_NEAR(leadOn(2520, 1080), 2.2f, 1e-4);
    EXPECT_NEAR(leadOn(1920, 1080), 2.8f, 1e-4);
    EXPECT_NEAR(leadOn(1920, 1440), 3.4f, 1e-4);
    EXPECT_LT(leadOn(1920, 3413), camera.mainCamera->size * 1920 / 3413 - 2);  // upright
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

TEST_F(Actors, AHelperSpendsHisTimeEvenWhileHeStandsAndNoLineUpBringsOne) {
    UserPartner->AddHelperTime(6);
    PartnerManager::instance->StartSpawnAllPartner();
    EXPECT_TRUE(PartnerManager::instance->Partners().empty());

    Ref<PartnerControl> helper = &Bring<PartnerControl>();
    EXPECT_FALSE(helper->SetPartnerInfo(4029, Lord()));
    EXPECT_TRUE(helper->SetHelperPartnerInfo(4029, Lord()));
    Run(2);
    EXPECT_NEAR(UserPartner->RemainHelperTime, 4, 0.1);
    PartnerManager::instance->HelpPartnerObj = &helper->object;
    PartnerManager::instance->StartSpawnHelperParnter();
    Run(0.1f);
    EXPECT_FALSE(helper);
}

TEST_F(Actors, TheLordWearsCostumeBeforeRankAndKeepsHisHorse) {
    auto worn = [] {
        using enum Figure::Slot;
        Model& model = *Lord().playerModel;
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
        Lord().playerModel->InitModel();
        EXPECT_EQ(worn(), look);
    }
    Lord().playerModel->UIInitModel();
    EXPECT_EQ(worn(), "Rank5_Armor 25 ");
    Lord().playerModel->ChangeModelByRankNum(6);
    EXPECT_EQ(worn(), "Rank6_Armor 25 Horse_3");
    Lord().playerModel->ChangeModelByCostumeNumNoHorse(30010);
    EXPECT_EQ(worn(), "Rank9_Armor 25 ");
}
