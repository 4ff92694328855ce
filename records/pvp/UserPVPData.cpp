/*
 * Holds the state a player brings to PvP. SetData fills it from the live profile, equipment,
 * partners, account and skills, and remembers in _source where the dice, costume page and skill
 * slots came from. While that link stands, the accessors and GetParam show the live state of those
 * three. Loading a stored row cuts the link, and the copies count from then on.
 */
#include "records/pvp/UserPVPData.h"

#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "services/Service.h"

namespace BackendData::GameData {

UserPVPData::UserPVPData() {
    name = "UserPVPData";
    Combat = Level = Rank = 0;
}

void UserPVPData::SetData(double combat) {
    ClearChanged();
    Combat = combat;

    // The leading colons are needed: inside this namespace the bare name is the class, not the
    // global record. All the records read below must exist by now.
    auto& profile = *::UserData;
    Level = profile.Level;
    Rank = profile.Rank;
    HorseRank = profile.HorseRank;
    BookRank = profile.BookRank;
    TrainingStatList = profile.TrainingStatList.Share();
    LevelUpStatList = profile.LevelUpStatList.Share();
    RankStatList = profile.RankStatList.Share();
    HorseStatList = profile.HorseStatList.Share();
    PagiStatList = profile.PagiStatList.Share();
    BookStatList = profile.BookStatList.Share();
    // In spite of its name, this is the list of dice of one slot, the selected one.
    DiceDict = profile.DiceDict.Get(profile.NowDiceSlotNum);
    AttackAdsLevel = profile.AttackAdsLevel;
    HpAdsLevel = profile.HpAdsLevel;

    EquipmentList = ::UserEquipment->EquipmentList.Share();
    ItemOptions = ::UserEquipment->ItemOptions.Share();
    SoleRuneDatas = ::UserEquipment->SoleRuneDatas.Share();

    auto& partners = *::UserPartner;
    PartnerList = partners.PartnerList.Share();
    WeeFriendlyLevel = partners.WeeFriendlyLevel;
    ChokFriendlyLevel = partners.ChokFriendlyLevel;
    OhFriendlyLevel = partners.OhFriendlyLevel;
    GunFriendlyLevel = partners.GunFriendlyLevel;
    CountryEnchantLevels = partners.CountryEnchantLevels;

    auto& account = *::UserServerData;
    CostumeList = account.CostumeList.Share();
    CostumeEquipNum = account.CostumeEquipNum;
    NowCostumeSlotNum = account.NowCostumeSlotNum;
    CostumeOptionDict = account.CostumeOptionDict;
    CostumeOptions = account.CostumeOptions.Share();

    auto& skills = *::UserSkill;
    bool hasPreset = skills.GetActiveSkillSlot(skills.NowSkillSlot);  // else the one before stays
    // Must be set before the two slot lists below are copied, since their getters read through it.
    // If preset 3 has no slots and 1 was used before, 1 stays.
    _source = {&profile, &account, &skills, profile.NowDiceSlotNum,
               hasPreset ? skills.NowSkillSlot : _source.skillPreset};
    // When there is no live list, the getter returns this very member, and assigning it to itself
    // changes nothing.
    ActiveSkillSlotDict = GetActiveSkillSlot();
    PassiveSkillSlotDict = GetPassiveSkillSlot();
    SkillCollectLevel = skills.SkillCollectLevel;
    // Without spirit slots the earlier PagiSkill is kept.
    if (auto* spirits = skills.GetPagiSkillSlots()) PagiSkill = *spirits;
    SkillList = skills.SkillList.Share();
    NowPrayPoint = skills.NowPrayPoint;
}

const vector<DiceData>& UserPVPData::Dice() const {
    // The slot number is the one from SetData: a new roll in that slot shows here, but selecting
    // another slot does not. The copy steps in when there is no link or the slot is not found.
    auto* shared = _source.profile ? _source.profile->GetDiceList(_source.diceSlot) : nullptr;
    return shared ? *shared : DiceDict;
}

const vector<CostumeOptionData>* UserPVPData::Sockets() const {
    auto* own = CostumeOptionDict.Find(NowCostumeSlotNum);
    // The snapshot must have a page for the current slot, or the answer is null even if the
    // account has one. With a link, the account's page is returned, which may be null as well.
    return own && _source.account ? _source.account->CostumeOptionDict.Find(NowCostumeSlotNum) : own;
}

const vector<int>& UserPVPData::GetActiveSkillSlot() const {
    auto* shared = _source.skills ? _source.skills->GetActiveSkillSlot(_source.skillPreset) : nullptr;
    return shared ? *shared : ActiveSkillSlotDict;
}

const vector<int>& UserPVPData::GetPassiveSkillSlot() const {
    auto* shared = _source.skills ? _source.skills->GetPassiveSkillSlot(_source.skillPreset) : nullptr;
    return shared ? *shared : PassiveSkillSlotDict;
}

Json UserPVPData::GetParam() const {
    Json row = Record::GetParam();
    // The base has written the copies; the live lists replace them, so the row agrees with what
    // the accessors tell.
    row.Set("DiceDict", Write(Dice()));
    row.Set("ActiveSkillSlotDict", Write(GetActiveSkillSlot()));
    row.Set("PassiveSkillSlotDict", Write(GetPassiveSkillSlot()));
    // Only the current costume page is replaced; the other pages stay as they were copied.
    if (auto* page = Sockets()) row["CostumeOptionDict"].Set(std::to_string(NowCostumeSlotNum), Write(*page));
    return row;
}

void UserPVPData::SetServerDataToLocal(const Json& stored) {
    // The present state is written out while the link still stands, so dice and skill slots filled
    // in below are the live ones.
    Json row = stored.Copy(), held = GetParam();
    for (auto kept : {"TrainingStatList", "LevelUpStatList", "RankStatList", "HorseStatList", "PagiStatList",
                      "BookStatList", "EquipmentList", "ItemOptions", "SoleRuneDatas", "DiceDict", "PartnerList",
                      "CountryEnchantLevels", "ActiveSkillSlotDict", "PassiveSkillSlotDict", "SkillList"})
        if (!row.Has(kept)) row.Set(kept, held[kept]);
    Record::SetServerDataToLocal(row);
    // Comes last: with the link in place, the accessors would go on showing the live records
    // instead of the row just read.
    _source = {};
}

// Looks for no file: the answer is whether the player has a nickname.
bool UserPVPData::SetLocalDataToLocal() { return !Service::Nickname().empty(); }

}
