/*
 * Lists the bought weapons as rows and lets the player put one at a position through a popup. A
 * row keeps only the weapon's id and looks the weapon up again whenever it needs figures. Its
 * equip button leads to OpenEquipChangeUI, and the popup passes the position with the old and new
 * ids to GameManager. UpdateUI switches the equip buttons of the two rows concerned, so those rows
 * must have been added before.
 */
#include "devtools/starter/screens/InGameUI_Equip.h"

#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "devtools/starter/GameManager.h"
#include "devtools/starter/StarterScene.h"
#include "devtools/starter/screens/InGameUI_BottomUI.h"

static const WeaponItem* WeaponOf(string_view myWeaponId) {
    return StarterScene::Current().WeaponInventory.GetWeapon(myWeaponId);
}

// A null weapon gives a sprite with an empty name, which is how a position without a weapon is
// drawn.
static Sprite SpriteOf(const WeaponItem* weapon) { return {weapon ? std::to_string(weapon->WeaponChartId) : ""}; }

class InGameUI_EquipItem : public layout::InGameUI_EquipItem {
public:
    void Init(InGameUI_Equip& panel, const Sprite& sprite, const WeaponItem& weapon) {
        // Comes first, because ShowNumbers finds the weapon by this id.
        _myWeaponId = weapon.MyWeaponId;
        _image->sprite = sprite;
        _weaponName->text = weapon.GetWeaponChartData().ItemName;
        _weaponEquipButton->click = {&panel, [&panel, id = _myWeaponId] { panel.OpenEquipChangeUI(id); }};
        ShowNumbers();
        SetButtonEquiped(false);
    }

    void SetButtonEquiped(bool isEquiped) {
        _weaponEquipButton->text = isEquiped ? "장착됨" : "장착";
        _weaponEquipButton->isOff = isEquiped;
    }

    void OnClickUpgradeButton() {
        // The price belongs to the current level, so it is read before the level rises.
        int64_t price = WeaponOf(_myWeaponId)->GetCurrentWeaponStat().UpgradePrice;
        // Once PayGold returns true the gold is gone, so nothing may return between here and the
        // level-up.
        if (!PayGold(price, "업그레이드 불가", "보유중인 재화가 부족합니다.")) return;
        StarterScene::Current().LevelUpWeapon(_myWeaponId);
        ShowNumbers();
    }

private:
    void ShowNumbers() {
        const WeaponItem& weapon = *WeaponOf(_myWeaponId);
        auto& stat = weapon.GetCurrentWeaponStat();
        _weaponStat->text = Text("atk {0}\nspd {1}\ndelay {2}\n", stat.Atk, stat.Spd, stat.Delay);
        _weaponLevelText->text = Text("Lv.{0}", weapon.WeaponLevel);
        _weaponUpgradeButton->text = Text("업그레이드\n<sprite=5001> {0}", stat.UpgradePrice);
    }

    string _myWeaponId;
};
COMPONENT(InGameUI_EquipItem);

class PositionButton : public layout::PositionButton {};
COMPONENT(PositionButton);

// Asks at which of the three positions a weapon shall float.
class InGameUI_EquipChangePopup : public layout::InGameUI_EquipChangePopup {
public:
    void Open(const WeaponItem& weapon) {
        // Drops the earlier choice, so that Equip cannot act on a position picked for another
        // weapon.
        Reset();
        _changeWeapon = weapon.MyWeaponId;
        auto& stat = weapon.GetCurrentWeaponStat();
        _changeWeaponImage->sprite = SpriteOf(&weapon);
        _changeWeaponStat->text = Text("atk : {0}\nspd : {1}\ndelay : {2}", stat.Atk, stat.Spd, stat.Delay);
    }

    // Positions count from 0 in the order of the buttons; -1 matches none and turns them all
    // white.
    void SelectPosition(int position) {
        selectPosition = position;
        for (int each = 0; PositionButton * button : _weaponPositionButtons)
            button->object.box.tint = each++ == position ? chosenGrey : White;
        _prevWeaponImage->sprite = SpriteOf(WeaponOf(StarterScene::Current().WeaponAt(position)));
    }

    void Equip() {
        // Without a choice this only warns; the popup closes either way.
        if (selectPosition < 0) UI->AlertUI().OpenWarningUI("무기 변경 안내", "무기를 선택해주세요.");
        else
            InGameScene::GameManager::UpdateWeaponEquip(
                selectPosition, StarterScene::Current().WeaponAt(selectPosition), _changeWeapon);
        Close();
    }

    void Close() { ClosePopupUI(); }

private:
    void Reset() {
        SelectPosition(-1);
        // Each button shows the weapon that its position holds now.
        for (int position = 0; PositionButton * button : _weaponPositionButtons)
            button->weaponImage->sprite = SpriteOf(WeaponOf(StarterScene::Current().WeaponAt(position++)));
    }

    // -1 until the player picks a position.
    int selectPosition = -1;
    string _changeWeapon;
};
COMPONENT(InGameUI_EquipChangePopup);

COMPONENT(InGameUI_Equip);

void InGameUI_Equip::AddWeaponObjectInInventoryUI(const string& myWeaponId) {
    // A second call with the same id only logs and keeps the first row.
    if (_bottomWeaponEquipDic.Contains(myWeaponId)) return Log("이미 존재하는 " + myWeaponId + " 입니다.");
    InGameUI_EquipItem& row = _rows.Add();
    row.Init(*this, SpriteOf(WeaponOf(myWeaponId)), *WeaponOf(myWeaponId));
    _bottomWeaponEquipDic[myWeaponId] = &row;
}

void InGameUI_Equip::OpenEquipChangeUI(const string& myWeaponId) {
    UI->ShowPopupNewUI<InGameUI_EquipChangePopup>()->Open(*WeaponOf(myWeaponId));
}

void InGameUI_Equip::UpdateUI(const string& prevEquipWeaponId, const string& changeWeaponId) {
    // An empty id means that there is no row to release. Off comes before on, so a weapon that
    // replaces itself still ends up marked as equipped.
    if (!prevEquipWeaponId.empty()) _bottomWeaponEquipDic[prevEquipWeaponId]->SetButtonEquiped(false);
    _bottomWeaponEquipDic[changeWeaponId]->SetButtonEquiped(true);
}
