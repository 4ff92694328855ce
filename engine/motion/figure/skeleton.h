#pragma once
#include <array>

#include "engine/motion/track.h"

// The cells of all rows that a clip can have: those of the bones, by their numbers, and then the others.
using Rows = std::array<Cell, 56>;

// What all figures share: figures/skeleton.json, which docs/figures.md explains.
struct Skeleton {
    static constexpr int none = -1, mostBones = 40, mostLegs = 6, mostSofts = 8;

    struct Bone {
        int parent;
        Vec2 joint;
        float light;
        bool isOfHorse;
        int leg = none, soft = none;  // of which it is a part
    };
    struct Limb {  // of two bones
        int upper, lower;
        Vec2 end;
        float side;
        float lengths[2], angles[2];  // at rest
    };
    struct Leg : Limb {
        int row;
        float toe, heel;
    };
    struct Spring {
        float swings, damping;  // a second
        float air, weight;      // how much wind and gravity hold it
        float back, forth;      // how far it may swing
    };
    struct Soft {
        string name;
        int part, parent, row;
        Vec2 joint;
        bool hangs;
        float stiff;
        Spring spring;
    };

    vector<string> rowNames;
    vector<Bone> bones;  // parents first
    vector<int> order, riderOrder;
    vector<Leg> legs;
    vector<Soft> softs;
    Limb farArm;
    Vec2 bowString[2];
    Map<string, vector<std::pair<int, Cell>>> stances;
    vector<string> wardrobes;
    int saddle, root, head, eyes, weapon, farWeapon;  // bones that have rules of their own
    int cape, skirt;                                  // rows of what a rider gathers up
    int all, grip, carry, draw, wind, tint, fade;     // rows that are no bones; draw is "string"

    static const Skeleton& Get();       // throws when the art has not been built
    int RowOf(string_view name) const;  // throws
    bool IsBone(int row) const { return row < int(bones.size()); }
};
