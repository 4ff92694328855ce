// Whatever a player pays for must tell on the field: each figure of the tables is raised, and its effect measured.
#include "battle/drops/ItemDropManager.h"
#include "battle/skills/PlayerCountrySkillManager.h"
#include "battle/skills/PlayerSkillManager.h"
#include "battle/stats/AppendDamageManager.h"
#include "battle/stats/CombatManager.h"
#include "battle/stats/DamageManager.h"
#include "battle/stats/PartnerStat.h"
#include "records/Goods.h"
#include "records/guild/MyGuild.h"
#include "records/sums/RankEmperor.h"
#include "server/data/ConstValue.h"
#include "tables/draws/BrotherRandom.h"
#include "tables/draws/CostumeOption.h"
#include "tables/draws/DiceRandom.h"
#include "tables/draws/EquipOptionRandom.h"
#include "tables/equipment/Costume.h"
#include "tables/equipment/CostumeUpgrade.h"
#include "tables/equipment/Dragon.h"
#include "tables/equipment/EquipmentChowal.h"
#include "tables/equipment/SoleStat.h"
#include "tables/growth/Book.h"
#include "tables/growth/BookRank.h"
#include "tables/growth/HorseRank.h"
#include "tables/growth/HorseStat.h"
#include "tables/growth/Pagi.h"
#include "tables/growth/Rank.h"
#include "tables/growth/RankStat.h"
#include "tables/growth/Stat.h"
#include "tables/growth/Training.h"
#include "tables/guild/GuildSkill.h"
#include "tables/partners/BrotherEnchantAbil.h"
#include "tables/partners/DoGam.h"
#include "tables/partners/PartnerBatchEnchant.h"
#include "tables/partners/PartnerCost.h"
#include "tables/skills/PagiSkill.h"
#include "tables/skills/SkillPrayNeed.h"
#include "tests/battle/Fighting.h"

namespace {
using Define::StatType;
using enum StatType;

class Promises : public Fighting {
protected:
    Promises() {
        EmptyField();
        DamageManager::instance->isDamageView = false;
        UserData->Level = 1000;
        UserData->Rank = 7;
        Deploy({1030});
        monster = &Place(3, {.enemyID = 101, .attack = 100, .hp = 1e15, .walks = false});
        boss = &Place(4, {.enemyID = 110, .attack = 100, .hp = 1e15, .walks = false});
    }

    // A greater figure must do the player more good. One of each stat stands for its kind in a table.
    template <class Number> void Expect(string_view what, StatType type, const Number& figure) {
        if (type == None || !_tried.insert(Text("{0} {1}", what, ToText(type))).second) return;
        ExpectMore(Text("{0} {1}", what, ToText(type)), figure, [&] { return Felt(type); });
    }
    template <class Number> static void ExpectMore(string_view what, const Number& figure, auto measure) {
        EXPECT_GT(figure, 0) << what;
        auto measured = [&] {
            StageManager::instance->UpdateAllStat();
            Random::Seed(1);
            return double(measure());
        };
        double before = measured();
        Number kept = std::exchange(const_cast<Number&>(figure), figure + Number(0.25));
        EXPECT_GT(measured(), before) << what;
        const_cast<Number&>(figure) = kept;
    }

