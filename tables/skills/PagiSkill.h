#pragma once
#include "core/defs/Skills.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::PagiSkill {

ENUM(SkillDetailType, _VALUE_, _PER_, _TIME_, MAX);  // the words in a SkillDetail that stand for its values

ROW(Item,
    int SkillID;
    string SkillName;
    string SkillDetail;
    float PerValue = 0;  // a chance in percent, or a second amount
    float AbilValue = 0;
    int NeedTotalLevel = 0;
    Define::PagiSkillType PagiSkillType;
    string ImageName = "";
);

// The spirit skills.
class Manager : public Base::Table<Item, &Item::SkillID> {
public:
    string GetSkillDetailText(int id) const;  // empty without a row

    // Nothing in the game calls these yet.
    Found<const Item> GetItemByPagiSkillType(Define::PagiSkillType type) const {
        return First([type](const Item& item) { return item.PagiSkillType == type; });
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::PagiSkill::Manager> PagiSkill;
}
