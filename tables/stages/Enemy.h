#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::Enemy {

ENUM(AttackType, SWORD, BOW, MAGIC);

ROW(Item,
    int EnemyID;
    string EnemyName;
    float AttackSpeed;  // of a boss
    float MoveSpeed;
    float AttackRange;
    float AttackWaitTime;
    Enemy::AttackType AttackType;
    int WeaponID;
    int ArmorID;
    int HelmetID;
    int FootID;
    string HorseID;  // "None": it never rides
    string ModelName;
    string ControlName;
);

// How each monster looks, moves and strikes. Its strength comes from the curves.
class Manager : public Base::UniqueTable<Item, &Item::EnemyID> {
public:
    // Any one of the ids from first to last. One without a row is logged, and another is drawn in its place.
    Found<const Item> Draw(int firstID, int lastID) const;

    // Nothing in the game calls these yet.
    Found<const Item> FindItem(int id) const { return GetItem(id); }
};

}
namespace Chart {
inline Ref<BackendData::Chart::Enemy::Manager> Enemy;
}