    // What the name of a stat promises: the more, the better.
    double Felt(StatType type) {
        string name = ToText(type);
        if (type >= FireAddAtk && type <= EarthAtkDefAmpli) {
            int element = (int(type) - int(FireAddAtk)) / (int(WaterAddAtk) - int(FireAddAtk));
            const_cast<Chart::Stage::Item&>(*Stage().GetNowStageData()).ElementType = Define::DragonType(element);
            return Contains(name, "Atk") ? Dealt() : -Taken();
        }
        if (type >= WeeCountrySkillCoolTime && type <= AllCountrySkillCoolTime)
            return -CoolTime(
                PlayerCountrySkillManager::instance->playerSkills[(int(type) - int(WeeCountrySkillCoolTime)) % 4]);
        // clang-format off
        switch (type) {
            case AttackPlus: case AttackRatio: case AttackAmpli: case AttackEndRatio: case EquipAttackRatio:
            case EquipmentAttackAmpli: case PagiAttackRatio: case CostumeAttackRatio: case AttackFromHp:
            case ThroneAttack: case ThroneNormalAttack: case NormalDamage: case ElementAtkRatio:
            case ElementAtkAmpli: return Dealt();
            case HpPlus: case HpRatio: case HpAmpli: case HpEndRatio: case EquipHpRatio: case EquipmentHpAmpli:
            case PagiHpRatio: case CostumeHpRatio: return stat.MaxHp();
            case AttackHpAmpli: case AttackHpPlus: return Dealt() * stat.MaxHp();
            case CriticalRatio: case CriticalAmpli: return Dealt(&LordStat::CriticalPer);
            case SpecialAttackRatio: case SpecialAttackAmpli: return Dealt(&LordStat::SpecialAttackPer);
            case ChowalRatio: case ChowalAmpli: case ThroneChowal: return Dealt(&LordStat::ChowalPer);
            case DoubleRatio: return Dealt(&LordStat::DoublePer);
            case Set01Ratio: return Dealt(&LordStat::Set01Per);
            case RangeAttackRatio: case RangeCriticalRatio: return InRage();
            case SkillDamage: case SkillDamageAmpli:
                return Dealt(&LordStat::CriticalPer, {.skillItem = Chart::PlayerSkill->GetItem(50001)});
            case CountryDamage: case AllCountryDamage: case AllCountryDamageAmpli: return Dealt({}, {.countryNum = 0});
            case PartnerAttackRatio: case PartnerAttackAmpli: case ThronePartnerAttack: return DealtByPartner();
            case BossDamage: case ThroneBossAttack: return DealtIn(StageType::Boss, *boss);
            case DungeonAttack: return DealtIn(StageType::DG01, *monster);
            case TobalDamage: return DealtIn(StageType::GUILD_DG01, *monster);
            case ReduceDamage: case ShortDamageReduce: case ElementDefRatio: case ElementDefAmpli: return -Taken();
            case LongDamageReduce: return -Taken({.isRanged = true});
            case AttackSpeed: return stat.GetAttackSpeed();
            case MoveSpeed: return stat.GetMoveSpeedRatio();
            case SkillCoolTime:
                UserSkill->EquipSkill(50001, 0);
                return -CoolTime(PlayerSkillManager::instance->playerSkills[0]);
            case GoldGetRatio: case PagiGoldRatio: return Dropped(Goods::Gold, 1);
            case ExpGetRatio: case PagiExpRatio: return Learnt();
            case ItemGetRatio: case EnchantStoneGetRatio: return Dropped(Goods::EnchantStone, 100);
            case CriticalPer: case SpecialAttackPer: case ChowalPer: case DoublePer: case StunPer: case Set01Per:
            case HpRecorverRatio: case TobalRatio:
                return *stat.Get(type);
            default: ADD_FAILURE() << "nothing measures " << name; return 0;
        }
        // clang-format on
    }

    // Of all chances, only the given one comes true.
    double Dealt(float LordStat::* sure = nullptr, Blow blow = {}, Control* by = nullptr, Control* on = nullptr) {
        stat.CriticalPer = stat.SpecialAttackPer = stat.ChowalPer = stat.DoublePer = stat.StunPer = 0;
        stat.HasDarkSet = sure == &LordStat::Set01Per;
        if (sure) stat.*sure = 2;
        Stat& victim = *(on ? on : monster)->stat;
        victim.SetFullHP();
        AppendDamageManager::instance->ClearDamage();
        victim.GetAttack(by ? *by : Lord(), blow);
        return AppendDamageManager::instance->totalDamages;
    }
    double DealtByPartner() { return Dealt({}, {}, stat.Partners().at(0)->object.Get<Control>()); }
    double DealtIn(StageType kind, Control& on) {
        AtEnd back = [] { Stage().StageType = StageType::Normal; };
        Stage().StageType = kind;
        return Dealt({}, {}, nullptr, &on);
    }
    double InRage() {
        AtEnd calm = [this] { stat.IsPowerUpSkill = false; };
        stat.IsPowerUpSkill = true;
        stat.Recount();
        return Dealt(&LordStat::CriticalPer);
    }
    double Taken(Blow blow = {}) {
        stat.SetFullHP();
        stat.GetAttack(*monster, blow);
        return stat.MaxHp() - stat.Hp();
    }
    static double CoolTime(auto& skill) {
        skill.StartCoolTime();
        return skill.Remaining();
    }
    double Dropped(int itemID, int kills) {
        double sum = 0;
        ItemDropManager::instance->OnDrop = {this,
                                             [&](int dropped, float count) { sum += (dropped == itemID) * count; }};
        while (kills-- > 0) ItemDropManager::instance->DieAdditionalStep({});
        ItemDropManager::instance->OnDrop -= this;
        return sum;
    }
    double Learnt() {
        UserData->Exp = 0;
        Dropped(0, 1);
        return UserData->Exp;
    }

