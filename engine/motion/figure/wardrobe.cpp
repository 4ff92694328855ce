/*
 * Reads pieces and looks from the wardrobe files that the skeleton lists, and puts the pieces of
 * an outfit together. Files and pieces are read when first needed and then stay in static maps, so
 * pointers to pieces and their parts remain good. Assemble flattens the pieces into one part per
 * bone, a build and a stance, and has to run again whenever the pieces change. Swap then exchanges
 * parts in a table that the caller passes, and leaves the outfit alone.
 */
#include "engine/motion/figure/wardrobe.h"

#include <map>

#include "engine/data/row.h"
#include "engine/motion/lines.h"

namespace {
vector<Part> PartsOf(const Json& parts) {
    vector<Part> all;
    for (auto& [bone, sprite] : parts.Members()) {
        int row = Skeleton::Get().RowOf(bone);
        // Legs and other extra rows have names too, but a part's number indexes arrays that have
        // room for bones only.
        if (!Skeleton::Get().IsBone(row)) throw std::runtime_error(Text("{0} is no bone", bone));
        all.push_back({row, sprite.Text()});
    }
    return all;
}

// The try spans the whole body, so an error from any field comes out with the name of the piece.
Piece PieceOf(string_view name, const Json& json) try {
    const Skeleton& skeleton = Skeleton::Get();
    Piece piece{string(name)};
    Parse(json["slot"].Text(), piece.slot);
    piece.parts = PartsOf(json["parts"]);
    for (auto& [swap, parts] : json["swaps"].Members()) piece.swaps[swap] = PartsOf(parts);
    for (Part& part : piece.parts) {
        int soft = skeleton.bones[part.bone].soft;
        // Length and direction matter only for a part on a soft bone that this piece describes;
        // the others keep 0.
        if (soft == Skeleton::none || !json["soft"].Has(skeleton.softs[soft].name)) continue;
        Json shape = json["soft"][skeleton.softs[soft].name];
        Read(shape["length"], part.length);
        Read(shape["direction"], part.direction);
    }
    if (piece.slot == Figure::Slot::Armor) {
        Read(json["size"], piece.size);
        Read(json["gait"], piece.gait);
        if (json.Has("vanishes")) Read(json["vanishes"], piece.vanishes);
        for (auto& [bone, size] : json["build"].Members())
            piece.build.push_back({skeleton.RowOf(bone), NumberOf(size.Text())});
    }
    if (piece.slot == Figure::Slot::Weapon) {
        Read(json["attack"], piece.attack);
        Read(json["blade"], piece.blade);
        Read(json["shaft"], piece.shaft);
        Read(json["stance"], piece.stance);
        Read(json["mountedStance"], piece.mountedStance);
    }
    return piece;
} catch (const std::exception& error) {
    throw std::runtime_error(Text("the piece {0}: {1}", name, error.what()));
}

// A std::map does not move its entries, so a reference handed out earlier survives the reading of
// further files. A file that fails to parse is not entered.
const Json& FileAt(size_t index) {
    static std::map<size_t, Json> files;
    if (!files.contains(index)) files.emplace(index, Json::Parse(ReadContent(Skeleton::Get().wardrobes[index])));
    return files[index];
}

// The first file that has the name wins, in the order of the skeleton's list.
std::optional<Json> Find(string_view kind, string_view name) {
    for (size_t i = 0; i < Skeleton::Get().wardrobes.size(); ++i)
        if (Json all = FileAt(i)[kind]; all.Has(name)) return all[name];
    return {};
}
}

// Only what was found is remembered; an unknown name is looked for in the files again each time.
const Piece* Wardrobe::FindPiece(string_view name) {
    static std::map<string, Piece, std::less<>> pieces;
    if (auto known = pieces.find(name); known != pieces.end()) return &known->second;
    auto json = Find("pieces", name);
    return json ? &pieces.emplace(name, PieceOf(name, *json)).first->second : nullptr;
}

// A piece that no file knows is left out of the look.
vector<const Piece*> Wardrobe::FindLook(string_view name) {
    vector<const Piece*> pieces;
    for (const Json& each : Find("looks", name).value_or(Json::List()).Items())
        if (const Piece* piece = FindPiece(each.Text())) pieces.push_back(piece);
    return pieces;
}

vector<string> Wardrobe::Looks() {
    vector<string> names;
    for (size_t i = 0; i < Skeleton::Get().wardrobes.size(); ++i)
        for (auto& [name, pieces] : FileAt(i)["looks"].Members()) names.push_back(name);
    return names;
}

void Outfit::Assemble() {
    using enum Figure::Slot;
    // Stands in for an empty slot, so that armor and weapon can be used without a test for null.
    static const Piece bare{};
    const Skeleton& skeleton = Skeleton::Get();
    armor = pieces[int(Armor)] ? pieces[int(Armor)] : &bare;
    weapon = pieces[int(Weapon)] ? pieces[int(Weapon)] : &bare;
    rides = pieces[int(Horse)];

    parts = {};
    // For a bone that two pieces cover, the later slot wins.
    for (const Piece* piece : pieces)  // in the order of the slots: the legs of armour hide those of Foot
        for (const Part& part : piece ? piece->parts : bare.parts) parts[part.bone] = &part;
    build.fill(1);
    for (auto [bone, size] : armor->build) build.at(bone) = size;

    stance = {};
    // Overwrites only the rows that the stance names, so the seat can be laid over the weapon's
    // stance.
    auto lay = [&](string_view name) {
        for (auto [row, cell] : skeleton.stances.Get(name)) stance[row] = cell;
    };
    lay(rides ? weapon->mountedStance : weapon->stance);
    if (rides) {  // he leaves something of his horse to be seen
        lay("seat");
        // Multiplied, not set, so that the armour's build still counts: 1.1 becomes 0.968.
        build[skeleton.root] *= 0.88f;
        build[skeleton.cape] *= 0.82f;
        stance[skeleton.skirt].height = 0.62f;
    }
    // Comes after the stances, so these values hold whatever they say.
    stance[skeleton.root].y = 4;  // the knees give a little
    stance[skeleton.grip] = {0, 0, 0, 0, 0};
    stance[skeleton.fade].angle = 1;
}

void Outfit::Swap(const string& swap, Parts& shown) const {
    // Emptied before the pieces have their turn, so a piece with a swap of this name can still put
    // something there.
    if (swap == "weapon=none") shown[Skeleton::Get().weapon] = nullptr;
    for (const Piece* piece : pieces)
        if (const vector<Part>* others = piece ? piece->swaps.Find(swap) : nullptr)
            for (const Part& part : *others) shown[part.bone] = &part;
}
