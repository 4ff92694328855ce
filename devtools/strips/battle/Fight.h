/*
 * Builds a battle scene, starts effects and numbers in it and moves its time on for a Sheet to
 * take pictures. The constructor clears the game and loads the charts before it places backdrop,
 * camera and figures, so a new Fight ends the scene of the one before. Cast puts effects on the
 * lord or on foes, and may leave some hidden in _series. Only Run of this class reveals those;
 * running the Sheet directly leaves them hidden.
 */
#pragma once
#include "battle/backdrop/BackgroundScrolling.h"
#include "devtools/strips/Sheet.h"
#include "engine/motion/animator.h"
#include "engine/motion/figure/figure.h"
#include "engine/motion/particles.h"
#include "engine/world/numbers.h"
#include "tables/BackendChart.h"
#include "tables/skills/PlayerSkill.h"

// A posed fight for pictures, in a game begun anew: the lord and four officers against six monsters.
class Fight {
public:
    Ref<Figure> lord;

    // The way shifts camera and fighters alike, so the same group stands before another stretch of
    // the backdrop.
    explicit Fight(const string& place, float way = 0) : _way(way) {
        Game::Close();
        CreateCharts();
        // Throws at the first fault; without faults the loop does nothing.
        for (const string& fault : LoadCharts(Files::DataFolder() + "/content/tables")) throw std::runtime_error(fault);
        Make<BackgroundScrolling>()->Init(place);
        _camera = &Object::Create("camera").Add<Camera>();
        _camera->size = 4.5f;
        _camera->object.position.x = way;
        for (auto [look, spot] : {std::pair("1021/1021", Vec2{-6.6f, -1.1f}),
                                  {"2029/2029", {-5.2f, -2.3f}},
                                  {"3016/3016", {-4.1f, -1.1f}},
                                  {"2028/2028", {-2.8f, -2.2f}}})
            Stand(look, spot, true);
        lord = Stand("Costume30004", {-0.6f, -1.8f}, true);
        ShowHealth(*lord, "UIHpBar", 0.8f);
        // The last digit picks the monsters: "Stage_05" gives 5 and so "Enemy_501" to "Enemy_506".
        // Other places, such as "Stage_DG03", use those of 2.
        int sector = place.starts_with("Stage_0") ? place.back() - '0' : 2;
        for (Vec2 spot :
             {Vec2{1.5f, -1.8f}, {2.7f, -1.1f}, {3.6f, -2.3f}, {4.7f, -1.3f}, {5.7f, -2.1f}, {6.8f, -1.2f}}) {
            _foes.push_back(Stand(Text("Enemy_{0}0{1}", sector, _foes.size() + 1), spot, false));
            // Health grows with distance, from 1.5 / 7, about 0.21, to 6.8 / 7, about 0.97.
            ShowHealth(*_foes.back(), "foe-health-bar", spot.x / 7);
        }
    }

    void Run(Sheet& sheet, float seconds) {
        // Steps of a hundredth, one frame each, so a hidden effect appears close to its time. The
        // limit of half a step absorbs rounding: 0.06 makes six steps, 0.078 makes eight.
        for (; seconds > 0.005f; seconds -= 0.01f) {
            sheet.Run(0.01f);
            for (auto& [due, effect] : _series)
                if (effect) effect->SetActive(Time::now >= due);
        }
    }

    void LookAtLord() {
        _camera->size = 2.4f;
        _camera->object.position = lord->object.position + Vec3(0, 1.5f);
    }

    Object& Put(const string& name, const Figure& on, float height = 0) {
        Object& effect = Make(name);
        effect.position = on.object.position + Vec3(0, height);
        if (auto* particles = effect.Get<Particles>()) particles->Play();
        return effect;
    }

    // A name that the skill chart knows follows that skill's own rules. For the rest, parts of the
    // name decide: "NormalMonsterHitedEffect" holds "Hited", so it lands on the first foe, and
    // "Effect", so it sits at chest height. Only an "Arrow" flies.
    void Cast(const string& name) {
        auto isOneOf = [&](std::initializer_list<string_view> parts) {
            return Any(parts, [&](string_view part) { return Contains(name, part); });
        };
        for (auto& skill : Chart::PlayerSkill->List())
            if (skill.SkillObject == name) return Cast(skill);
        float height = isOneOf({"Arrow", "Effect", "Set", "Command"}) ? chest : 0;
        Object& effect =
            Put(name, isOneOf({"Wee", "Chok", "Gun", "Set", "Command", "Hited"}) ? *_foes[0] : *lord, height);
        if (isOneOf({"Arrow"})) Fly(effect);
    }