    PlayerStat& stat = *PlayerStat::Current();
    Control *monster, *boss;

private:
    std::set<string> _tried;
};
}

TEST_F(Promises, TheLordsOwnGrowthTells) {
    for (auto& row : Chart::Training->List()) {
        UserData->UpdateUserTrainingStat(row.StatID, 1);
        Expect("training", row.StatType, row.GrowingStat);
    }
    for (auto& row : Chart::Stat->List()) {
        UserData->UpdateUserLevelUpStat(row.StatID, 1);
        Expect("points", row.StatType, row.GrowingStat);
    }
    for (auto& row : Chart::RankStat->List()) {
        UserData->UpdateUserRankStat(row.RankStatID);
        Expect("rank stat", row.StatType, row.GrowingStat);
    }
    for (auto& row : Chart::Pagi->List()) {
        UserData->UpdateUserPagiStat(row.PagiStatID);
        Expect("spirit", row.StatType, row.PlusLevelStatValue);
    }
    for (auto& row : Chart::Book->List()) {
        UserData->LevelUpBooksStat(row.StatID);
        Expect("book", row.StatType, row.PlusLevelStatValue);
    }
    for (int rank : {1, 6}) {
        auto& books = *Chart::BookRank->GetItem(UserData->BookRank = rank);
        Expect("book rank", books.AbilType01, books.AbilValue01);
        Expect("book rank", books.AbilType02, books.AbilValue02);
        Expect("book rank", books.AbilType03, books.AbilValue03);
    }

    auto& horse = *Chart::HorseRank->GetItem(UserData->HorseRank = 3);
    for (StatType type : {AttackAmpli, HpAmpli}) Expect("horse rank", type, horse.AbilValue);
    for (auto& row : Chart::HorseStat->List()) {
        UserData->GetHorseStatData(row.StatID)->HorseStatLevel = 250;
        Expect(row.StatName, row.StatType_01, row.BaseStatValue_01);
        Expect(row.StatName, row.StatType_02, row.BaseStatValue_02);
        Expect(row.StatName, row.StatType_03, row.BaseStatValue_03);
    }

    for (auto& grown : UserData->RankStatList) grown.RankStatLevel = 1000;
    auto& office = *Chart::Rank->GetItem(UserData->Rank = Chart::Rank->GetLastItem());
    for (StatType type : {AttackRatio, HpRatio}) Expect("office", type, office.AbiliValue);
    auto additions = [this](string_view what, auto& row) {
        Expect(what, row.AdditionStatType01, row.AdditionStatValue01);
        Expect(what, row.AdditionStatType02, row.AdditionStatValue02);
        Expect(what, row.AdditionStatType03, row.AdditionStatValue03);
    };
    additions("office", office);
    additions("emperor", *Chart::RankEmperor::GetNowLevelItem());

    auto& die = UserData->GetDiceList(UserData->NowDiceSlotNum)->at(0);
    for (auto& row : Chart::DiceRandom->List()) {
        die = {.DiceNum = row.DiceRandomID, .DiceValue = row.MinValue};
        Expect("dice", row.StatType, die.DiceValue);
    }
}

