/*
 * Manages the brothers, at most one equipped partner for a country when set through
 * EquipBrotherSlot, and the stat options they carry. Levelling draws an option whenever a line
 * opens; options can then be redrawn or moved to another partner. BrotherStatValue adds up what
 * the equipped brothers give for one stat, and serves both the player's own partners and the list
 * in UserPVPData. The rules for line values and repeated options are in Bond.
 */
#include "core/Above.h"
#include "core/defs/Display.h"
#include "core/res/SoundManager.h"
#include "records/Amounts.h"
#include "records/Build.h"
#include "records/Goods.h"
#include "records/partner/Bond.h"
#include "records/partner/Countries.h"
#include "records/partner/UserPartner.h"
#include "records/pvp/UserPVPData.h"
#include "server/data/ConstValue.h"

namespace BackendData::GameData {

using Define::StatType;

// The first equipped partner of the country by its design row. The ColumnsOfCountry check rules
// out a country that is not in the table, so a partner without a row cannot match by way of None.
static const PartnerData* BrotherOf(const Live<PartnerData>& partners, Define::PartnerCountryType country) {
    for (auto& partner : partners)
        if (partner.PartnerEquipBrother && ColumnsOfCountry(country) && CountryByRow(partner.PartnerID) == country)
            return &partner;
    return nullptr;
}

int UserPartner::GetBrotherSlotEquipNum(Country country) const {
    auto* brother = BrotherOf(PartnerList, country);
    return brother ? brother->PartnerID : 0;
}

int UserPartner::GetPVPBrotherSlotEquipNum(Country country) const {
    auto* brother = BrotherOf(::UserPVPData->PartnerList, country);
    return brother ? brother->PartnerID : 0;
}

bool UserPartner::GetIsBrotherSlotEquip(int partnerID) const {
    auto partner = GetItem(partnerID);
    return partner && partner->PartnerEquipBrother;
}

int UserPartner::GetBrotherLevel(int partnerID) const {
    auto partner = GetItem(partnerID);
    return partner ? partner->PartnerBrotherLevel : 0;
}

int UserPartner::GetBrotherTotalLevel(Country country) const { return Build::BrotherTotalLevel(PartnerList, country); }

int UserPartner::GetBestBrotherLevel() const {
    int best = 0;
    for (auto& partner : PartnerList) best = std::max(best, partner.PartnerBrotherLevel);
    return best;
}

// Works as a toggle: naming the partner who already holds the slot empties it. With 7 in the slot,
// asking for 7 takes him out and returns false, while asking for 9 takes 7 out, puts 9 in and
// returns true. False also comes back, with nothing changed, for a partner not owned or without a
// country.
bool UserPartner::EquipBrotherSlot(int partnerID) {
    auto partner = GetItem(partnerID);
    Country country = CountryByRow(partnerID);
    if (!partner || country == Country::None) return false;
    MarkGrown();
    int holderID = GetBrotherSlotEquipNum(country);
    // The holder goes out before the new flag is written. If both are the same partner, the flag
    // set below is false as well, so he stays out.
    if (auto holder = GetItem(holderID)) holder->PartnerEquipBrother = false;
    bool isFilled = holderID != partnerID;
    partner->PartnerEquipBrother = isFilled;

    if (isFilled) Above::AddQuestValue(Define::QuestType::EquipBrother, 1);
    else SoundManager::instance->PlaySound("EquipmentRemove");
    Above::CheckCountrySkillManager();
    if (isFilled) SoundManager::instance->PlaySound("EquipmentChange");
    return isFilled;
}

// Rewrites the flag of each partner, so whoever is not named in the preset is taken out of his
// slot.
void UserPartner::EquipBrotherPreset(const PresetData& preset) {
    MarkGrown();
    for (auto& partner : PartnerList)
        partner.PartnerEquipBrother =
            Any(preset.BrotherData, [&](auto& slot) { return slot.second == partner.PartnerID; });
}

void UserPartner::BrotherLevelUpPartner(int partnerID) {
    auto partner = GetItem(partnerID);
    if (!partner) return;
    MarkGrown();
    ++partner->PartnerBrotherLevel;
    Above::AddQuestValue(Define::QuestType::EnchantBrother, 1);
    if (std::count(Bond::unlockLevels + 1, std::end(Bond::unlockLevels), partner->PartnerBrotherLevel))
        MakeBrotherStat(partnerID);
}

static int DrawOption(int partnerID) {  // 0 for none
    auto row = Chart::Partner->GetItem(partnerID);
    return row ? Above::GetBrotherStat(row->Grade) : 0;
}

void UserPartner::MakeBrotherStat(int partnerID) {
    if (int option = DrawOption(partnerID)) AddPartnerBrotherStat(partnerID, option);
}

// A full list is left as it is, so no option is pushed out by a later draw.
void UserPartner::AddPartnerBrotherStat(int partnerID, int option) {
    auto partner = GetItem(partnerID);
    if (!partner || partner->PartnerBrotherStats.size() >= MaxBrotherStats) return;
    MarkGrown();
    partner->PartnerBrotherStats.push_back(option);
}

// Redraws in place: the number of options stays the same, and a draw that yields 0 keeps the old
// option.
void UserPartner::ResetBrotherStat(int partnerID) {
    auto partner = GetItem(partnerID);
    if (!partner) return;
    MarkGrown();
    for (int& option : partner->PartnerBrotherStats)
        if (int drawn = DrawOption(partnerID)) option = drawn;
}

// Those who may take part in a change with fromID: at the highest brother level, of the given
// country, and of a grade no lower than his. If fromID has no design row the list is empty.
vector<int> UserPartner::GetBrotherPartnerChangeCountryList(Country country, int fromID) const {
    auto from = Chart::Partner->GetItem(fromID);
    return IDsFromHighest(PartnerList, [&](auto& partner) {
        if (!from || partner.PartnerBrotherLevel < MaxBrotherLevel || partner.PartnerID == fromID) return false;
        auto row = Chart::Partner->GetItem(partner.PartnerID);
        return row && Country(row->CountryType) == country &&
               Define::GradeByInt[row->Grade] >= Define::GradeByInt[from->Grade];
    });
}

// Moves the options of one partner to another, translated to the grade of the receiver. Both must
// hold equally many. The receiver keeps his level, while the giver loses his options and starts
// again at level 1.
bool UserPartner::ChangeBrotherStat(int fromID, int toID) {
    auto from = GetItem(fromID), to = GetItem(toID);
    auto row = Chart::Partner->GetItem(toID);
    if (!from || !to || !row || fromID == toID) return false;
    if (from->PartnerBrotherStats.size() != to->PartnerBrotherStats.size()) return false;
    vector<int> options = from->PartnerBrotherStats;
    for (int& option : options) option = Chart::BrotherRandom->GetChangeStat(option, row->Grade);
    float fee = Chart::ConstValue->GetValue(Const::CONST_CHANGE_BROTHER_COST);
    // Payment comes last in the condition, so nothing is charged when an option translates to 0.
    // The translated options are still a copy here, and a refusal leaves both partners untouched.
    if (std::ranges::count(options, 0) || !Goods::Pay(Goods::Brother, fee)) return false;

    to->PartnerBrotherStats = options;
    from->PartnerBrotherStats.clear();
    from->PartnerBrotherLevel = 1;
    MarkGrown();
    return true;
}

void UserPartner::UpdateAllLevelUpPartner() {
    MarkGrown();
    for (auto& partner : PartnerList) partner.PartnerBrotherLevel = MaxBrotherLevel;
}

int UserPartner::DuplicateCount(const PartnerData* partner, int option) {
    return partner ? int(std::ranges::count(partner->PartnerBrotherStats, option)) : 0;
}

// Tells whether the fourth option is this one; false while the list is not yet full. TimesOf uses
// it to see if a third copy is followed by another.
bool UserPartner::EqualLastStat(const PartnerData* partner, int option) {
    return partner && partner->PartnerBrotherStats.size() >= MaxBrotherStats &&
           partner->PartnerBrotherStats[MaxBrotherStats - 1] == option;
}

// The country is found by distance from WeeCountryDamage: 0 gives Wee, 1 gives Chok. This needs
// the country damage types to stand in a row in the order of Countries. Other types fall outside
// the table and leave own null, and then the brothers of all four countries count.
static float BrotherStatValue(const Live<PartnerData>& partners, StatType type) {
    // A country's own damage comes from its own brother alone, and takes in his base and his general country damage.
    auto* own = ColumnsOfCountry(Define::PartnerCountryType(int(type) - int(StatType::WeeCountryDamage)));
    vector<const PartnerData*> brothers;
    for (auto& each : Countries) {
        if (own && own != &each) continue;
        if (auto* brother = BrotherOf(partners, each.country)) brothers.push_back(brother);
    }
    // The row needs no null check: BrotherOf found each brother through the country in that row.
    auto gradeOf = [](auto* brother) -> auto& { return Chart::Partner->GetItem(brother->PartnerID)->Grade; };

    float total = 0;
    // With own set, the list holds one brother at most, so the first is the one meant.
    if (own && !brothers.empty())
        if (auto base = Chart::BrotherRandom->GetBaseItemByGrade(gradeOf(brothers[0])))
            total = Bond::ValueOf(*base, 0, brothers[0]->PartnerBrotherLevel);
    for (size_t position = 0; position < UserPartner::MaxBrotherStats; ++position)
        for (auto* brother : brothers) {
            auto& options = brother->PartnerBrotherStats;
            int level = brother->PartnerBrotherLevel;
            if (position >= options.size() || level < Bond::unlockLevels[position + 1]) continue;
            auto option = Chart::BrotherRandom->GetStatNumAndGradeItem(options[position], gradeOf(brother));
            if (option && (option->StatType == type || (own && option->StatType == StatType::CountryDamage)))
                total += Bond::ValueOf(*option, position + 1, level) * float(Bond::TimesOf(*brother, position));
        }
    return total;
}

float UserPartner::GetPartnerBrotherStatValue(StatType type) const { return BrotherStatValue(PartnerList, type); }
float UserPartner::GetPVPPartnerBrotherStatValue(StatType type) const {
    return BrotherStatValue(::UserPVPData->PartnerList, type);
}

}

// Only the final copy carries the bonus. For A A A B, the third A has 3 copies and counts twice,
// so A counts 4 times in all. For A A A A, the third is not the last, and the fourth counts 3
// times, which makes 6. Two copies earn no extra.
int Bond::TimesOf(const BackendData::GameData::PartnerData& partner, size_t position) {
    using Partners = BackendData::GameData::UserPartner;
    int option = partner.PartnerBrotherStats[position], copies = Partners::DuplicateCount(&partner, option);
    bool isLast = position == 3 || (position == 2 && !Partners::EqualLastStat(&partner, option));
    return isLast && copies >= 3 ? copies - 1 : 1;
}
