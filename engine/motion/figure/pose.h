#pragma once
#include "engine/motion/figure/wardrobe.h"

// From the rows of the clips to the place of every bone, in the figure's own units.
class Pose {
public:
    Rows rows;
    std::array<Matrix, Skeleton::mostBones> bones;  // where what lies on it at rest has gone
    std::array<Matrix, Skeleton::mostLegs> soles;

    Pose(const Outfit& outfit, const Rows& rows);
    Vec2 Joint(int bone) const { return bones[bone] * _skeleton.bones[bone].joint; }
    Vec2 FromHand(float units) const;  // along the weapon
    Vec2 OnBlade(float share) const { return FromHand(_outfit.weapon->blade * share); }
    Vec2 PlaceOf(int row) const;  // for an effect; feet, root and a weapon that strikes are meant on the ground

private:
    const Matrix& Above(int bone) const;
    void Place(int bone);
    void Carry();
    void PlaceWeapon(int bone);
    void Stand(int leg);
    void Reach(const Skeleton::Limb& limb, Vec2 goal, float part);

    const Skeleton& _skeleton = Skeleton::Get();
    const Outfit& _outfit;
    Matrix _ground;
};
