#include "battle/opponent/PVPPlayerControl.h"

#include "battle/actors/PartnerControl.h"
#include "battle/models/Model.h"
#include "battle/skills/SkillSet.h"
#include "records/pvp/UserPVPData.h"

COMPONENT(PVPPlayerControl);

void PVPPlayerControl::Wire() {
    LordControl::Wire();
    controlType = ControlType::PVPPlayer;
    model->tint = _tint = Model::shade;
    skills->Attach(*this);
}

void PVPPlayerControl::BringPartners() {
    for (auto& held : UserPVPData->PartnerList) {
        auto row = Chart::Partner->GetItem(held.PartnerID);
        if (!row || held.PartnerBatchNum <= 0) continue;
        Ref<PartnerControl> partner = Make<PartnerControl>(object.Parent());
        partner->SetPartnerInfo(*row, *this);
        partner->model->tint = Model::shade;
        partner->headParent->GetBelow<Bar>()->filling = headParent->GetBelow<Bar>()->filling;
        _partners.push_back(partner);
    }
    PartnerControl::LineUp({_partners.begin(), _partners.end()});
}

vector<Control*> PVPPlayerControl::Side() {
    vector<Control*> side{this};
    for (PartnerControl* partner : _partners) side.push_back(partner);
    return side;
}
