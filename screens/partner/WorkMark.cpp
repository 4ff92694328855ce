/*
 * Shows whether there is work behind a tab or card, and tells the guide's pointer which quests it
 * serves there.
 */
#include "screens/partner/WorkMark.h"

#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/quests/guide/UI_TutorialIndicator.h"

COMPONENT(WorkMark);

void WorkMark::Show(bool hasWork, Define::PartnerUIType menu, bool mayLead) {
    using enum Define::QuestType;
    _dot->OnOffPointImage(hasWork);
    // With mayLead false the dot still shows, but the pointer does not.
    _pointer->SetActive(hasWork && mayLead);
    // Enchanting answers to two quests, fusion to one, and any other menu counts as ranking up.
    if (menu == Define::PartnerUIType::Enchant) _pointer->SetQuestTypes({EnchantPartner, UseSoulStone});
    else _pointer->SetQuestTypes({menu == Define::PartnerUIType::Fusion ? PartnerFusion : PartnerRankUp});
}
