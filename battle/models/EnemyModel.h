#pragma once
#include "battle/models/Model.h"
#include "tables/stages/Enemy.h"

using MonsterModelChangeType = ModelChangeType;

// A monster, put together from the parts that its row names.
class EnemyModel : public Model {
public:
    void InitModel(int weapon, int helmet, int armor, int foot, bool isHorse, string_view horseName);
    virtual void InitModel(const Chart::Enemy::Item& row, bool checkIsHorse);
    void InitModel(int enemyID) { InitModel(*Chart::Enemy->GetItem(enemyID), true); }

    void ChangeHitedColor() override;
    void ToggleSortFront(bool isFront) { order = isFront ? 5 : 4; }

private:
    double _nextFlinch = 0;
};

// The spirit of the eighth dungeon has one look, and keeps its tint while it is hidden.
class EnemyDG08Model : public EnemyModel {
public:
    void InitModel(const Chart::Enemy::Item&, bool) override { SetLook("DG08Model"); }

private:
    void Enabled() override {}
};

// The player's double: his rank, weapon and horse, and never a costume.
class EnemyPlayerModel : public EnemyModel {
public:
    EnemyPlayerModel() { _normalColor = shade; }
    void InitModel();
    void InitModel(const Chart::Enemy::Item&, bool) override { InitModel(); }
};
