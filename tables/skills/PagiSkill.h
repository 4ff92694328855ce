#pragma once
#include "core/defs/Define.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::PagiSkill {

ROW(Item,
    int SkillID;
    string SkillName;
    string SkillDetail;  // with _VALUE_, _PER_ and _TIME_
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
};

}
namespace Chart {
inline Ref<BackendData::Chart::PagiSkill::Manager> PagiSkill;
}