TEST_F(Promises, HisBelongingsTell) {
    for (auto& row : Chart::Equipment->List()) {
        string kind = ToText(row.EquipmentType);
        UserEquipment->AddItem(row.ItemID, 1);
        UserEquipment->EquipItem(row.ItemID, row.EquipmentType);
        Expect(kind + " worn", row.MainStatType, row.MainStatValue);
        Expect(kind, row.BaseStatType_01, row.BaseStatValue_01);
        Expect(kind, row.BaseStatType_02, row.BaseStatValue_02);
        Expect(kind, row.BaseStatType_03, row.BaseStatValue_03);
        if (auto steps = Chart::EquipmentChowal->GetItemOf(row.EquipmentType, row.ItemID)) {
            UserEquipment->GetItem(row.ItemID)->ChowalLevel = 5;
            auto counted = Chart::EquipmentChowal->GetItemByEquipmentType(row.EquipmentType);
            EXPECT_EQ(counted->GetMultiplier(5), steps->GetMultiplier(5)) << "as shown for " << row.ItemName;
            Expect(kind + " awakened", counted->UpAbilType05, counted->UpAbilValue05);
        }
    }
    for (auto& row : Chart::SoleStat->List()) {
        UserEquipment->SoleRuneDatas.Add({row.ItemID, 1});
        Expect(row.RuneName, row.StatType, row.StatValue);
    }
    int weapon = UserEquipment->GetEquipID(Define::EnumEquipmentType::Weapon);
    for (auto& row : Chart::EquipOptionRandom->List()) {
        UserEquipment->SetEquipOption(weapon, {weapon, 1, row.OptionID, false, row.MinValue});
        Expect("option", row.StatType, UserEquipment->GetItemOption(weapon).at(0)->OptionValue);
    }

    UserPartner->EquipBrotherSlot(1030);  // a set multiplies what his country's skill has
    for (auto& set : Chart::SetItem->List()) {
        for (int id : set.Pieces()) UserEquipment->EquipItem(id, Chart::Equipment->GetItem(id)->EquipmentType);
        Expect(set.SetName, set.SetAbilType01, set.SetAbilValue01);
        Expect(set.SetName, set.SetAbilType02, set.SetAbilValue02);
        Expect(set.SetName, set.SetAbilType03, set.SetAbilValue03);
    }

    int costume = 0;
    for (auto& row : Chart::Costume->List()) {
        if (row.IsRankItem) continue;
        UserServerData->CostumeList.Add({costume = row.CostumeID, row.MaxLevel, false, 1});
        Expect("costume", row.GetAbilType01, row.GetAbilValue01);
        Expect("costume", row.GetAbilType02, row.GetAbilValue02);
        Expect("costume", row.GetAbilType03, row.GetAbilValue03);
        Expect("costume", row.GetAbilType04, row.GetAbilValue04);
        Expect("costume", row.GetAbilType05, row.GetAbilValue05);
        Expect("costume", row.GetAbilType06, row.GetAbilValue06);
    }
    for (auto& row : Chart::CostumeUpgrade->List()) Expect("costume awakened", row.StatType, row.UpgradeAbilValue01);
    UserServerData->EquipCostumeOption(costume, 0);
    for (auto& row : Chart::CostumeOption->List()) {
        UserServerData->SetCostumeOption(costume, {costume, 0, row.DiceRandomID, false, row.MinValue});
        Expect("costume option", row.StatType, UserServerData->GetCostumeOptions(costume).at(0)->OptionValue);
    }

    for (auto& row : Chart::Dragon->List()) {
        UserServerData->DragonDatas = {{row.DragonType, row.Step, row.MaxLevel}};
        Expect("dragon", row.AbilType01, row.AbilValue01);
        Expect("dragon", row.AbilType02, row.AbilValue02);
    }
}

