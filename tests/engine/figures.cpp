#include "engine/draw/drawing.h"
#include "engine/motion/figure/puppet.h"
#include "tests/support/Running.h"

using Slot = Figure::Slot;

class Figures : public Running {
protected:
    string heard;

    Figure& Dressed(string_view look) {
        Figure& figure = Object::Create("figure").Add<Figure>();
        figure.SetLook(look);
        figure.OnEvent += {this, [this](string_view name, string_view) { heard += Text("{0} ", name); }};
        return figure;
    }
    static vector<Drawing::Corner> Corners() {
        Drawing drawing;
        Screen::Draw(drawing);
        return drawing.corners;
    }
    static Rect Extent() {
        Vec2 least{INFINITY, INFINITY}, most{-INFINITY, -INFINITY};
        for (auto& [place, color, source] : Corners()) {
            least = {std::min(least.x, place.x), std::min(least.y, place.y)};
            most = {std::max(most.x, place.x), std::max(most.y, place.y)};
        }
        return {least.x, least.y, most.x - least.x, most.y - least.y};
    }
    static Outfit OutfitOf(std::initializer_list<string_view> pieces) {
        Outfit outfit;
        for (string_view name : pieces) outfit.pieces[int(Wardrobe::FindPiece(name)->slot)] = Wardrobe::FindPiece(name);
        outfit.Assemble();
        return outfit;
    }
    static Pose PoseAt(const Outfit& outfit, const Clip& clip, float time) {
        Acting acting;
        acting.Begin(BoundClip::Of(clip), 0);
        return {outfit, acting.RowsAt(time, outfit.stance, outfit.rides)};
    }
};

// Without attackEnd an actor never acts again; without DeathEnd the field fills up.
TEST_F(Figures, EveryLookHasEveryStateAndEventOfTheFight) {
    struct Case {
        string state, events, after = "idle";
    };
    const string blow = "attack attackEnd ", skill = "skill skillEnd ";
    const Case cases[] = {{"idle", ""},
                          {"run", "", "run"},
                          {"Attack", blow},
                          {"attack", blow},
                          {"Bow", blow},
                          {"Magic", blow},
                          {"skill", skill},
                          {"skillIdle", skill},
                          {"stun", "", "stun"},
                          {"victory", "", "victory"},
                          {"death", "DeathEnd ", "death"}};
    auto looks = Wardrobe::Looks();
    ASSERT_GT(looks.size(), 200);
    Figure& figure = Dressed("Lord");
    for (const string& look : looks)
        for (string horse : {"", "Horse_1"}) {
            figure.SetLook(look);
            figure.Wear(Slot::Horse, horse);
            for (auto& [state, events, after] : cases) {
                figure.Play(state);
                for (int frame = 0; frame < 5; ++frame) Game::Frame(0.26f);
                ASSERT_EQ(std::exchange(heard, {}), events) << look << " " << horse << " " << state;
                ASSERT_EQ(figure.State(), after) << look << " " << horse << " " << state;
            }
        }
}

TEST_F(Figures, SpeedsOfTheGroupAndOfTheWholeMultiply) {
    Figure& figure = Dressed("Lord");
    figure.SetSpeed("AttackSpeed", 4);
    figure.speed = 0.5f;
    figure.Play("Attack");
    Run(0.2f);
    EXPECT_EQ(heard, "attack ");
    Run(0.05f);
    EXPECT_EQ(std::exchange(heard, {}), "attack attackEnd ");
    figure.Play("skill");
    Run(0.9f);
    EXPECT_EQ(heard, "");
}

TEST_F(Figures, NeitherAPictureNorABlowTakenChangesWhenEventsCome) {
    auto play = [&](bool isDisturbed) {
        Figure& figure = Dressed("Enemy_510");
        for (int frame = 0; frame < 150; ++frame) {
            if (frame % 40 == 0) figure.Play(frame < 80 ? "Attack" : "skill");
            if (isDisturbed && frame % 7 == 0) {
                figure.PlayOnTop("hit");
                Corners();
            }
            Game::Frame(1 / 60.f);
            heard += ".";
        }
        figure.SetActive(false);
        return std::exchange(heard, {});
    };
    EXPECT_EQ(play(false), play(true));
}

