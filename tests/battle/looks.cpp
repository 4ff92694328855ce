#include "engine/draw/drawing.h"
#include "engine/motion/particles.h"
#include "engine/world/numbers.h"
#include "tables/skills/PlayerSkill.h"
#include "tests/tables/Tables.h"

namespace {
// What the templates paint around the origin, where a small monster would stand.
class Looks : public Running {
protected:
    static constexpr float face = 1.2f, chest = 0.95f, crown = 1.9f;

    Looks() { Screen::size = {120, 90}; }

    // The places of the world at which less than a third of the background comes through.
    vector<Vec2> Hidden() {
        Bitmap dark = Shot(Black), light = Shot(White);
        vector<Vec2> places;
        for (int y = 0; y < dark.height; ++y)
            for (int x = 0; x < dark.width; ++x)
                if (light.At(x, y).b - dark.At(x, y).b < 85)
                    places.push_back(Camera::ScreenToWorld({float(x) + 0.5f, float(y) + 0.5f}));
        return places;
    }

    static vector<string> Skills() {
        LoadGameTables();
        vector<string> names{"WeeSkill", "ChokSkill", "GunSkill"};
        for (auto& skill : Chart::PlayerSkill->List())
            if (skill.SkillObject != "None" && skill.MoveType != "Line") names.push_back(skill.SkillObject);
        return names;
    }

private:
    Bitmap Shot(Color background) {
        _camera.background = background;
        Drawing drawing;
        Screen::Draw(drawing);
        return drawing.Rasterize();
    }

    Camera& _camera = Object::Create("camera").Add<Camera>();
};
}

TEST_F(Looks, ASkillIsAsWideAsItsBoxAndHidesNoFaceForLongerThanABlow) {
    for (const string& name : Skills()) {
        Ref<Object> skill = &Make(name);
        float width = skill->Get<Collider>()->size.x;
        float reach = 0;
        int hiding = 0, longest = 0;
        for (Run(0.1f); skill; Run(0.1f)) {  // it ends itself
            for (Vec2 place : Hidden()) reach = std::max(reach, std::abs(place.x));
            for (Object* part : skill->Children()) part->alpha = part->Get<Particles>()->order > 0;
            auto isOnFace = [](Vec2 place) { return (place - Vec2{0, face}).Length() < 0.3f; };  // 32 pixels
            hiding = std::ranges::count_if(Hidden(), isOnFace) > 16 ? hiding + 1 : 0;
            longest = std::max(longest, hiding);
            for (Object* part : skill->Children()) part->alpha = 1;
        }
        EXPECT_GT(reach, 0.9f * width / 2) << name;
        EXPECT_LE(longest, 3) << name;
    }
}

TEST_F(Looks, EveryKindOfNumberStaysAboveTheHeadAndFades) {
    Object& kinds = Make("damage-numbers");
    ASSERT_EQ(kinds.Children().size(), 11);
    for (Object* kind : kinds.Children()) {
        SCOPED_TRACE(kind->name);
        auto& numbers = *kind->Get<FloatingNumbers>();
        EXPECT_TRUE(numbers.gradient.empty() || Gradient::Find(numbers.gradient));
        bool isFromChest =
            kind->name == "recorverText" || kind->name == "buffDamageNumber" || kind->name == "setDamageText";
        numbers.Spawn({0, isFromChest ? chest : crown}, "3억 1200만");
        Run(0.1f);
        vector<Vec2> hidden = Hidden();
        EXPECT_FALSE(hidden.empty());
        EXPECT_FALSE(Any(hidden, [](Vec2 place) { return place.y < crown; }));
        Run(1);
        EXPECT_TRUE(Hidden().empty());
    }
}

TEST_F(Looks, NumbersOverOneHeadStayReadable) {
    Object& kinds = Make("damage-numbers");
    auto show = [&](int times) {
        for (int i = 0; i < times; ++i)
            for (size_t kind : {0, 2}) kinds.Children()[kind]->Get<FloatingNumbers>()->Spawn({0, crown}, "61만 2040");
        Run(0.2f);
        return Hidden().size();
    };
    size_t alone = show(1);
    Run(1);
    EXPECT_GT(show(3), 2.8 * double(alone));
}

TEST_F(Looks, AHealthBarEmptiesToTheLeftAlsoOnOneWhoHasTurnedRound) {
    Object::Create("eye").Add<Camera>().size = 0.4f;
    for (auto [name, isFriend] : {std::pair("UIHpBar", true), {"foe-health-bar", false}}) {
        Object& actor = Object::Create("actor");
        actor.scale.x = isFriend ? -1 : 1;
        Object& bar = Make(name, &actor);
        bar.GetBelow<Bar>()->MoveTo(0.5f);
        Run(1);
        Drawing drawing;
        Screen::Draw(drawing);
        Bitmap picture = drawing.Rasterize();
        auto at = [&](float x) {
            Vec2 pixel = Camera::WorldToScreen({x, bar.position.y});
            return picture.At(int(pixel.x), int(pixel.y));
        };
        EXPECT_EQ(at(-0.15f).g > at(-0.15f).r, isFriend);
        EXPECT_GT(at(-0.15f).r + at(-0.15f).g, 2 * (at(0.15f).r + at(0.15f).g)) << name;
        actor.Destroy();
    }
}
