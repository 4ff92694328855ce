#pragma once
#include "devtools/content/Rows.h"

namespace Content {

// All design tables, held twice: by the game's own classes, and as cells that a fault can point at.
class Design {
public:
    explicit Design(const string& folder);  // makes the game's tables anew; the service's files are in ../world

    void Load(string_view table, const Json& rows);  // in place of its file
    vector<string> Check();                          // the tables that do not load; when all do, the broken rules

    Rows operator[](string_view table);  // also what the service has: see ReadWorld
    Values Items() { return (*this)["Item"].Of("ItemID"); }
    Rows Constants(const Values& keys) { return (*this)["ConstValue"].Where("StringName", keys); }

private:
    void Keep(string_view name, const string& file, const Json& rows);
    void ReadWorld(const string& tables);  // the folder beside theirs

    Map<string, Sheet> _sheets;
    Map<string, string> _refusals;  // by table
};

inline const Values grades = "D C B A S SS SSS SSSS Z ZZ", officerGrades = "D C B A S SS";
inline const Values countries = "Wee Chok Oh Gun", gearKinds = "Weapon Amullet Ring Bracelet";
Values TitledStats();  // those that the windows have a name for

// The rules, by family. Each states what the game takes for granted.
void CheckBasics(Design& design);
void CheckBattle(Design& design);
void CheckGrowth(Design& design);
void CheckSkills(Design& design);
void CheckEquipment(Design& design);
void CheckPartners(Design& design);
void CheckDraws(Design& design);
void CheckQuests(Design& design);
void CheckShop(Design& design);
void CheckEvents(Design& design);
void CheckWorld(Design& design);

}