TEST_F(Figures, NoClipSlidesAFootTearsALegOrMakesAKneeJump) {
    const Skeleton& skeleton = Skeleton::Get();
    constexpr float step = 1 / 120.f;
    for (const Outfit& outfit : {OutfitOf({"Rank2_Armor", "1"}), OutfitOf({"Rank2_Armor", "1", "Horse_1"})})
        for (auto& state : Figure::States().states)
            for (auto& choice : state.choices)
                for (const Clip* clip : choice.clips) {
                    if (choice.trait == "horse" && !outfit.rides) continue;
                    float ground = Acting::Take{&BoundClip::Of(*clip)}.GroundSpeed(outfit.rides) * step;
                    for (float time = step; time < clip->length; time += step) {
                        Pose before = PoseAt(outfit, *clip, time - step), now = PoseAt(outfit, *clip, time);
                        for (size_t i = 0; i < skeleton.legs.size(); ++i) {
                            const Skeleton::Leg& leg = skeleton.legs[i];
                            if (skeleton.bones[leg.upper].isOfHorse != outfit.rides) continue;
                            auto where = [&] {
                                return Text("{0} {1:.3f} {2}", clip->name, time, skeleton.rowNames[leg.row]);
                            };
                            ASSERT_LT((now.bones[leg.lower] * leg.end - now.soles[i] * leg.end).Length(), 6) << where();
                            ASSERT_LT(now.rows[leg.upper].width, 1.4f) << where();
                            ASSERT_LT((now.Joint(leg.lower) - before.Joint(leg.lower)).Length(), 30) << where();
                            for (float end : {leg.toe, leg.heel}) {
                                Vec2 from = before.soles[i] * Vec2{leg.end.x + end, 0},
                                     to = now.soles[i] * Vec2{leg.end.x + end, 0};
                                if (std::min(from.y, to.y) > -0.5f) ASSERT_NEAR(to.x - from.x, ground, 3) << where();
                            }
                        }
                    }
                }
}

TEST_F(Figures, TheFarHandTakesTheShaftAndNoBladeEntersTheGround) {
    Outfit outfit = OutfitOf({"Rank2_Armor", "25"});
    const Skeleton::Limb& arm = Skeleton::Get().farArm;
    for (float time : {0.f, 0.16f, 0.3f}) {
        Pose pose = PoseAt(outfit, Clip::Get("spear1"), time);
        Vec2 grip = pose.OnBlade(pose.rows[Skeleton::Get().grip].angle / outfit.weapon->blade);
        EXPECT_LT((pose.bones[arm.lower] * arm.end - grip).Length(), 1) << time;
    }
    for (float time = 0; time < 1; time += 0.02f)
        EXPECT_LT(PoseAt(outfit, Clip::Get("power"), time).OnBlade(1).y, 1) << time;
}

// A word that no state knows would silently get the clips of anybody.
TEST_F(Figures, EveryGaitAndKindOfWeaponHasClipsOfItsOwn) {
    auto isKnown = [](string_view state, const string& trait) {
        return Any(Figure::States().Find(state)->choices, [&](auto& choice) { return choice.trait == trait; });
    };
    for (const string& look : Wardrobe::Looks())
        for (const Piece* piece : Wardrobe::FindLook(look)) {
            EXPECT_TRUE(piece->gait == "run" || isKnown("run", piece->gait)) << piece->name;
            EXPECT_TRUE(piece->attack == "sword" || isKnown("Attack", piece->attack)) << piece->name;
        }
}

TEST_F(Figures, ABowIsCarriedInFrontAtEveryGait) {
    const Skeleton& skeleton = Skeleton::Get();
    Outfit outfit = OutfitOf({"103_body", "103_weapon"});
    for (auto& choice : Figure::States().Find("run")->choices)
        for (float time = 0; choice.trait != "horse" && time < choice.clips[0]->length; time += 0.04f) {
            Pose pose = PoseAt(outfit, *choice.clips[0], time);
            ASSERT_LT(pose.Joint(skeleton.farWeapon).x, pose.Joint(skeleton.root).x - 50) << choice.trait << time;
        }
}

TEST_F(Figures, AFlyingCapeDoesNotFoldOverItself) {
    Figure& figure = Dressed("Lord");
    figure.Wear(Slot::Armor, "Rank8_Armor");
    for (Slot slot : {Slot::Foot, Slot::Helmet, Slot::Weapon}) figure.Wear(slot, "");
    figure.Play("run");
    for (int frame = 0; frame < 40; ++frame) {
        Game::Frame(1 / 60.f);
        Drawing drawing;
        Screen::Draw(drawing);
        for (auto& batch : drawing.batches) {
            size_t end = drawing.EndOf(batch, &Drawing::Batch::firstIndex, drawing.indexes.size());
            auto corner = [&](size_t i) { return drawing.corners[batch.firstCorner + drawing.indexes[i]].place; };
            for (size_t i = batch.firstIndex; i < end; i += 3) {
                Vec2 one = corner(i + 1) - corner(i), other = corner(i + 2) - corner(i);
                ASSERT_GT(one.x * other.y - one.y * other.x, -1) << frame;
            }
        }
    }
}

TEST_F(Figures, GoOverFromOneClipIntoTheNextWithoutAJump) {
    Puppet puppet;
    puppet.outfit = OutfitOf({"Rank2_Armor", "1"});
    for (string name : {"run", "sword1", "death", "idle"}) {  // each is cut short
        std::optional<Vec2> tip;
        if (name != "run") tip = puppet.PoseNow().OnBlade(1);
        puppet.Begin(BoundClip::Of(Clip::Get(name)), 0);
        if (tip) EXPECT_LT((puppet.PoseNow().OnBlade(1) - *tip).Length(), 1) << name;
        puppet.Pass(0, name == "sword1" ? 0.04 : 0.3);
    }
}

