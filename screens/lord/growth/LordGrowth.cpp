#include "screens/lord/growth/LordGrowth.h"

#include "core/Above.h"
#include "core/defs/Constants.h"
#include "core/defs/Display.h"
#include "core/util/NumberToString.h"
#include "core/util/StatText.h"
#include "draws/RandomManager.h"
#include "records/Goods.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/sums/Book.h"
#include "records/sums/RankStat.h"
#include "records/sums/Stat.h"
#include "server/data/Formulas.h"
#include "tables/draws/HorseEnchant.h"
#include "tables/growth/Book.h"
#include "tables/growth/BookRank.h"
#include "tables/growth/HorseStat.h"
#include "tables/growth/Pagi.h"
#include "tables/growth/Rank.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Stat.h"
#include "tables/growth/Training.h"

namespace LordGrowth {

using Define::StatStatTitle;

constexpr int horseBand = 100, horseTop = 300;

bool Offer::IsPossible() const { return hasStep && price >= 0 && price <= Goods::Owned(itemID); }

string_view GradeOfRank(int rank) {
    constexpr string_view grades[] = {"D", "C", "B", "A", "S", "SS", "SSS"};
    return grades[std::clamp(rank, 0, int(std::size(grades)) - 1)];
}
string GradeNameOfRank(int rank) { return Define::GradeNameDict[GradeOfRank(rank)]; }

template <class Table, class Row> static vector<int> IdsOf(const Table& table, int Row::* id) {
    vector<int> ids;
    for (auto& row : table->List()) ids.push_back(row.*id);
    return ids;
}

string GainText(const Wording& wording, const Gain& gain, bool hasNext) {
    string name = wording.namesGains ? StatStatTitle[gain.type] + " " : "";
    if (!gain.isOpen) return "<sprite=sign-lock> <#9A8A78>" + name;
    auto shown = [&](double value, int decimals) {
        return string(wording.sign) + Define::Util::GetStatValueString(gain.type, value, decimals);
    };
    if (!hasNext) return (wording.isGreenAtTop ? "<#00ff00>" : "") + name + shown(gain.now, wording.decimals);
    int decimals = wording.decimals;
    while (decimals < 3 && gain.now != gain.next && shown(gain.now, decimals) == shown(gain.next, decimals)) ++decimals;
    return Text("{0}{1} <#00ff00>▶ {2}</color>", name, shown(gain.now, decimals), shown(gain.next, decimals));
}

static void Stop(Offer& offer, string reason = "") {
    offer.hasStep = false;
    offer.lock = std::move(reason);
}

// No further level exists.
static void Top(Offer& offer, string reason = "") {
    offer.hasNext = false;
    Stop(offer, std::move(reason));
}

static void Close(Offer& offer, string reason) {
    offer.isClosed = true;
    Stop(offer, std::move(reason));
}

static string AfterAwakening(int rank) { return GradeNameOfRank(rank) + " 등급 각성 후 강화가 가능합니다."; }

// Several levels are bought whole or not at all. A cap of 0 or less is none.
static void PriceLevels(Offer& offer, int level, int cap, int count, auto priceOfLevel) {
    int room = (cap > 0 ? cap : std::numeric_limits<int>::max()) - level;
    offer.count = count;
    offer.isWithinCap = count <= room;
    for (int more = 1; more <= count; ++more) offer.price += priceOfLevel(double(level) + more);
    if (room <= 0) Top(offer, "최대 레벨 도달");
    else if (!offer.isWithinCap) Stop(offer, "강화 레벨 초과");
}

static Offer OfTraining(int id, int count) {
    auto row = Chart::Training->GetItem(id);
    int level = UserData->GetTrainingLevel(id);
    Offer offer{.id = id,
                .title = Text("{0} 강화 LV.{1}", StatStatTitle[row->StatType], level),
                .icon = row->ItemSprite,
                .itemID = Goods::Gold};
    PriceLevels(offer, level, row->MaxLevel, count,
                [id](double next) { return Define::Util::GetTrainingNeedValue(id, float(next)); });
    offer.gains = {{row->StatType, Chart::Training->GetStatValue(id, level),
                    Chart::Training->GetStatValue(id, int64_t(level) + offer.count)}};
    if (offer.price < 1 && offer.hasStep) Stop(offer);  // it has no curve
    if (Contains(row->Condition, "Rank") && UserData->Rank < row->ConditionID)
        Close(offer, Chart::Rank->GetItem(row->ConditionID)->RankName + " 진급 시 잠금 해제");
    return offer;
}

static bool Train(const Offer& offer) {
    Goods::Charge(offer.itemID, offer.price);
    UserData->UpdateUserTrainingStat(offer.id, offer.count);
    Above::AddMission(Define::MissionContentType::UpgradeGold, offer.count);
    return true;
}

static Offer OfStat(int id, int count) {
    auto row = Chart::Stat->GetItem(id);
    auto stat = UserData->GetLevelUpStatData(id);
    int level = stat ? stat->StatLevel : 0;
    Offer offer{.id = id,
                .title = Text("{0} LV.{1}", StatStatTitle[row->StatType], level),
                .icon = row->ItemSprite,
                .itemID = Goods::Honor};
    PriceLevels(offer, level, row->MaxLevel, count, [&](double) { return double(row->NeedCount); });
    offer.gains = {{row->StatType, Chart::Stat::GetStatValue(id, level),
                    Chart::Stat::GetStatValue(id, int64_t(level) + offer.count)}};
    if (UserData->Level < row->UnlockLevel)
        Close(offer, offer.hasStep ? Text("{0} 레벨 도달 시 잠금해제", row->UnlockLevel) : offer.lock);
    return offer;
}

static bool SpendPoints(const Offer& offer) {
    UserData->UpdateUserLevelUpStat(offer.id, offer.count);
    return true;
}

static Offer OfRankStat(int id, int) {
    auto row = Chart::RankStat->GetItem(id);
    auto stat = UserData->GetRankStatData(id);
    auto nextRank = Chart::Rank->GetItem(UserData->Rank + 1);
    int level = stat ? stat->RankStatLevel : 0;
    Offer offer{.id = id,
                .title = StatStatTitle[row->StatType] +
                         (nextRank ? Text("   LV.{0}/LV.{1}", level, nextRank->UnlockLevel) : "   LV.MAX"),
                .icon = row->ItemSprite,
                .gains = {{row->StatType, Chart::RankStat->GetStatValue(id, level),
                           Chart::RankStat->GetStatValue(id, level + 1)}},
                .itemID = Goods::Crystal,
                .price = Chart::RankStat::GetNeedCount(id)};
    offer.hasNext = bool(nextRank);
    if (!Chart::RankStat::IsCheckOkLevelUp(id)) Stop(offer, "MAX\n최대 레벨 도달");
    return offer;
}

static bool RaiseRankStat(const Offer& offer) {
    Goods::Charge(offer.itemID, offer.price);
    UserData->UpdateUserRankStat(offer.id);
    return true;
}

static vector<int> HorseIds(bool ofAwakening) {
    vector<int> ids;
    for (auto& row : Chart::HorseStat->List())
        if ((row.Upgrade != 0) == ofAwakening) ids.push_back(row.StatID);
    return ids;
}

static int HorseLevel(int id) {
    auto stat = FindRow(UserData->HorseStatList, id);
    return stat ? stat->HorseStatLevel : 0;
}

// The awakening stats go on in the table of odds where the plain ones end.
static int AttemptOf(int id) { return HorseLevel(id) + (Chart::HorseStat->GetItem(id)->Upgrade ? horseTop : 0); }

static Offer OfHorseAttempt(const Chart::HorseStat::Item& row, const string_view (&frames)[3]) {
    Offer offer{.id = row.StatID,
                .title = row.StatName,
                .icon = {Text("HorseStat_0{0}", (row.StatID + 5) % 6 + 1)},
                .frame = {string(frames[(row.StatID + 2) % 3])},
                .itemID = row.NeedItemNum};
    if (auto attempt = Chart::HorseEnchant->GetItem(AttemptOf(row.StatID) + 1)) {
        offer.price = attempt->NeedItemCount;
        offer.chance = RandomManager::instance->GetHorseEnchantSuccessPer(AttemptOf(row.StatID));
    } else Stop(offer);
    return offer;
}

static Offer OfHorse(int id, int) {
    auto row = Chart::HorseStat->GetItem(id);
    Offer offer = OfHorseAttempt(*row, {"Frame_Horse_Red", "Frame_Horse_Blue", "NowPlayStage"});
    int level = HorseLevel(id), rank = UserData->HorseRank, cap = std::min(rank * horseBand, horseTop), band = 0;
    for (auto type : {row->StatType_01, row->StatType_02, row->StatType_03})
        offer.gains.push_back({type, level ? row->GetStatValue(type, level, rank) : 0,
                               row->GetStatValue(type, level + 1, rank), band++ < rank});
    offer.level = rank == 0 ? "LV 0" : level < cap ? Text("LV {0} / {1}", level, cap) : "LV MAX";
    if (rank == 0) Close(offer, "조련 능력 개방 후 강화 가능합니다.");
    else if (level >= cap) Stop(offer, level < horseTop ? AfterAwakening(rank + 1) : "");
    offer.hasNext = rank <= Constants::MaxHorseLevel;
    return offer;
}

static Offer OfHorseAwake(int id, int) {
    auto row = Chart::HorseStat->GetItem(id);
    Offer offer = OfHorseAttempt(*row, {"Frame_S", "Frame_B", "Frame_A"});
    int level = HorseLevel(id), rank = UserData->HorseRank, stage = rank - awakeningRank + 1;
    offer.title += string(std::clamp(stage, 1, 3), 'I');
    offer.level = StatStatTitle[row->StatType_01] + (level < row->MaxLevel ? Text(" LV.{0}", level) : " LV.MAX");
    offer.gains = {{row->StatType_01, level ? row->GetAwakeStatValue(level) : 0, row->GetAwakeStatValue(level + 1)}};
    if (stage < 1) Close(offer, "전설 등급 달성 후 해금");
    else if (level >= row->MaxLevel) Top(offer, "최대 레벨 달성");
    else if (level >= stage * horseBand) Stop(offer, GradeNameOfRank(rank + 1) + " 등급 달성 후 강화 가능");
    return offer;
}

bool IsHorseRankEarned() {
    int rank = UserData->HorseRank;
    if (rank < awakeningRank) return UserData->IsOkCheckHorseRankUp();
    if (rank == awakeningRank) return UserData->IsHorseAwakeLevelUpOk();
    return rank <= Constants::MaxHorseLevel && UserData->IsHorseAwakeChowalLevelUpOk();
}

static bool EnchantHorse(const Offer& offer) {
    Goods::Charge(offer.itemID, offer.price);
    if (!RandomManager::instance->GetHorseStatEnchantResult(AttemptOf(offer.id))) return false;
    UserData->GetHorseStatData(offer.id);  // makes the entry
    UserData->LevelUpHorseStat(offer.id);
    return true;
}

static Offer OfPagi(int id, int) {
    auto row = Chart::Pagi->GetItem(id);
    int level = UserData->GetPagiStatLevel(id);
    Offer offer{
        .id = id,
        .title = row->StatName + (level < row->MaxLevel ? Text(" LV.{0}", level) : " LV.MAX"),
        .icon = {Text("Pagi{0}", id)},
        .gains = {{row->StatType, Chart::Pagi->GetStatValue(id, level), Chart::Pagi->GetStatValue(id, level + 1)}},
        .itemID = row->NeedItemID,
        .price = double(row->AddNeedCount) * level + double(row->NeedCount) * (level + 1) +
                 100.0 * std::max(level - 500, 0) + 250.0 * std::max(level - 800, 0)};
    if (level >= row->MaxLevel) Top(offer);
    return offer;
}

static bool RaisePagi(const Offer& offer) {
    Goods::Charge(offer.itemID, offer.price);
    UserData->UpdateUserPagiStat(offer.id);
    return true;
}

// The levels are counted through all ranks, and shown within the present one.
static Offer OfBook(int id, int) {
    auto row = Chart::Book->GetItem(id);
    int level = UserData->GetBookStatData(id)->RankStatLevel, rank = UserData->BookRank;
    auto now = Chart::BookRank->GetItem(rank), next = Chart::BookRank->GetItem(rank + 1);
    Offer offer{.id = id,
                .title = Text("{0} ({1})", row->StatName, GradeNameOfRank(rank)),
                .level = "LV MAX",
                .titleColor = Define::GradeNameColorDict[GradeOfRank(rank)],
                .icon = {Text("Book0{0}", id)},
                .frame = {Text("Frame_{0}", GradeOfRank(rank))},
                .gains = {{row->StatType, level ? Chart::Book::GetStatValue(row->StatType) : 0,
                           Chart::Book::GetStatValueNextByType(row->StatType)}},
                .itemID = row->NeedItemID,
                .price = row->NeedCount + double(row->AddNeedCount) * level + 200.0 * std::max(level - 900, 0)};
    int first = now ? now->UnlockLevel : 0, top = next ? next->UnlockLevel : Chart::Book->GetItem(1)->MaxLevel;
    if (level < top) offer.level = Text("LV {0} / {1}", level - first, top - first);
    if (!next || level >= row->MaxLevel) Stop(offer);
    else if (level >= top) Stop(offer, AfterAwakening(rank + 1));
    return offer;
}

static bool ReadBook(const Offer& offer) {
    Goods::Charge(offer.itemID, offer.price);
    UserData->LevelUpBooksStat(offer.id);
    return true;
}

// Friendliness costs nothing: the kills of a country's partners earn it.
static Offer OfFriendly(int id, int) {
    static constexpr struct {
        const char *name, *sign, *frame;
    } countries[] = {{"위", "sign-wee", "Frame_B"},
                     {"촉", "sign-chok", "Frame_C"},
                     {"오", "sign-oh", "Frame_S"},
                     {"군", "sign-gun", "Frame_SS"}};
    auto country = Define::PartnerCountryType(id);
    int64_t level = UserPartner->GetLevel(country);
    Offer offer{.id = id,
                .title = Text("{0}장수 친밀도 LV.{1}", countries[id].name, level),
                .icon = {countries[id].sign},
                .frame = {countries[id].frame},
                .effect = Text("공격력 +{0}% 증가", level)};
    double kills = double(UserPartner->GetKillCount(country)) - UserPartner->GetNowCount(level);
    double needed = UserPartner->GetNeedCount(level);
    offer.level = Text("({0} / {1})", Extension::ToMoneyStringCount(kills), Extension::ToMoneyStringCount(needed));
    offer.hasStep = kills > needed;
    if (!offer.hasStep) offer.progress = float(kills / needed);
    return offer;
}

static bool Befriend(const Offer& offer) {
    UserPartner->UpdateFriendlyLevel(Define::PartnerCountryType(offer.id));
    return true;
}

const Rules& RulesOf(Kind kind) {
    static constexpr Rules rules[] = {
        // in the order of Kind
        {.ids = [] { return IdsOf(Chart::Training, &Chart::Training::Item::StatID); },
         .offer = OfTraining,
         .raise = Train,
         .wording = {"+", 2},
         .hasCounts = true,
         .afterHold = [] { UserData->HandleJustTrainingChange(); },
         .saveEvery = 21},
        {.ids = [] { return IdsOf(Chart::Stat, &Chart::Stat::Item::StatID); },
         .offer = OfStat,
         .raise = SpendPoints,
         .wording = {"+", 2},
         .hasCounts = true},
        {.ids = [] { return IdsOf(Chart::RankStat, &Chart::RankStat::Item::RankStatID); },
         .offer = OfRankStat,
         .raise = RaiseRankStat,
         .saveEvery = 21},
        {.ids = [] { return HorseIds(false); },
         .offer = OfHorse,
         .raise = EnchantHorse,
         .wording = {.namesGains = true, .isGreenAtTop = true, .price = "HELD / NEED"},
         .shakesButton = false,
         .tellsOutcome = true,
         .saveEvery = 21,
         .savesAtSuccess = true,
         .savesAtRelease = true},
        {.ids = [] { return HorseIds(true); },
         .offer = OfHorseAwake,
         .raise = EnchantHorse,
         .wording = {.isGreenAtTop = true, .price = "HELD / NEED"},
         .shakesButton = false,
         .tellsOutcome = true,
         .saveEvery = 21,
         .savesAtRelease = true},
        {.ids = [] { return IdsOf(Chart::Pagi, &Chart::Pagi::Item::PagiStatID); },
         .offer = OfPagi,
         .raise = RaisePagi,
         .wording = {.namesGains = true},
         .shakesImage = false,
         .saveEvery = 11,
         .savesAtRelease = true},
        {.ids = [] { return IdsOf(Chart::Book, &Chart::Book::Item::StatID); },
         .offer = OfBook,
         .raise = ReadBook,
         .wording = {"+", 2, true},
         .shakesButton = false,
         .tellsOutcome = true,
         .tellsShortage = true,
         .saveEvery = 21},
        {.ids = [] { return vector{0, 1, 2, 3}; },
         .offer = OfFriendly,
         .raise = Befriend,
         .shakesImage = false,
         .shakesButton = false},
    };
    return rules[int(kind)];
}

}
