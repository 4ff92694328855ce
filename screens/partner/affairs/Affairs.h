#pragma once
#include "core/defs/Items.h"
#include "tables/partners/TrainingSchool.h"

// The rules of the domestic affairs.
namespace Affairs {

constexpr int pointsPerDraw = 100;

bool CanDraw();
bool IsPostLocked(int post);
bool HasPostWork(int post);  // it is done, or free and there is an officer for it
bool Draw();                 // pays, grants and saves; a draw that lands on no entry takes nothing

// A country's school. It trains as long as the levels of that country's officers are enough for its own.
struct School {
    Define::PartnerCountryType country;

    int Level() const;  // from 0
    Found<const Chart::TrainingSchool::Item> Row() const { return Chart::TrainingSchool->FindItem(Level()); }
    bool IsMax() const;
    bool IsLocked() const;
    bool HasWork() const;  // it is done, or may train

    bool Train() const;
    bool Complete() const;  // also when a new level has locked it
    bool LevelUp() const;   // with the next save
};

}
