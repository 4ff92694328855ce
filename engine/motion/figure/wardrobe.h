#pragma once
#include "engine/draw/painter.h"
#include "engine/motion/figure/figure.h"
#include "engine/motion/figure/skeleton.h"

// A sprite on a bone.
struct Part {
    int bone;
    string sprite;
    float length = 0, direction = 0;  // of what is soft in it

    // Made at the first drawing. A part that bends is a mesh, in the figure's units at rest.
    mutable const Picture* picture = nullptr;
    mutable vector<Vertex> corners;
    mutable vector<float> depths;  // how far each corner lies in what bends: 0 to 1
    mutable vector<int> triangles;

    const Picture& Image() const { return picture ? *picture : *(picture = &Atlas::Get(sprite)); }
};

// What fills a slot. It lasts as long as the program.
struct Piece {
    string name;
    Figure::Slot slot;
    vector<Part> parts;
    Map<string, vector<Part>> swaps;  // by "eyes=shut"

    float size = 1;  // these of armour
    vector<std::pair<int, float>> build;
    string gait = "run";
    bool vanishes = false;  // when it is dead

    string attack = "sword", stance = "stand", mountedStance = "raise";  // these of a weapon
    float blade = 60, shaft = 0;
};

// The files are read when a name is first looked for in them.
namespace Wardrobe {
const Piece* FindPiece(string_view name);
vector<const Piece*> FindLook(string_view name);  // empty when there is none
vector<string> Looks();
}

// The pieces that a figure wears, put together.
struct Outfit {
    using Parts = std::array<const Part*, Skeleton::mostBones>;

    std::array<const Piece*, 5> pieces{};
    Parts parts{};
    std::array<float, Skeleton::mostBones> build;
    Rows stance;
    const Piece *armor, *weapon;  // never none
    bool rides = false;
    vector<int> sorted;  // in place of the skeleton's order

    Outfit() { Assemble(); }
    void Assemble();                                    // after the pieces have changed
    void Swap(const string& swap, Parts& shown) const;  // "eyes=shut"
    const vector<int>& Order() const {
        return !sorted.empty() ? sorted : rides ? Skeleton::Get().riderOrder : Skeleton::Get().order;
    }
};
