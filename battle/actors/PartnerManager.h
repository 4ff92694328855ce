#pragma once
#include "core/defs/Define.h"

class PartnerControl;

// The partners on the field, by their slots. Without a field it places nobody.
class PartnerManager : public Singleton<PartnerManager> {
public:
    void StartSpawnAllPartner();
    void StartSpawnDungeonPartner(Define::PartnerCountryType country);
    void ReSpawnPartner(int batchNum);  // whoever holds that slot now
    void RemovePartner(int batchNum);
    void RemovePartnerNum(int partnerID);
    void ResetManager();
    void StartAllPartner();
    void StopAllPartner();

    vector<PartnerControl*> Partners() const;

private:
    void Place(int partnerID, int slot);

    Map<int, Ref<PartnerControl>> partnerDict;
};
