// Draws every backdrop with fighters before it, and every template of battle/effects where the game would put it.
#include <filesystem>
#include <iostream>

#include "devtools/strips/battle/Fight.h"
#include "tables/growth/BookRank.h"

namespace {
// At full size, and then on the widest screen at four places along the way.
void DrawBackdrop(const string& place, const string& file) {
    // Each call builds the scene anew, so every picture shows the same moment.
    auto draw = [&](Sheet& sheet, float way) {
        Fight fight(place, way);
        sheet.Run(0.3f);
        sheet.Take();
    };
    Sheet near(1, {1920, 1080}, 1);
    draw(near, 0);
    near.Save(file + ".png");
    // Made only after the first sheet is done, because the constructor of a Sheet sets the
    // screen's size for everything drawn later.
    Sheet along(2, {980, 420}, 2);
    for (float way : {13.7f, 30.f, 75.f, -160.f}) draw(along, way);
    along.Save(file + "-along.png");
}

// Four moments, each before another backdrop.
void DrawEffect(const string& name, const string& file) {
    Game::Close();
    // The effect first plays alone, to measure how long it lasts. The Ref is tested at every step
    // because the effect may be gone before it reports its end.
    Ref<Animator> animator = Make(name).Get<Animator>();
    // Stands for effects without an Animator.
    float seconds = Contains(name, "Arrow") ? 0.6f : 0.2f;
    if (animator)
        for (seconds = 0; animator && !animator->IsFinished(); seconds += 0.02f) Game::Frame(0.02f);
    Sheet sheet(2, {960, 540}, 2);
    // Shares of the measured length: an effect of one second is taken at 0.13, 0.34, 0.6 and 0.83
    // seconds. Each moment has its own Fight, so the effect starts again from the beginning.
    for (auto [place, share] : {std::pair("02", 0.13f), {"01", 0.34f}, {"04", 0.6f}, {"06", 0.83f}}) {
        Fight fight(Text("Stage_{0}", place));
        fight.Cast(name);
        fight.Run(sheet, seconds * share);
        sheet.Take();
    }
    sheet.Save(file);
}

// At full size: several effects at once, with every kind of number.
void DrawMelees(const string& file) {
    const Map<string, vector<string>> melees{{"Stage_02", {"sword-slash"}},
                                             {"Stage_03", {"power-aura", "Skill_50005", "power-slash"}},
                                             {"Stage_05", {"Skill_50007", "WeeSkill", "Skill_50011"}},
                                             {"Stage_DG03", {"Skill_50006", "Skill_50012", "Skill_50010"}}};
    // Runs from 0 to 3, one for each place, and so uses each of the four sets in ShowNumbers once.
    size_t turn = 0;
    for (auto& [place, names] : melees) {
        Sheet sheet(1, {1920, 1080}, 1);
        Fight fight(place);
        for (const string& name : names)
            if (!name.ends_with("slash")) fight.Cast(name);
        fight.Run(sheet, 0.25f);
        fight.lord->Play("Attack");
        fight.ShowNumbers(turn++);
        fight.Run(sheet, 0.16f);
        if (names.back().ends_with("slash")) fight.Cast(names.back());
        fight.Cast("NormalMonsterHitedEffect");
        // The picture falls 0.47 seconds into the fight: 0.22 after the attack began and 0.06
        // after slash and hit.
        fight.Run(sheet, 0.06f);
        sheet.Take();
        sheet.Save(Text("{0}-{1}.png", file, place));
    }
}

void DrawAuras(const string& file) {
    // Six colors for ranks 1 to 6; ranks 7 and 8 never call dress, so the index stays in range.
    const uint32_t colors[] = {0x3AC33A, 0x40D3FF, 0xFFE336, 0xFF4135, 0xFF4B80, 0xFF8858};
    Sheet sheet(2, {480, 540}, 4);
    for (int rank = 1; rank <= 8; ++rank) {  // the last two show the power-up
        Fight fight(rank % 2 ? "Stage_02" : "Stage_01");
        fight.LookAtLord();
        auto dress = [&](const string& name) {
            auto row = Chart::BookRank->GetItem(rank);
            Object& aura = fight.Put(name, *fight.lord);
            // The template's first two children must both carry Particles: the main sparks first,
            // the square ones second.
            Particles &main = *aura.Children()[0]->Get<Particles>(), &sub = *aura.Children()[1]->Get<Particles>();
            main.SetRate(float(row->SparkNum));
            main.SetSize(row->MainStartSize, row->MainEndSize);
            sub.SetRate(float(row->SparkSquareNum));
            sub.SetSize(row->SubStartSize, row->SubEndSize);
            main.color = sub.color = Color::Hex(colors[rank - 1]);
        };
        rank > 6 ? fight.Cast("power-aura") : dress("book-aura");
        // Rank 6 wears both auras, in the same color and with the same chart row.
        if (rank == 6) dress("book-aura-top");
        // 120 frames, in which the particles can spread before the picture.
        sheet.Run(2);
        sheet.Take();
    }
    sheet.Save(file + ".png");
}

void DrawCards(const string& file) {
    Sheet sheet(2, {960, 540}, 2);
    for (float seconds : {0.1f, 0.3f, 0.6f, 1.f}) {
        // Begins again for each picture, so the seconds count from the cards' first frame and do
        // not add up.
        Game::Close();
        // Each child of a row is a holder, named after the template that is made inside it.
        for (Object* row : Make("card-table").Children())
            for (Object* card : row->Children()) Make(card->name, card);
        sheet.Run(seconds);
        sheet.Take();
    }
    sheet.Save(file + ".png");
}
}

int main(int count, char** words) try {
    // Also guards words[1] and the range below, which is empty when only the folder is given.
    if (count < 2) {
        std::cerr
            << "battle-strips FOLDER [NAME...]: draws all backdrops and effects, or those whose names hold a NAME\n";
        // 2 tells of wrong use, 1 of an error while drawing.
        return 2;
    }
    vector<string> wanted(words + 2, words + count);
    auto isUnwanted = [&](const string& name) {
        // No names means that everything is wanted; otherwise one match is enough, so "Stage_0"
        // draws each backdrop that holds it.
        return !wanted.empty() && !Any(wanted, [&](const string& part) { return Contains(name, part); });
    };
    LoadLayouts(Files::GameLayouts() + "/battle/effects");
    // Read between the two loads, so that the list holds the game's effects without the layouts of
    // the tools.
    vector<string> effects = LayoutNames();
    LoadLayouts(Files::DevLayouts());
    for (std::filesystem::path file : Files::ListContent("backdrops"))
        if (string place = file.stem(); !isUnwanted(place)) DrawBackdrop(place, Text("{0}/{1}", words[1], place));
    for (const string& name : effects)
        if (std::isupper(name[0]) && !Contains(name, "FX_") && !name.ends_with(" 1") && !isUnwanted(name))
            DrawEffect(name, Text("{0}/effect-{1}.png", words[1], name));
    // DrawMelees adds the place and the ending itself, as in "effect-melee-Stage_02.png"; the
    // other two add only the ending.
    for (auto [name, draw] : {std::pair("melee", &DrawMelees), {"auras", DrawAuras}, {"cards", DrawCards}})
        if (!isUnwanted(name)) draw(Text("{0}/effect-{1}", words[1], name));
    Game::Close();
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}
