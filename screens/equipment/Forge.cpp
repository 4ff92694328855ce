/*
 * Carries out equipping, enchanting, combining, awakening, decomposing, exchanging and making on
 * the player's equipment records. The price and count methods serve as the checks of the deeds, so
 * what a window shows is what the deed goes by. Where diamonds or stones are paid, the payment is
 * the last condition, and the records change only after it. Depending on the deed, quests,
 * missions, chat, the log and a save follow.
 */
#include "screens/equipment/Forge.h"

#include "core/Above.h"
#include "draws/RandomManager.h"
#include "records/Goods.h"
#include "records/equipment/UserEquipment.h"
#include "screens/shared/options/OptionSets.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "tables/equipment/EquipmentChowal.h"

using BackendData::GameData::EquipmentStep, BackendData::GameData::LastCombinedStep;
using Define::MissionContentType, Define::QuestType;
using Kind = Define::EnumEquipmentType;

// The kind's value is the index into the quests, so their order must follow the enum. Kinds beyond
// the third count for no quest.
static void CountChange(Kind kind) {
    constexpr QuestType quests[] = {QuestType::ChangeWeapon, QuestType::ChangeAmullet, QuestType::ChangeRing};
    if (size_t(kind) < std::size(quests)) Above::AddQuestValue(quests[size_t(kind)], 1);
}

bool Forge::Equip(const Item& item) {
    // Refuses what is already worn, so that the quest can't be advanced by equipping the same item
    // again.
    if (!UserEquipment->IsHaveItem(item.ItemID) || UserEquipment->IsEquipItem(item.ItemID)) return false;
    UserEquipment->EquipItem(item.ItemID, item.EquipmentType);
    CountChange(item.EquipmentType);
    return true;
}

// It counts also when nothing is better: the guide must not stall at a player who has equipped ahead of it.
void Forge::EquipBest(Kind kind) {
    UserEquipment->AutoBetterEquipment(kind);
    CountChange(kind);
}

// The awakening multiplies the main value: 100 at a multiplier of 1.5 gives 150. A kind without
// awakening steps keeps its plain value.
float Forge::WornValue(const Item& item, int level) {
    auto steps = Chart::EquipmentChowal->GetItemByEquipmentType(item.EquipmentType);
    return item.GetMainValue(level) * (steps ? steps->GetMultiplier(UserEquipment->GetChowalLevel(item.ItemID)) : 1);
}

std::optional<double> Forge::EnchantCost(const Item& item) {
    auto owned = UserEquipment->GetItem(item.ItemID);
    if (!owned || owned->ItemLevel >= item.MaxLevel) return {};
    // The price rises with the level: at a Price of 50, going on from level 4 costs 200. Both are
    // widened first, so the product can't overflow an int.
    return double(owned->ItemLevel) * double(item.Price);
}

bool Forge::Enchant(const Item& item) {
    auto cost = EnchantCost(item);
    // The cost is tested before Pay, so an item that can't be enchanted takes no stones.
    if (!cost || !Goods::Pay(Goods::EnchantStone, *cost)) return false;
    UserEquipment->LevelUpItem(item.ItemID);
    if (item.EquipmentType == Kind::Amullet) Above::AddQuestValue(QuestType::EnchantAmullet, 1);
    Above::AddMission(MissionContentType::EnchantEquip, 1);
    return true;
}

// A remainder is left over: 11 copies with a CombineCount of 4 allow 2 combinations. Items past
// the last combined step give 0, as do those not owned.
int64_t Forge::PossibleCombines(const Item& item) {
    auto owned = UserEquipment->GetItem(item.ItemID);
    return owned && EquipmentStep(item.ItemID) <= LastCombinedStep ? owned->ItemCount / UserEquipment->CombineCount : 0;
}

bool Forge::IsLastCombined(const Item& item) { return EquipmentStep(item.ItemID) == LastCombinedStep; }

bool Forge::Combine(const Item& item, int64_t count) { return UserEquipment->CombineItem(item.ItemID, count); }

vector<int> Forge::CombineLast(const Item& item, int count) {
    // A refusal returns an empty list and touches neither copies nor quests.
    if (!IsLastCombined(item) || count < 1 || count > PossibleCombines(item)) return {};
    // The draw comes first: it throws when its table is faulty, and then nothing is lost.
    vector<int> drawn = RandomManager::instance->GetEquipSSSSRandomList(item.EquipmentType, count);
    UserEquipment->CombineItemLastGrade(item.ItemID, count);
    UserEquipment->OnEquipStateChange();
    Above::AddQuestValue(QuestType::CombineWeapon, count);
    Above::AddMission(MissionContentType::UpgradeEquip, count);
    for (int itemID : drawn) Above::ChatContents(EnumChatType::GetItem, itemID, 0);
    // Saves once the copies are taken and the whole draw is announced, in one go for all of count.
    Backend->UpdateAllGameData();
    return drawn;
}

