/*
 * Builds the one skeleton that figures share out of figures/skeleton.json, at the first call of
 * Get. A Reader takes the bones first, since what follows speaks of them by name and RowOf turns a
 * name into a number only once it is in rowNames. Then come the rows that are no bones, and the
 * legs and soft parts, which also enter their own numbers into the bones they consist of. What
 * fails on the way leaves Get as one error that names the file.
 */
#include "engine/motion/figure/skeleton.h"

#include "engine/data/row.h"
#include "engine/motion/lines.h"
#include "engine/motion/turns.h"

namespace {
// By the name of the soft part; ReadSoft refuses a name that is not here. The numbers follow the
// order of Spring's fields: a tail has 2.6 swings, damping 0.28, air 0.10 and weight 0.3, and may
// go from -52 to 50.
const Map<string_view, Skeleton::Spring> springs{
    {"tail", {2.6f, 0.28f, 0.10f, 0.3f, -52, 50}}, {"plume", {2.6f, 0.28f, 0.05f, 0.15f, -20, 14}},
    {"hair", {4.5f, 0.25f, 0.03f, 0, -12, 12}},    {"beard", {3.4f, 0.3f, 0.04f, 0.7f, -30, 12}},
    {"cape", {2, 0.34f, 0.13f, 0.9f, -50, 6}},     {"skirt", {2.8f, 0.45f, 0.05f, 0.9f, -22, 12}},
    {"h_tail", {2, 0.3f, 0.12f, 0.2f, -60, 30}}};

float Number(const Json& json) { return NumberOf(json.Text()); }
// A literal 0 could also pass for a null pointer, which 1 could not; size_t(0) makes it plainly an
// index.
Vec2 Point(const Json& json) { return {Number(json[size_t(0)]), Number(json[1])}; }

// Derives from Skeleton only to fill in its fields. It has no data of its own, so nothing is lost
// when Get returns it as a plain Skeleton.
class Reader : public Skeleton {
public:
    explicit Reader(const Json& json) {
        ReadBones(json);
        for (auto [bone, name] : {std::pair{&saddle, "saddle"},
                                  {&root, "root"},
                                  {&head, "head"},
                                  {&eyes, "eyes"},
                                  {&weapon, "weapon_r"},
                                  {&farWeapon, "weapon_l"}})
            *bone = RowOf(name);
        // These come after the bones, so a new row gets a number that IsBone rejects.
        for (auto [row, name] : {std::pair{&all, "all"},
                                 {&grip, "grip"},
                                 {&carry, "carry"},
                                 {&draw, "string"},
                                 {&wind, "wind"},
                                 {&tint, "tint"},
                                 {&fade, "fade"}})
            *row = AddRow(name);
        for (string_view kind : {"legs", "hoofs"})
            for (auto& [name, leg] : json[kind].Members()) ReadLeg(name, leg);
        for (auto& [name, soft] : json["soft"].Members()) ReadSoft(name, soft);
        cape = RowOf("cape");
        skirt = RowOf("skirt");
        // Ends at the joint of the far weapon, so farWeapon must have been found by now.
        farArm = LimbOf(RowOf("arm_l"), RowOf("fore_l"), bones[farWeapon].joint, 1);
        // The file gives both ends relative to the far weapon's joint; adding it brings them into
        // the space of the other joints.
        for (size_t end : {0, 1}) bowString[end] = bones[farWeapon].joint + Point(json["bowString"][end]);
        // A stance may name any row, so this waits until all of them are there. Three numbers are
        // given for a cell; its other fields keep their defaults.
        for (auto& [name, rows] : json["stances"].Members())
            for (auto& [row, cell] : rows.Members())
                stances[name].push_back({RowOf(row), {Number(cell[size_t(0)]), Number(cell[1]), Number(cell[2])}});
        Read(json["wardrobes"], wardrobes);
        // The vectors here could grow on, but arrays elsewhere, such as Rows and Outfit::Parts,
        // have a fixed size and are indexed by these numbers. Exactly 40 bones still fit.
        if (bones.size() > mostBones || legs.size() > mostLegs || softs.size() > mostSofts ||
            rowNames.size() > Rows().size())
            throw std::runtime_error("it has more parts than a figure has room for");
    }

private:
    // A name that is there already keeps its row, so adding it twice is harmless.
    int AddRow(const string& name) {
        if (std::ranges::count(rowNames, name) == 0) rowNames.push_back(name);
        return RowOf(name);
    }
    // A bone and its name are pushed together, which makes a bone's index its row as well. A
    // parent must stand before its children, or RowOf throws.
    void ReadBones(const Json& json) {
        for (const Json& bone : json["bones"].Items()) {
            string name = bone["name"].Text(), parent = bone["parent"].Text();
            int above = parent.empty() ? none : RowOf(parent);
            // A bone without a parent belongs to the horse unless it is the root, and children
            // follow their parent. So the root and what hangs from it are the rider's, even if the
            // root itself has a parent in the horse.
            bool isOfHorse = name != "root" && (above == none || bones[above].isOfHorse);
            bones.push_back({above, Point(bone["joint"]), 1 - Number(bone["shade"]), isOfHorse});
            rowNames.push_back(name);
        }
        for (const Json& name : json["order"].Items()) order.push_back(RowOf(name.Text()));
        for (const Json& name : json["riderOrder"].Items()) riderOrder.push_back(RowOf(name.Text()));
    }
    // Measures the limb at rest: with joints at (0, 0) and (0, 30) and the end at (0, 50), the
    // lengths are 30 and 20. The angles come from the same two differences.
    Limb LimbOf(int upper, int lower, Vec2 end, float side) const {
        Vec2 first = bones[lower].joint - bones[upper].joint, second = end - bones[lower].joint;
        return {upper, lower, end, side, {first.Length(), second.Length()}, {AngleOf(first), AngleOf(second)}};
    }
    void ReadLeg(const string& name, const Json& leg) {
        Limb limb =
            LimbOf(RowOf(leg["upper"].Text()), RowOf(leg["lower"].Text()), Point(leg["ankle"]), Number(leg["side"]));
        // The size before the push is the index that the new leg is about to get; ReadSoft does
        // the same.
        bones[limb.upper].leg = bones[limb.lower].leg = int(legs.size());
        legs.push_back({limb, AddRow(name), Number(leg["toe"]), Number(leg["heel"])});
    }
    void ReadSoft(const string& name, const Json& soft) {
        if (!springs.Contains(name)) throw std::runtime_error(Text("{0} has no spring", name));
        int part = RowOf(soft["part"].Text());
        bool hangs = false;
        Read(soft["hangs"], hangs);
        bones[part].soft = int(softs.size());
        softs.push_back({name, part, RowOf(soft["parent"].Text()), AddRow(name), Point(soft["joint"]), hangs,
                         Number(soft["stiff"]), springs.Get(name)});
    }
};
}

// The static is made once, at the first call. If that throws, it stays unmade and the next call
// tries again.
const Skeleton& Skeleton::Get() {
    static const Skeleton skeleton = []() -> Skeleton {
        try {
            return Reader(Json::Parse(ReadContent("figures/skeleton.json")));
        } catch (const std::exception& error) {
            throw std::runtime_error(Text("figures/skeleton.json, which tools/art makes: {0}", error.what()));
        }
    }();
    return skeleton;
}

int Skeleton::RowOf(string_view name) const {
    auto found = std::ranges::find(rowNames, name);
    if (found == rowNames.end()) throw std::runtime_error(Text("a figure has no {0}", name));
    return int(found - rowNames.begin());
}
