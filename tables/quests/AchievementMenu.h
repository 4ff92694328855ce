/*
 * Declares a table that gives each achievement type the name of its menu, with the type itself as
 * the key.
 */
#pragma once
#include "core/defs/Goals.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::AchievementMenu {

ROW(Item, Define::AchievementType AchievementType; string MenuName;);

// The tabs of the achievements.
class Manager : public Base::Table<Item, &Item::AchievementType> {};

}
namespace Chart {
inline Ref<BackendData::Chart::AchievementMenu::Manager> AchievementMenu;
}