std::optional<int> Forge::AwakenCost(const Item& item) {
    auto steps = Chart::EquipmentChowal->GetItemOf(item.EquipmentType, item.ItemID);
    // An item that was never awakened has level 0 and is priced like level 1.
    return steps ? steps->GetNeedCount(std::max(UserEquipment->GetChowalLevel(item.ItemID), 1)) : std::nullopt;
}

bool Forge::CanAwaken(const Item& item) {
    auto cost = AwakenCost(item);
    return cost && UserEquipment->GetItemCount(item.ItemID) >= float(*cost);
}

bool Forge::Awaken(const Item& item) {
    // The records decide and make the change themselves; the level read below is therefore already
    // the new one, for chat and log.
    if (!UserEquipment->UpdateChowalLevelItem(item.ItemID)) return false;
    int level = UserEquipment->GetChowalLevel(item.ItemID);
    Above::ChatContents(EnumChatType::ChowalSSSSEquipment, item.ItemID, level);
    Backend->InsertLog(LogType::ChowalItem, Text("{0} +{1}", item.ItemID, level), 14);
    return true;
}

double Forge::DecomposeCost() { return Chart::ConstValue->GetValue(Const::CONST_EQUIPMENT_DECOMPOSE_COST); }

// Gives 0 when the kind has no steps, which Decompose takes as nothing to undo.
int Forge::DecomposeRefund(const Item& item) {
    auto steps = Chart::EquipmentChowal->GetItemOf(item.EquipmentType, item.ItemID);
    return steps ? steps->GetSpentCount(UserEquipment->GetChowalLevel(item.ItemID)) : 0;
}

bool Forge::Decompose(const Item& item) {
    // The refund is tested first, so no diamonds are paid for an item without spent copies.
    if (DecomposeRefund(item) < 1 || !Goods::Pay(Goods::Diamond, DecomposeCost())) return false;
    // Must be read before the reset, as the log entry names the level that was given up.
    int level = UserEquipment->GetChowalLevel(item.ItemID);
    UserEquipment->ResetChowalLevel(item.ItemID);
    Backend->InsertLog(LogType::DecomposeItem, Text("{0} +{1}", item.ItemID, level), 14);
    Backend->UpdateAllGameData();
    return true;
}

double Forge::ExchangeCost() { return Chart::ConstValue->GetValue(Const::CONST_EQUIPMENT_CHANGE_COST); }

int Forge::Exchange(const Item& item) {
    if (item.ItemGrade != "SSSS" || UserEquipment->GetItemCount(item.ItemID) < 1) return 0;
    int otherID = UserEquipment->GetSSSEquipment(item.ItemID);
    // The other item is picked before paying, so finding none costs nothing. Only then is one copy
    // swapped for one of the other.
    if (!otherID || !Goods::Pay(Goods::Diamond, ExchangeCost())) return 0;
    UserEquipment->RemoveItem(item.ItemID, 1);
    UserEquipment->AddItem(otherID, 1);
    Backend->InsertLog(LogType::ChangeSSSSItem, Text("{0} -> {1}", item.ItemID, otherID), 14);
    Backend->UpdateAllGameData();
    return otherID;
}

bool Forge::Make(const Item& item) {
    // MakeZItem is reached only for grade Z, and its refusal ends the deed before chat and save.
    if (item.ItemGrade != "Z" || !UserEquipment->MakeZItem(&item)) return false;
    Above::ChatContents(EnumChatType::GetItem, item.ItemID, 0);
    Backend->UpdateAllGameData();
    return true;
}

// Asks for options only on a worn item, and only if its option set can be rolled.
bool Forge::LacksOptions(const Item& item) {
    return UserEquipment->IsEquipItem(item.ItemID) && UserEquipment->GetItemOption(item.ItemID).empty() &&
           EquipOptions(item.ItemID).CanRoll();
}

// One reason is enough, and the tests stop at the first that holds.
bool Forge::HasWork(const Item& item) {
    return PossibleCombines(item) > 0 || CanAwaken(item) ||
           (item.ItemGrade == "Z" && UserEquipment->IsMakeZItem(&item));
}
