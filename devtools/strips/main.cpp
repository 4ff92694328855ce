// Draws every clip as a strip of pictures and every figure in motion, with the game's own engine.
#include <iostream>

#include "devtools/strips/Sheet.h"
#include "engine/motion/clip.h"
#include "engine/motion/figure/wardrobe.h"
#include "engine/motion/particles.h"
#include "engine/world/numbers.h"

namespace {
// MomentsOf cuts a clip into this many steps and DrawStrip gives the sheet as many pictures to a
// row, so both must use the same number.
constexpr int columns = 8;

// An empty horse or weapon means that MakeFigure puts none on, which is why an entry may name a
// look alone.
struct Actor {
    string look, horse, weapon;
};
// DrawStrip gives each entry a row of its own. DrawExchange takes the first one as the lord, so
// the order matters there.
const Actor cast[] = {{"Costume30004"}, {"Enemy_110"}, {"2029/2029"}, {"Costume30007", "Horse_5"}};
// Keyed by the trait of a choice. DrawStrip looks up "any" just for the state "Attack"; in other
// states such a clip is drawn without an added weapon.
const Map<string, string> weapons{{"spear", "811_weapon"},
                                  {"glaive", "Partner2028_Weapon"},
                                  {"bow", "103_weapon"},
                                  {"magic", "Partner2029_Weapon"},
                                  {"any", "1"}};
// A trait found here replaces the whole cast with one creature, so the strip has a single row.
const Map<string, string> creatures{{"float", "Enemy_501"}, {"fly", "Enemy_603"},   {"hop", "Enemy_105"},
                                    {"claw", "Enemy_304"},  {"march", "Enemy_302"}, {"prowl", "Enemy_504"},
                                    {"stomp", "Enemy_602"}, {"caper", "Enemy_104"}};

// Closes the game before it builds camera and ground, so figures for a picture must be made after
// this call. The height is that of the visible part in world units: the centre lies at 0.42 of it
// and half of it reaches down, which leaves 0.08 of it below zero, where the figures stand.
void MakeStage(float height) {
    Game::Close();
    Camera& camera = Object::Create("camera").Add<Camera>();
    camera.size = height / 2;
    camera.object.position.y = height * 0.42f;
    camera.background = Color::Hex(0xDCC79A);
    SpriteRenderer& ground = Object::Create("ground").Add<SpriteRenderer>();
    ground.sprite = {"white"};
    ground.color = Color::Hex(0xB99A66);
    ground.order = -1;
    ground.object.scale = {100, 2.8f};
    ground.object.position.y = -0.95f;
}

Figure& MakeFigure(const Actor& actor) {
    Figure& figure = Object::Create(actor.look).Add<Figure>();
    figure.SetLook(actor.look);
    if (!actor.horse.empty()) figure.Wear(Figure::Slot::Horse, actor.horse);
    if (!actor.weapon.empty()) figure.Wear(Figure::Slot::Weapon, actor.weapon);
    return figure;
}

// Evenly spread, but so that one picture shows the moment of the first event.
vector<float> MomentsOf(const Clip& clip) {
    // With a length of 0.8 the step is 0.1. A first event at 0.25 gives fmod(0.255, 0.1) = 0.055,
    // so the pictures fall at 0.055, 0.155, 0.255 and so on, the third just after the event. The
    // added 0.005 keeps that picture from being taken a moment too early. Without events the first
    // picture is at 0.
    float step = clip.length / columns, first = clip.events.empty() ? 0 : std::fmod(clip.events[0].time + 0.005f, step);
    vector<float> moments;
    for (int i = 0; i < columns; ++i) moments.push_back(first + step * float(i));
    return moments;
}

// A clip without a state is played on top.
void DrawStrip(const Controller::State& state, const Controller::Choice& choice, const Clip& clip, const string& file) {
    bool isWide = !clip.trails.empty() || state.name == "death";
    vector<Actor> actors(std::begin(cast), std::end(cast));
    if (auto* look = creatures.Find(choice.trait)) actors = {{*look}};
    Sheet sheet(int(actors.size()), {isWide ? 480.f : 320.f, 340}, columns);
    for (const Actor& actor : actors) {
        MakeStage(1);
        Figure& figure = MakeFigure(actor);
        // An actor who rides already, such as the last of the cast, keeps his own horse.
        if (choice.trait == "horse" && !figure.IsRiding()) figure.Wear(Figure::Slot::Horse, "Horse_2");
        // Brings tall and small figures to 0.58 of a stage that is 1 high: a height of 2.9 gives a
        // scale of 0.2. The height is read after the horse is on and before the weapon for the
        // trait.
        figure.object.scale = Vec3(1, 1) * (0.58f / figure.Height());
        if (choice.trait != "any" || state.name == "Attack")
            if (auto* weapon = weapons.Find(choice.trait)) figure.Wear(Figure::Slot::Weapon, *weapon);
        figure.object.position.x = clip.trails.empty() ? 0 : 0.1f;
        sheet.Run(0.2f);
        if (state.name.empty()) figure.PlayOnTop(clip.name);
        else figure.PlayClip(clip);
        // Two whole lengths pass before the first picture. As they are whole, a clip that repeats
        // is back at its beginning, and the moments still fit.
        if (clip.loop == 0) sheet.Run(clip.length * 2);
        float now = 0;
        for (float moment : MomentsOf(clip)) {
            // Run takes the time that passes, not a point in time, so the previous moment is
            // subtracted: 0.055 and 0.155 become runs of 0.055 and 0.1.
            sheet.Run(moment - std::exchange(now, moment));
            sheet.Take();
        }
    }
    sheet.Save(file);
}

// Two who strike each other, with all that the fight adds to a blow.
void DrawExchange(const string& file) {
    constexpr int rows = 5, across = 4;
    Sheet sheet(rows, {600, 380}, across);
    MakeStage(4.2f);
    Figure &lord = MakeFigure(cast[0]), &foe = MakeFigure({"Enemy_102"});
    lord.object.position.x = -1;
    // Mirrors the lord, who stands on the left, so that the two are turned to each other.
    lord.object.scale.x = -1;
    lord.order = 1;
    foe.object.position.x = 1;
    auto& numbers = Object::Create("numbers").Add<FloatingNumbers>();
    numbers.order = 3;
    numbers.size = 48;
    numbers.edgeWidth = 7;
    // Called once in each direction, so that either figure's "attack" event makes the other one
    // take the blow. The handler holds references to both figures and to the numbers, so it must
    // not fire once this stage is gone.
    auto strikes = [&](Figure& one, Figure& other) {
        one.On("attack", {&one, [&] {
            auto& sparks = Object::Create("sparks").Add<Particles>();
            sparks.order = 2;
            sparks.object.position = other.object.position + Vec3(0, other.Height() * 0.42f);
            // The sparks are mirrored in the same way as the figure that is struck.
            sparks.object.scale.x = other.object.scale.x;
            sparks.SetEffect(Effect::Get("hit"));
            numbers.Spawn(other.object.position + Vec3(0, other.Height()), "8,412");
            other.PlayOnTop("hit");
        }});
    };
    strikes(lord, foe);
    strikes(foe, lord);
    sheet.Run(0.2f);
    // Keyed by the picture before which the cue is played. At 0.056 seconds a picture, cue 5 comes
    // 0.28 seconds after cue 0. The last cue, at 13, leaves seven of the twenty pictures for the
    // fall.
    const Map<int, std::pair<Figure*, string>> script{
        {0, {&lord, "Attack"}}, {5, {&foe, "Attack"}}, {9, {&lord, "Attack"}}, {13, {&foe, "death"}}};
    for (int picture = 0; picture < rows * across; ++picture) {
        if (auto* cue = script.Find(picture)) cue->first->Play(cue->second);
        sheet.Run(0.056f);
        sheet.Take();
    }
    sheet.Save(file);
}

// A row for each actor, as large as a phone shows him, at the moments at which a figure is most likely to go wrong.
void DrawParade(std::span<const Actor> actors, const string& file) {
    struct Moment {
        string state;
        // Figure::Play is called this many times in a row, as a repeated call moves on to the
        // state's next clip.
        int turn;  // which of the state's clips
        // The seconds are how long the clip has run when the picture is taken; x counts in stage
        // heights from the middle.
        float seconds, x;
    };
    const Moment moments[] = {{"death", 1, 0.6f, 2.85f},    {"skill", 1, 0.36f, 2.3f},   {"run", 1, 0.3f, -2.8f},
                              {"idle", 1, 0.3f, -3.5f},     {"Attack", 2, 0.25f, 1.65f}, {"Attack", 1, 0.18f, -0.55f},
                              {"Attack", 1, 0.11f, -1.95f}, {"Attack", 2, 0.11f, 0.15f}};  // the longest first
    constexpr float pixelsPerUnit = 100;
    float height = 0;
    // The tallest actor sets the scale for all rows, with a quarter of his height to spare. These
    // figures serve for measuring alone; the rows make their own after MakeStage.
    for (const Actor& actor : actors) height = std::max(height, MakeFigure(actor).Height() * 1.25f);
    // Eight heights across give places from -4 to 4, which hold all x values above and the name at
    // 3.5.
    float width = 8 * height;
    Sheet sheet(int(actors.size()), Vec2{width, height} * pixelsPerUnit, 1);
    for (const Actor& actor : actors) {
        MakeStage(height);
        // Time left until the one picture of this row, which shows all eight figures at once.
        float left = 1;
        for (auto& [state, turn, seconds, x] : moments) {
            Figure& figure = MakeFigure(actor);
            figure.object.position.x = x * height;
            // Lets time pass until this clip must start. From 1 the first run is 0.4, leaving 0.6
            // for the death; the next is 0.24, leaving 0.36 for the skill. Equal seconds give a
            // run of 0. The moments must therefore stay sorted from long to short, or a run would
            // be negative.
            sheet.Run(std::exchange(left, seconds) - seconds);
            for (int i = 0; i < turn; ++i) figure.Play(state);
        }
        sheet.Run(left);
        // The name is made after the last long run and gets a mere millisecond, so that it is in
        // the picture but has hardly begun to move.
        auto& names = Object::Create("name").Add<FloatingNumbers>();
        names.size = 16 * height;
        names.edgeWidth = 5;
        names.Spawn(Vec2{3.5f, 0.75f} * height, actor.look + " " + actor.weapon);
        sheet.Run(0.001f);
        sheet.Take();
    }
    sheet.Save(file);
}

// Every look by its kind, the tall ones last; and the lord's, on each horse and with each weapon.
Map<string, vector<Actor>> Parades() {
    Map<string, vector<Actor>> parades;
    for (const string& look : Wardrobe::Looks()) {
        if (look.starts_with("Costume")) parades["lords"].push_back({look});
        else if (look.starts_with("Enemy_"))
            parades[MakeFigure({look}).Height() > 2.4f ? "bosses" : "monsters"].push_back({look});
        else if (Contains(look, "/")) parades["officers"].push_back({look});
    }
    // A copy, since the loops below add entries to the map while they read the lords.
    const vector<Actor> lords = parades["lords"];
    // The horses go round from 1 to 6, so the seventh lord rides Horse_1 again.
    for (size_t i = 0; i < lords.size(); ++i)
        parades["riders"].push_back({lords[i].look, Text("Horse_{0}", i % 6 + 1)});
    // Pieces are numbered from 1 without a gap; the first number that is not found ends the loop.
    // The lords take turns by eleven, so the list must hold at least that many once there are ten
    // pieces.
    for (int item = 1; Wardrobe::FindPiece(std::to_string(item)); ++item)
        parades["weapons"].push_back({lords[item % 11].look, "", std::to_string(item)});
    return parades;
}

// Thirteen actors give three files, numbered 1 to 3, with six, six and one row. An empty list
// writes no file.
void DrawParades(const string& kind, std::span<const Actor> actors, const string& folder) {
    constexpr size_t rows = 6;
    for (size_t first = 0; first < actors.size(); first += rows)
        DrawParade(actors.subspan(first, std::min(rows, actors.size() - first)),
                   Text("{0}/parade-{1}{2}.png", folder, kind, first / rows + 1));
}
}

