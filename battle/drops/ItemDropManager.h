#pragma once

struct ItemScriptableData;
struct KillWorth;

// What a kill pays while the lord is farming. All is granted at once: what flies over the field is only its picture.
class ItemDropManager : public Singleton<ItemDropManager> {
public:
    Event<int, float> OnDrop;  // item and count

    void DieAdditionalStep(Vec2 place);
    void DropItem(Vec2 place, int itemID, float itemCount);
    void DropItem(const vector<ItemScriptableData>& /*dropItems*/) {}  // hand-written items pay nothing

private:
    void NormalStageDropItem(Vec2 place, const KillWorth& worth);
};
