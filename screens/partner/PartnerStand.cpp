/*
 * Shows one officer's figure with his name and stars, and lets him cheer. SetPartner may be called
 * again for the same officer to update the texts and stars; the figure is touched only when the
 * officer changes. Celebrate plays its effect on whoever is standing there.
 */
#include "screens/partner/PartnerStand.h"

#include "engine/motion/figure/figure.h"
#include "engine/motion/particles.h"
#include "screens/partner/PartnerScreens.h"
#include "screens/partner/roster/Growth.h"

COMPONENT(PartnerStand);

using namespace PartnerScreens;

// The ID must have a row in the table. Not owning the officer is fine: his second name then says
// so and all his stars stay empty.
void PartnerStand::SetPartner(int partnerID) {
    auto row = Chart::Partner->GetItem(partnerID);
    auto owned = UserPartner->GetItem(partnerID);
    // Reloading only for another officer lets a running cheer go on while the rest is redrawn.
    if (std::exchange(_partnerID, partnerID) != partnerID) {
        _figure->SetLook(Text("{0}/{0}", partnerID));
        _figure->Play("idle");
    }
    _partnerNameText->text = Coloured(Define::GradeNameColorDict[row->Grade],
                                      Text("{0} ({1})", row->PartnerName, Define::GradeNameDict[row->Grade]));
    _subNameText->text = row->PartnerSubName + (owned ? "" : " · 미보유");
    // There is a star for each awakening he can reach, and those below the number already done are
    // lit.
    _stars.FillSome(PartnerGrowth::MaxRankUp(*row), [&](Image& star, int step) {
        star.sprite = {owned && step < owned->PartnerRankUpNum ? "sign-star" : "EmptyCostumeStar"};
    });
}

void PartnerStand::Celebrate() {
    Sound("LevelUpSound");
    _levelUpParticle->Play();
    // An earlier cheer is stopped first, or its late return to idle would cut the new one short.
    _cheering.Stop();
    _cheering = Cheer();
}

Routine PartnerStand::Cheer() {
    _figure->Play("victory");
    co_await Seconds(1.2f);
    _figure->Play("idle");
}