TEST_F(Promises, HisOfficersAndHisGuildTell) {
    UserServerData->DragonDatas = {{Define::DragonType::Fire, 2, 10}};  // for those who strengthen its element
    const_cast<Chart::Stage::Item&>(*Stage().GetNowStageData()).ElementType = Define::DragonType::Fire;
    auto& deployed = *Chart::Partner->GetItem(1030);
    Expect("deployed", AttackAmpli, deployed.BatchAttackRatio);
    Expect("deployed", HpAmpli, deployed.BatchHpRatio);
    ExpectMore("the gauge", deployed.RangeCharge, [this] {
        PowerUpSkill& powerUp = PlayerSkillManager::instance->powerUpSkill;
        powerUp.appendGage = 0;
        Dealt();
        return powerUp.appendGage;
    });
    auto& tier = Chart::PartnerCost->List().front();
    Expect("cost", tier.StatType, tier.BatchAbil);

    for (auto& row : Chart::Partner->List()) {
        UserPartner->AddPartner(row.PartnerID, 1, false, false);
        auto& partner = *UserPartner->GetItem(row.PartnerID);
        partner.PartnerBrotherLevel = UserPartner->MaxBrotherLevel;
        partner.PartnerRankUpNum = 3;
        for (StatType type : {AttackAmpli, HpAmpli}) Expect("owned", type, row.Atk);
        Expect(row.Grade, row.RankAbil01Type, row.RankAbil01Ratio);
        Expect(row.Grade, row.RankAbil02Type, row.RankAbil02Ratio);
        Expect(row.Grade, row.RankAbil03Type, row.RankAbil03Ratio);
    }
    for (auto& row : Chart::DoGam->List()) Expect("collection", row.StatType, row.BaseStatValue);
    for (auto& row : Chart::BrotherEnchantAbil->List()) Expect("bond", row.StatType, row.AbilValue);
    for (auto& row : Chart::PartnerBatchEnchant->List()) {
        UserPartner->CountryEnchantLevels[row.StatID] = 1;
        Expect("troops of " + ToText(row.PartnerCountryType), row.StatType, row.StatAbilValue);
    }
    UserPartner->EquipBrotherSlot(1030);
    for (auto& row : Chart::BrotherRandom->List()) {
        if (row.RandomGrade != deployed.Grade) continue;
        if (row.StatNum > 0) UserPartner->GetItem(1030)->PartnerBrotherStats = {row.RandomID};
        Expect(Text("brother {0}", row.StatNum), row.StatType, row.StatAbilValue);
    }

    for (auto& row : Chart::GuildSkill->List()) {
        BackendData::Guild::GuildItem guild{};
        guild.skillList = {{row.SkillID, 1}};
        MyGuild->SetGuildItem(guild);
        Expect(row.SkillName, row.StatType, row.AbilValue);
    }
}

TEST_F(Promises, HisSkillsTell) {
    for (auto& row : Chart::PlayerSkill->List()) {
        if (row.SkillRealType0 != PlayerSkill::Item::SkillRealType::Attack) continue;
        UserSkill->AddSkill(row.SkillID, 99);
        UserSkill->LevelUpSkill(row.SkillID);
        double blows = Dealt(&LordStat::CriticalPer, {.skillItem = &row}) / Dealt();
        double promised = 2 + stat.CriticalRatio + stat.SkillRatio + row.GetValue(2);
        EXPECT_NEAR(blows / promised, 1, 0.021) << row.SkillName;  // each spreads by 1 %
    }
    for (auto& row : Chart::PlayerSkillCollection->List()) {
        UserSkill->SkillCollectLevel[row.ItemID] = 1;
        Expect(row.CollectionName, row.AbilType, row.BaseAbilValue);
    }
    auto& offering = *Chart::SkillPrayNeed->GetItem(1);
    UserSkill->NowPrayPoint = offering.NeedTotalPoint;
    Expect("offering", offering.StatType, offering.AbilValue);

    using enum Define::PagiSkillType;
    auto bossAttempt = StageRules::Of(StageType::Boss, 0);
    auto often = [](auto measure) {
        double sum = 0;
        for (int i = 0; i < 400; ++i) sum += measure();
        return sum;
    };
    auto felt = [&](Define::PagiSkillType type) -> double {
        Random::Seed(1);
        switch (type) {
            case StageTime: return bossAttempt->TimeLimit();
            case SlowBossAttack: return *bossAttempt->NextMonster(0).attackWait;
            case ReduceBossDamage: return -bossAttempt->NextMonster(0).attack;
            case ReduceMonsterDamage: return -Stage().Rules().NextMonster(0).attack;
            case PlusMonster: return Stage().Rules().MonsterCount();
            case PowerUp: return Lord().OnStartStage(), PlayerSkillManager::instance->powerUpSkill.appendGage;
            case Dodge: return often([this] { return Taken() == 0; });
            case PerDamage: return often([this] { return Dealt(), monster->stat->HpRatio() < 0.999; });
            case GetHpPer: return stat.SetHp(1), Dealt(), stat.Hp();
            case SpecialDamage: return Dealt(&LordStat::ChowalPer);
            case PartnerSuperAttack: return DealtByPartner();
            default: return Dealt();
        }
    };
    for (auto& row : Chart::PagiSkill->List()) {
        UserSkill->SetPagiSkillReset();
        double without = felt(row.PagiSkillType);
        UserSkill->SetPagiSkill(1, row.SkillID);
        EXPECT_GT(felt(row.PagiSkillType), without) << row.SkillName;
    }
}