int main(int count, char** words) try {
    // Comes before words + 2 is used, which needs a folder to be there. A wrong call ends with 2,
    // an exception with 1.
    if (count < 2) {
        std::cerr << "strips FOLDER [NAME...]: draws the clips and the figures, or only those named: a clip, exchange, "
                     "lords, riders, weapons, officers, monsters, bosses, or looks like Enemy_101\n";
        return 2;
    }
    vector<string> wanted(words + 2, words + count), done;
    // Gives an empty path for a name that was not asked for or is done already, and marks the
    // others as done. Ask once per name: a second call refuses it. A clip shared by several states
    // is thus drawn for the first of them.
    auto fileFor = [&](const string& name) {
        if (std::ranges::count(done, name) || !(wanted.empty() || std::ranges::count(wanted, name))) return string();
        return Text("{0}/clip-{1}.png", words[1], done.emplace_back(name));
    };
    for (auto& state : Figure::States().states)
        for (auto& choice : state.choices)
            for (const Clip* clip : choice.clips)
                if (string file = fileFor(clip->name); !file.empty()) DrawStrip(state, choice, *clip, file);
    if (string file = fileFor("hit"); !file.empty()) DrawStrip({}, {}, Clip::Get("hit"), file);
    if (string file = fileFor("exchange"); !file.empty()) DrawExchange(file);
    // The path is dropped here; the call serves to filter the kinds, and DrawParades names its own
    // files.
    for (auto& [kind, actors] : Parades())
        if (!fileFor(kind).empty()) DrawParades(kind, actors, words[1]);
    vector<Actor> chosen;
    // Names that are no look, such as clips and kinds, are passed over here.
    for (const string& name : wanted)
        if (!Wardrobe::FindLook(name).empty()) chosen.push_back({name});
    DrawParades("chosen", chosen, words[1]);
    Game::Close();
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}
