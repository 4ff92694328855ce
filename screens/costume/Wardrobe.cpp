/*
 * Answers what a costume costs, whether it may be bought, worn, levelled or awakened, and carries
 * those deeds out on the player's records. Prices, chances and limits come from the charts and
 * RandomManager, while levels and steps are read anew from UserServerData at each call. Each paid
 * deed first asks its refusal method, where an empty text means yes, and shows the same price that
 * the deed then takes. Buy and LevelUp save the game data themselves, but Awaken leaves that to
 * its caller.
 */
#include "screens/costume/Wardrobe.h"

#include "core/Above.h"
#include "core/PlayerOptionManager.h"
#include "core/defs/Constants.h"
#include "draws/RandomManager.h"
#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/profile/UserData.h"
#include "screens/rewards/RewardManager.h"
#include "server/BackendManager.h"
#include "server/data/ConstValue.h"
#include "services/Service.h"
#include "tables/draws/CostumeEnchantRandom.h"
#include "tables/equipment/CostumeUpgrade.h"

int Wardrobe::LevelOf(const Item& costume) {
    auto owned = UserServerData->GetCostumeData(costume.CostumeID);
    return owned ? owned->CostumeLevel : 0;
}

// Gives 0 both for a costume that is not owned and for one that was never awakened, so it can't
// tell these two apart.
int Wardrobe::StepOf(const Item& costume) {
    auto owned = UserServerData->GetCostumeData(costume.CostumeID);
    return owned ? owned->CostumeUpgrade : 0;
}

float Wardrobe::LineValue(const Chart::Costume::Slot& line, int level, int step) {
    return line.GetValue(level) * Chart::CostumeUpgrade->GetStatValue(line.type, step);
}

// A SetItem below 1 means that the costume asks for no set, so the equipment is not looked up.
bool Wardrobe::IsForSale(const Item& costume) {
    return !costume.IsRankItem && !LevelOf(costume) &&
           (costume.SetItem < 1 || UserEquipment->IsHaveSetItem(costume.SetItem));
}

// The feathers are compared only once the costume is known to be for sale; owning exactly
// NeedCount is enough.
string Wardrobe::BuyRefusal(const Item& costume) {
    if (!IsForSale(costume)) return LevelOf(costume) ? "이미 구매한 의상입니다." : "구매할 수 없는 의상입니다.";
    return Goods::Owned(Goods::Feather) < costume.NeedCount ? "마법의 깃털이 부족합니다." : "";
}

bool Wardrobe::Buy(const Item& costume) {
    if (!BuyRefusal(costume).empty()) return false;
    Goods::Charge(Goods::Feather, costume.NeedCount);
    RewardManager::instance->GetRewardItem(costume.CostumeID, 1, true);
    Backend->UpdateAllGameData();
    return true;
}

// NeedCount has two meanings: the lowest rank for a rank's costume, and the price in feathers for
// the others.
bool Wardrobe::CanWear(const Item& costume) {
    return costume.IsRankItem ? UserData->Rank >= costume.NeedCount : LevelOf(costume) > 0;
}

bool Wardrobe::IsWorn(const Item& costume) { return UserServerData->GetNowEquipCostumeNumber() == costume.CostumeID; }

bool Wardrobe::ToggleWorn(const Item& costume) {
    int id = costume.CostumeID;
    // The records may turn the change down; then nothing on screen is rebuilt and the stage goes
    // on undisturbed.
    if (!(IsWorn(costume) ? UserServerData->ReleaseCostume(id) : UserServerData->EquipCostume(id))) return false;
    Above::RefreshSkillSlotUIByRank();
    Above::ChangeWeaponModel();  // dresses the whole lord anew
    Above::RestartNormalStage();
    Above::UpdateUserAvatarImageAndFlagImage();
    return true;
}

bool Wardrobe::IsLucky() { return PlayerOptionManager::instance->GetCostumeLuckyOpion() == 1; }