// Nobody recounts: who reads the number sees what the deed has brought.
TEST_F(Promises, EachDeedTellsAtOnce) {
    UserEquipment->EquipmentStone = 1e6f;
    UserData->AddGood(6016, 1e6f);
    UserSkill->SkillList = {{50001, 100, 100000}};
    Above::GetBrotherStat = {this, [option = 0](string_view) mutable { return ++option; }};
    double power = CombatManager::instance->GetNowCombat();
    struct Deed {
        const char* name;
        void (*act)();
    };
#define DEED(...) {#__VA_ARGS__, [] { __VA_ARGS__; }}
    for (auto& deed : vector<Deed>{
             DEED(UserData->UpdateUserTrainingStat(1, 1)),
             DEED(UserData->UpdateUserLevelUpStat(1, 1)),
             DEED(UserData->UpdateUserStatReset()),
             DEED(UserData->UpdateUserRankStat(1)),
             DEED(UserData->UpdateRank(8)),
             DEED(UserData->UpdateUserPagiStat(1)),
             DEED(UserData->LevelUpBooksStat(1)),
             DEED(UserData->TryHorseRankUp()),
             DEED(UserData->LevelUpHorseStat(1)),
             DEED(UserData->UpdateAdsOn(AdsType::ATTACK)),
             DEED(UserPartner->AddPartner(2001, 100)),
             DEED(UserPartner->LevelUpParnter(2001)),
             DEED(UserPartner->UpdateFriendlyLevel(Define::PartnerCountryType::Wee)),
             DEED(UserPartner->UpdatePartnerBatchNum(2001, 2)),
             DEED(UserPartner->LevelUpPartnerBatchEnchant(1)),
             DEED(UserPartner->EquipBrotherSlot(2001)),
             DEED(UserPartner->UpdateAllLevelUpPartner(), UserPartner->MakeBrotherStat(2001)),
             DEED(UserPartner->ResetBrotherStat(2001)),
             DEED(UserEquipment->AddItem(2, 1)),
             DEED(UserEquipment->EquipItem(2, Define::EnumEquipmentType::Weapon)),
             DEED(UserEquipment->LevelUpItem(2)),
             DEED(UserEquipment->AddItem(36, 1)),  // it opens the runes
             DEED(UserEquipment->LevelUpRuneItem(1)),
             DEED(UserServerData->AddCostume(30101)),
             DEED(UserServerData->UpdateCostumeLevel(30101)),
             DEED(UserServerData->DragonUpgrade(Define::DragonType::Fire)),
             DEED(UserServerData->DragonLevelUp(Define::DragonType::Fire)),
         }) {
        deed.act();
        double before = std::exchange(power, CombatManager::instance->GetNowCombat());
        EXPECT_NE(power, before) << deed.name;
    }
#undef DEED
}

TEST_F(Promises, AdBuffsAndHotTimeTellUntilTheyEnd) {
    auto felt = [this](StatType type) { return Random::Seed(1), Felt(type); };
    StageManager::instance->UpdateAllStat();
    for (auto [ad, type] : Cases<AdsType, StatType>{{AdsType::ATTACK, AttackRatio},
                                                    {AdsType::HP, HpRatio},
                                                    {AdsType::GOLD, GoldGetRatio},
                                                    {AdsType::EXP, ExpGetRatio},
                                                    {AdsType::NONE, GoldGetRatio},
                                                    {AdsType::NONE, ExpGetRatio},
                                                    {AdsType::NONE, ItemGetRatio}}) {
        SCOPED_TRACE(ToText(ad) + " " + ToText(type));
        double without = felt(type);
        ad == AdsType::NONE ? UserReward->AddHotTime() : UserData->UpdateAdsOn(ad);
        Game::Frame(0.01f);
        EXPECT_GT(felt(type), without);
        Wait(2 * 3600);
        Game::Frame(0.01f);
        EXPECT_EQ(felt(type), without);
    }
}
