#pragma once
#include "core/defs/Define.h"

class PartnerControl;

// The partners on the field, by their slots. Without a field it places nobody.
class PartnerManager : public Singleton<PartnerManager> {
public:
    void StartSpawnAllPartner();
    void StartSpawnDungeonPartner(Define::PartnerCountryType country);
    void StartSpawnHelperParnter();     // while his time lasts; he joins no country's own line-up
    void ReSpawnPartner(int batchNum);  // whoever holds that slot now
    void RemovePartner(int batchNum);
    void RemovePartnerNum(int partnerID);
    void ResetManager();
    void StartAllPartner();
    void StopAllPartner();

    vector<PartnerControl*> Partners() const;
    static int HelperID();  // the last officer of the table who holds no slot

private:
    static constexpr int helperSlot = -1;

    void Update() override;
    void Place(int partnerID, int slot);

    Map<int, Ref<PartnerControl>> partnerDict;
    bool _takesHelper = false;
};