// The leaves grow with the level: at a cost constant of 5, an attempt at level 3 asks for 15. They
// are filled in even while luck is off.
Wardrobe::Attempt Wardrobe::LevelUpAttempt(const Item& costume) {
    int level = LevelOf(costume);
    return {Chart::CostumeEnchantRandom->GetNeedItem(level),
            double(Chart::ConstValue->GetValue(Const::CONST_COSTUME_LUCKY_COST)) * level,
            IsLucky() ? RandomManager::instance->GetCostumeEnchantDoubleSuccessPer(level - 1)
                      : RandomManager::instance->GetCostumeEnchantSuccessPer(level - 1)};
}

string Wardrobe::LevelUpRefusal(const Item& costume) {
    // A level below 1 is a costume that is not owned, so this one test covers both ends of the
    // range.
    if (int level = LevelOf(costume); level < 1 || level >= costume.MaxLevel) return "더 강화할 수 없습니다.";
    Attempt attempt = LevelUpAttempt(costume);
    if (Goods::Owned(Goods::Feather) < attempt.feathers) return "강화에 필요한 재화가 부족합니다.";
    return IsLucky() && Goods::Owned(Goods::LuckyLeaves) < attempt.extra ? "행운의 나뭇잎이 부족합니다." : "";
}

std::optional<bool> Wardrobe::LevelUp(const Item& costume, bool isAutomatic) {
    if (!LevelUpRefusal(costume).empty()) return {};
    // The price must be taken down before the roll. A success raises the level, and asking again
    // afterwards would give the price of the next one.
    Attempt attempt = LevelUpAttempt(costume);
    bool succeeds = IsLucky() ? RandomManager::instance->GetCostumeDoubleStatEnchantResult(LevelOf(costume))
                              : RandomManager::instance->GetCostumeStatEnchantResult(LevelOf(costume));
    if (succeeds) UserServerData->UpdateCostumeLevel(costume.CostumeID);
    // Stands between the level change and the charges, so the entry holds the level after the
    // attempt and the feathers before it was paid.
    if (!isAutomatic && Define::Util::IsCheckSaveID(Service::Nickname()))
        Backend->InsertLog(
            LogType::GetItem,
            Text("Costume {0}: {1} {2}", succeeds ? "O" : "X", LevelOf(costume), Goods::Owned(Goods::Feather)), 10);
    if (IsLucky()) Goods::Charge(Goods::LuckyLeaves, attempt.extra);
    Goods::Charge(Goods::Feather, attempt.feathers);
    Backend->UpdateAllGameData();
    return succeeds;
}

// Price and chance belong to the step that is being tried: a costume at step 0 reads the entries
// of step 1.
Wardrobe::Attempt Wardrobe::AwakenAttempt(const Item& costume) {
    int next = StepOf(costume) + 1;
    return {Chart::CostumeUpgrade->GetNeedValue01(next), Chart::CostumeUpgrade->GetNeedValue02(next),
            RandomManager::instance->GetCostumeUpgradeSuccessPer(next)};
}

string Wardrobe::AwakenRefusal(const Item& costume) {
    if (!UserServerData->IsOkUpgradeCostume(costume.CostumeID)) return "더 각성할 수 없습니다.";
    Attempt attempt = AwakenAttempt(costume);
    if (Goods::Owned(Goods::Feather) < attempt.feathers) return "강화에 필요한 마법의 깃털이 부족합니다.";
    return Goods::Owned(Goods::Dye) < attempt.extra ? "강화에 필요한 마법의 염색약 부족합니다." : "";
}

std::optional<bool> Wardrobe::Awaken(const Item& costume) {
    if (!AwakenRefusal(costume).empty()) return {};
    // Read before the step can rise, or a success would be charged at the following step's price.
    Attempt attempt = AwakenAttempt(costume);
    bool succeeds = RandomManager::instance->GetCostumeUpgradeResult(StepOf(costume) + 1);
    if (succeeds) UserServerData->UpdateCostumeUpgradeLevel(costume.CostumeID);
    Goods::Charge(Goods::Feather, attempt.feathers);
    Goods::Charge(Goods::Dye, attempt.extra);
    return succeeds;
}
