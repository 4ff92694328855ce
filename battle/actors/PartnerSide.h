#pragma once
#include <span>

class Control;
class PartnerControl;

// The officers of one lord on the field, by their slots. Without a field it places nobody.
class PartnerSide : public Component {
public:
    using LineUp = Map<int, int>;  // who holds each slot

    Event<Control&> OnAddPartner;

    virtual void StartSpawnAllPartner();
    void BatchPartner(int batchNum);  // whoever holds that slot now
    void ReSpawnPartner(int batchNum);
    void RemovePartner(int batchNum);
    void RemovePartnerNum(int partnerID);
    void ResetManager();
    void StartAllPartner();
    void StopAllPartner();

    void AddAllBuff(string_view buffName, float buffValue, float duration);  // one of that name is renewed

    virtual Vec2 GetPosition(int batchNum) const = 0;
    vector<PartnerControl*> Partners() const;

    // Nothing in the game calls these yet.
    void RemoveAllBuff(string_view buffName);
    void AllBuffRemove();
    void AllUpdateStat();
    Control* GetNearPartner(Vec2 position) const;  // of the living

protected:
    virtual Control* Lord() const = 0;
    virtual LineUp Deployed() const = 0;
    static LineUp LineUpOf(const auto& partnerList) {
        LineUp deployed;
        for (auto& partner : partnerList)
            if (partner.PartnerBatchNum > 0) deployed[partner.PartnerBatchNum] = partner.PartnerID;
        return deployed;
    }
    PartnerControl* Place(int partnerID, int slot);  // none when he cannot be set up
    Vec2 PositionIn(std::span<const Vec2> offsets, int batchNum) const;

    // From the lord of a duel, who looks right.
    static constexpr Vec2 spawnPVPPositions[] = {{-2.f, 0.9f},    {-2.1f, -0.9f}, {-2.9f, 0.05f}, {-3.4f, 1.f},
                                                 {-3.6f, -0.85f}, {-4.3f, 0.45f}, {-4.6f, -0.4f}, {-5.1f, 0.9f}};

    Map<int, Ref<PartnerControl>> partnerDict;
};