    // A quarter of the kinds; the turn tells which.
    void ShowNumbers(size_t turn) {
        struct Shown {
            const char *kind, *text;
            int foe;  // -1: the lord
            bool atChest = false;
        };
        const vector<Shown> turns[] = {
            {{"criticalDamageNumber", "2만 4860", 0},
             {"normalDamageNumber", "8412", 3},
             {"recorverText", "+1250", -1, true}},
            {{"superCriticalDamageNumber", "3억 1200만", 0},
             {"normalPlayerDamageNumber", "730", -1},
             {"normalDamageNumber", "61만 2040", 2},
             {"buffDamageNumber", "스턴", 5, true}},
            {{"countryDamageNumber", "98만 5500", 0},
             {"doubleDamageText", "8412", 4},
             {"normalDamageNumber", "8412", 4},
             {"pagiSkillText", "투명장막", -1}},
            {{"commandDamageNumber", "47만 1900", 1}, {"setDamageText", "악령의 심판\n52만 300", 4, true}}};
        Object& numbers = Make("damage-numbers");
        // Turns wrap around, so with four sets turn 5 shows set 1 again.
        for (const Shown& shown : turns[turn % std::size(turns)]) {
            // The sign is tested before the cast, as -1 would become a huge index.
            const Figure& on = shown.foe < 0 ? *lord : *_foes[size_t(shown.foe)];
            Vec3 place = on.object.position + Vec3(0, shown.atChest ? chest : on.Height());
            // Each child serves the kind it is named after; a kind without a child shows nothing.
            for (Object* part : numbers.Children())
                if (part->name == shown.kind) part->Get<FloatingNumbers>()->Spawn(place, shown.text);
        }
    }

private:
    static constexpr float chest = 0.95f;

    Ref<Figure> Stand(string_view look, Vec2 spot, bool isFriend) {
        Figure& figure = Object::Create(look).Add<Figure>();
        figure.SetLook(look);
        figure.object.position = {_way + spot.x, spot.y};
        // Friends are mirrored, so that the two sides face opposite ways.
        figure.object.scale.x = isFriend ? -1 : 1;
        return &figure;
    }

    static void ShowHealth(const Figure& of, string_view kind, float share) {
        // The bar hangs below the figure's own object, so adding the height puts it at the top of
        // the figure.
        Object& bar = Make(kind, &of.object);
        bar.position.y += of.Height();
        bar.GetBelow<Bar>()->MoveTo(share);
    }

    void Cast(const Chart::PlayerSkill::Item& skill) {
        if (skill.SkillTargetType != Chart::PlayerSkill::Item::TargetType::Enemy) {
            Object& effect = Put(skill.SkillObject, *lord);
            if (skill.MoveType == "Line") Fly(effect);
            return;
        }
        // Never more hits than there are foes, even for a skill with a higher count.
        for (size_t i = 0; i < std::min(size_t(skill.TargetCount), _foes.size()); ++i) {
            // Hits on the same target spread over foes 0, 2, 4, 1, 3 and then 0 again; otherwise
            // hit i takes foe i.
            Object& effect = Put(skill.SkillObject, *_foes[skill.TargetSame ? i * 2 % 5 : i]);
            if (!skill.TargetSame || i == 0) continue;
            effect.SetActive(false);
            // The first hit shows at once, the second after 0.2 seconds, the third after 0.4.
            _series.push_back({Time::now + 0.2 * double(i), &effect});
        }
    }

    // 9.6 units in 1.2 seconds, an even 8 a second.
    static void Fly(Object& effect) { Tween::Move(effect, effect.position + Vec3(8 * 1.2f, 0), 1.2f, {Ease::Linear}); }

    vector<std::pair<double, Ref<Object>>> _series;  // hidden until then
    float _way;
    Ref<Camera> _camera;
    vector<Ref<Figure>> _foes;
};
