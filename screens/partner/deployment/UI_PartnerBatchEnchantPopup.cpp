/*
 * Lists the troop stats of one country and lets each be raised for stones. SetUI stores the
 * country and calls Refresh, which fills one item for each matching table row. An item's button
 * goes through Deployment::EnchantTroops, which checks and pays; the item then plays its effects
 * but does not redraw itself. The new numbers come from Refresh, which listens for the change of
 * level.
 */
#include "screens/partner/deployment/UI_PartnerBatchEnchantPopup.h"

#include "core/ui/widgets/Swing.h"
#include "records/Goods.h"
#include "screens/partner/deployment/Deployment.h"
#include "screens/shared/GoodChip.h"
#include "screens/shared/LevelUpButton.h"
#include "server/data/ContentLock.h"
#include "tables/partners/PartnerBatchEnchant.h"

COMPONENT(UI_PartnerBatchEnchantPopup);
COMPONENT(UI_PartnerBatchEnchantItem);

using namespace PartnerScreens;
using Define::StatType;

static const Lookup<StatType, string> signs = {
    {StatType::AttackPlus, "sign-sword"},  {StatType::HpPlus, "sign-health"},
    {StatType::BossDamage, "sign-boss"},   {StatType::SkillDamage, "sign-skill"},
    {StatType::GoldGetRatio, "sign-coin"}, {StatType::PartnerAttackRatio, "sign-officer"},
};

void UI_PartnerBatchEnchantPopup::Init() {
    UserPartner->OnChangeCountryEnchantLevel += {this, &UI_PartnerBatchEnchantPopup::Refresh};
}

void UI_PartnerBatchEnchantPopup::SetUI(Country country) {
    _nowPartnerCountryType = country;
    _titleText->text = Define::CountryNameDicts[country] + "부대 강화";
    _titleText->object.box.frame = {Text("TitleBack_{0}", ToText(country))};
    _stones->SetGood(Goods::FirstCountryBatch + int(country));
    // Only SetUI scrolls back to the top, so a Refresh after a level-up does not move the list
    // under the player's finger.
    _verticalLayout->box.scrolled = 0;
    Refresh();
}

void UI_PartnerBatchEnchantPopup::Refresh() {
    auto rows = Where(Chart::PartnerBatchEnchant->List(),
                      [this](auto& row) { return row.PartnerCountryType == _nowPartnerCountryType; });
    _batchItemLists.Fill(rows, [](auto& item, auto* row) { item.SetStatUI(row->StatID); });
}

// The statID must have a row, as the row is read unchecked; Refresh takes its IDs from the table
// itself.
void UI_PartnerBatchEnchantItem::SetStatUI(int statID) {
    _statID = statID;
    auto row = Chart::PartnerBatchEnchant->GetItem(statID);
    int level = UserPartner->GetPartnerCountryLevel(statID);
    bool isMax = level >= row->MaxLevel();
    bool isLocked = Deployment::IsTroopStatLocked(statID);
    // The bonus grows evenly with the level: at 0.5 a level, level 3 is worth 1.5 and the preview
    // for level 4 is 2.0, before formatting.
    auto valueAt = [&](int at) {
        return Define::Util::GetStatValueString(row->StatType, row->StatAbilValue * float(at));
    };

    // A stat without a sign of its own shows the country's.
    _sign->sprite = {signs[row->StatType].empty() ? SignOf(row->PartnerCountryType) : signs[row->StatType]};
    _statText->text =
        Text("{0} 강화 LV.{1}", Define::StatStatTitle[row->StatType], isMax ? "MAX" : std::to_string(level));
    _nowAbilText->text = "+" + valueAt(level) + (isMax ? "" : Text(" <#00ff00>▶ +{0}</color>", valueAt(level + 1)));
    _lockText->SetActive(isLocked);
    if (isLocked) _lockText->text = Chart::ContentLock->GetConditionString(row->LockContent);
    _levelUpButton->SetPrice(UserPartner->GetNeedItemNum(statID), UserPartner->GetNeedEnchantItemCount(statID));
    _levelUpButton->SetActive(!isMax && !isLocked);
}

void UI_PartnerBatchEnchantItem::PushLevelUpButton() {
    if (!Deployment::EnchantTroops(_statID)) return;
    Sound("LevelUpSound");
    _shiny->Play();
    Swing(_levelUpButton->object);
    // Reached only after a paid level, so refused presses are not counted.
    _saves.Count();
}
