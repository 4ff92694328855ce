// Draws every backdrop with fighters before it, and every template of battle/effects as a strip of pictures.
#include <filesystem>
#include <iostream>

#include "battle/backdrop/Backdrop.h"
#include "devtools/strips/Sheet.h"
#include "engine/motion/animator.h"
#include "engine/motion/figure.h"
#include "engine/motion/particles.h"

namespace {
constexpr int columns = 6, rowsPerSheet = 4;
constexpr float groundRow = -1.7f;

void MakeStage(string_view place, float size, Vec3 eye) {
    Game::Close();
    Make<Backdrop>()->Show(place);
    Camera& camera = Object::Create("camera").Add<Camera>();
    camera.size = size;
    camera.object.position = eye;
}

void Stand(string_view look, float x, float y, bool looksRight) {
    Figure& figure = Object::Create(look).Add<Figure>();
    figure.SetLook(look);
    figure.object.position = {x, y, 0};
    figure.object.scale.x = looksRight ? -1 : 1;
}

void DrawPlace(Sheet& sheet, const string& place, float way) {
    MakeStage(place, 4.5f, {way, 0, 0});
    Stand("2028/2028", way - 4.6f, Backdrop::backRow, true);
    Stand("2029/2029", way - 3.2f, Backdrop::frontRow, true);
    Stand("Costume30004", way - 1.1f, groundRow, true);
    int sector = place.starts_with("Stage_0") ? place.back() - '0' : 7;
    Stand(Text("Enemy_{0}01", sector), way + 1.6f, groundRow, false);
    Stand(Text("Enemy_{0}02", sector), way + 3.4f, Backdrop::frontRow, false);
    Stand(Text("Enemy_{0}03", sector), way + 4.9f, Backdrop::backRow, false);
    sheet.Run(0.3f);
    sheet.Take();
}

// At full size, and then on the widest screen at four places along the way.
void DrawBackdrop(const string& place, const string& file) {
    Sheet near(1, {1920, 1080}, 1);
    DrawPlace(near, place, 0);
    near.Save(file + ".png");
    Sheet along(2, {980, 420}, 2);
    for (float way : {13.7f, 30.f, 75.f, -160.f}) DrawPlace(along, place, way);
    along.Save(file + "-along.png");
}

void PutOnCard(const string& name) {
    Game::Close();
    Camera& camera = Object::Create("camera").Add<Camera>();
    camera.size = 2.2f;
    camera.background = Color::Hex(0x2A1C18);
    Object::Create("card").Add<SpriteRenderer>().sprite = {"Frame_" + name.substr(name.rfind('_') + 1)};
    Make(name).Get<Particles>()->Play();
}

// Where the fight would put it: on the lord or on his foe, at the feet or at the chest.
void PutOnField(const string& name, const string& place) {
    auto isOneOf = [&](std::initializer_list<string_view> parts) {
        return Any(parts, [&](string_view part) { return Contains(name, part); });
    };
    bool travels = isOneOf({"OhSkill", "50010", "50014", "Arrow"});
    bool isOnLord = travels || isOneOf({"50002", "50004", "50011", "50013", "50015", "Boss", "MonsterAttack"});
    float lord = travels ? -2.2f : isOnLord ? 0 : -2.4f;
    MakeStage(place, isOneOf({"Boss"}) ? 4.5f : 3.3f, {0, isOneOf({"Boss"}) ? 0 : 0.7f, 0});
    Stand("Costume30004", lord, groundRow, true);
    Stand("Enemy_201", lord + 2.4f, groundRow, false);
    Object& effect = Make(name);
    effect.position = {isOnLord ? lord : 0, groundRow + (isOneOf({"Arrow", "Effect", "Set", "Command"}) ? 0.95f : 0),
                       0};
    if (isOneOf({"50010", "50014", "Arrow"})) Tween::Move(effect, effect.position + Vec3(5, 0), 1.2f, {Ease::Linear});
}

float LengthOf(const string& name) {
    Game::Close();
    auto* animator = Make(name).Get<Animator>();
    if (!animator) return Contains(name, "FX_") || Contains(name, "Arrow") ? 0.9f : 0.22f;
    double start = Time::now;
    while (!animator->IsFinished()) Game::Frame(0.02f);
    return float(Time::now - start);
}

void DrawStrip(Sheet& sheet, const string& name, const string& place) {
    float seconds = LengthOf(name);
    Contains(name, "FX_") ? PutOnCard(name) : PutOnField(name, place);
    Label& title = Object::Create("title").Add<Label>();
    title.text = name;
    title.size = 130;
    title.edgeWidth = 16;
    title.object.position.y = 860;
    for (int picture = 0; picture < columns; ++picture) {
        sheet.Run(seconds * (picture == 0 ? 0.09f : 0.155f));
        sheet.Take();
    }
}

void DrawEffects(vector<string> names, const string& folder) {
    std::erase_if(names, [](const string& name) { return name.ends_with(" 1"); });  // the same, put elsewhere
    for (size_t first = 0; first < names.size(); first += rowsPerSheet) {
        size_t count = std::min<size_t>(rowsPerSheet, names.size() - first);
        Sheet sheet(int(count), {330, 330}, columns);
        for (size_t i = 0; i < count; ++i) DrawStrip(sheet, names[first + i], i % 2 ? "Stage_01" : "Stage_02");
        sheet.Save(Text("{0}/effect-{1}.png", folder, names[first]));
    }
}
}

int main(int count, char** words) try {
    if (count < 2) {
        std::cerr
            << "battle-strips FOLDER [NAME...]: draws all backdrops and effects, or those whose names hold a NAME\n";
        return 2;
    }
    vector<string> wanted(words + 2, words + count);
    auto isUnwanted = [&](const string& name) {
        return !wanted.empty() && !Any(wanted, [&](const string& part) { return Contains(name, part); });
    };
    LoadLayouts(Files::ProjectFolder() + "/battle/effects");
    vector<string> effects = LayoutNames();
    LoadLayouts(Files::ProjectFolder());
    for (std::filesystem::path file : Files::ListContent("backdrops"))
        if (string place = file.stem(); !isUnwanted(place)) DrawBackdrop(place, Text("{0}/{1}", words[1], place));
    std::erase_if(effects, [&](const string& name) { return std::islower(name[0]) || isUnwanted(name); });
    DrawEffects(effects, words[1]);
    Game::Close();
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}