TEST_F(Figures, TheFeetOfARunnerHoldAtAnySpeed) {
    for (float speed : {1.5f, 4.f, 9.f}) {
        Figure& figure = Dressed("Lord");
        figure.Play("run");
        int held = 0;
        constexpr float frame = 1 / 240.f;
        for (float before = 0; Time::now < 2;) {
            figure.object.position.x -= speed * frame;
            Game::Frame(frame);
            float x = figure.PlaceOf("foot_l").x;
            held += std::abs(x - std::exchange(before, x)) < 0.1f * speed * frame;
        }
        EXPECT_GT(held, 480 / 12) << speed;  // it is flat on the ground for an eighth of the time
        Game::Close();
    }
}

TEST_F(Figures, SlotsTakeTheNamesOfTheTables) {
    Figure& figure = *MakeFrom("t: Figure look=Lord horse=Horse_2 state=run").Get<Figure>();
    float mounted = figure.Height();
    figure.Wear(Slot::Helmet, "Rank3_Helmet");
    figure.Wear(Slot::Weapon, "Rank3_Helmet");
    figure.Wear(Slot::Foot, "no such thing");
    figure.Wear(Slot::Horse, "");
    EXPECT_EQ(figure.Worn(Slot::Helmet), "Rank3_Helmet");
    EXPECT_EQ(figure.Worn(Slot::Armor), "Rank0_Armor");
    EXPECT_EQ(figure.Worn(Slot::Weapon), "");
    EXPECT_EQ(figure.Worn(Slot::Foot), "");
    EXPECT_LT(figure.Height(), mounted);
    EXPECT_EQ(figure.State(), "run");
    ExpectMissing("no such thing");
}

TEST_F(Figures, ATintLeavesOutTheEyes) {
    Figure& figure = Dressed("Lord");
    figure.hasShadow = false;
    figure.tint = Red;
    auto countOf = [](int least) {
        return std::ranges::count_if(Corners(), [&](auto& corner) { return corner.color.g >= least; });
    };
    EXPECT_EQ(countOf(1), 4);
    figure.tintShare = 0.5f;
    EXPECT_EQ(countOf(1), Corners().size());
    EXPECT_GT(countOf(180), 4) << "a light one lies thin on the face";
}

TEST_F(Figures, DeadMonstersVanishAndComeBackIdleFromThePool) {
    Figure& figure = Dressed("Enemy_101");
    figure.Play("death");
    Run(1.5f);
    EXPECT_TRUE(Corners().empty());
    figure.SetActive(false);
    figure.SetActive(true);
    EXPECT_EQ(figure.State(), "idle");
    EXPECT_EQ(Corners().back().color.a, 255);
}

TEST_F(Figures, TheLordStaysDownUntilHeIsToldToRise) {
    Figure& figure = Dressed("Lord");
    Run(0.1f);
    float standing = Extent().height;
    figure.Play("death");
    Run(3);
    EXPECT_NEAR(Extent().width, standing, standing / 4);
    EXPECT_LT(figure.PlaceOf("head").y, 0.6f);
    figure.Play("idle");
    Run(0.3f);
    EXPECT_GT(figure.PlaceOf("head").y, 1.2f);
}

TEST_F(Figures, NeighboursDoNotMoveAlike) {
    vector<float> heads;
    for (int i = 0; i < 6; ++i) heads.push_back(Dressed("Enemy_101").PlaceOf("head").y);
    std::ranges::sort(heads);
    EXPECT_EQ(std::ranges::adjacent_find(heads), heads.end());
}

TEST_F(Figures, FitIntoTheirBoxOnACanvas) {
    Figure& figure = *MakeFrom("t: Canvas\n  Figure width=300 height=400 left=100 top=200").GetBelow<Figure>();
    for (string look : {"Lord", "Enemy_110", "Enemy_510", "2028/2028"}) {
        figure.SetLook(look);
        Rect seen = Extent(), box = Rect{100, 200, 300, 400}.Inset(-20);  // it breathes
        EXPECT_NEAR(seen.Within(box).width * seen.Within(box).height, seen.width * seen.height, 1) << look;
        EXPECT_GT(seen.width, 190) << look;
        EXPECT_NEAR(seen.Bottom(), 600, 10) << look;
    }
}

TEST_F(Figures, AClipThatDoesNotFitThemNamesFileAndLine) {
    const std::pair<string, string> cases[] = {{"wing 0", "a figure has no wing"},
                                               {"effect 0 smoke-ring root", "there is no effect smoke-ring"},
                                               {"trail 0 1 dust", "dust has no ribbon"},
                                               {"nose= red", "a figure swaps only eyes, weapon and off"},
                                               {"horse run", "run is no clip of a horse"}};
    for (auto& [line, error] : cases)
        EXPECT_EQ(ErrorOf([&] { BoundClip(Clip::Parse("t.txt", "length 1\ntime 0\n" + line)); }), "t.txt:3: " + error);
}
