#include "devtools/starter/screens/InGameUI_BottomUI.layout.h"

#include "core/ui/UIManager.h"
#include "core/ui/items/ItemCard.h"
#include "core/ui/popups/AlertUI.h"
#include "core/ui/widgets/ToggleButton.h"
#include "devtools/starter/ProcessManager.h"
#include "engine/ui/scroller.h"
#include "records/profile/UserData.h"
#include "screens/shared/PriceText.h"
#include "tables/equipment/Equipment.h"

using namespace Starter;

static Belongings& Owned() { return ProcessManager::Current().belongings; }

class PositionButton : public layout::PositionButton {};
COMPONENT(PositionButton);

// Asks at which of the three positions a weapon shall float.
class InGameUI_EquipChangePopup : public layout::InGameUI_EquipChangePopup {
public:
    int _changeWeapon = 0;

    void RefreshUI() override {
        int position = _positions->GetNowToggleIndex();
        Show(position < 0 ? Belongings::none : Owned().WeaponEquip[position], *_prevWeaponImage, _prevWeaponStat);
    }

    void Equip() {
        int position = _positions->GetNowToggleIndex();
        if (position < 0) UI->AlertUI().OpenWarningUI("무기 변경 안내", "무기를 선택해주세요.");
        else Owned().ChangeEquip(position, _changeWeapon);
        ClosePopupUI();
    }

private:
    void Init() override {
        for (int position = 0; PositionButton * button : _weaponPositionButtons)
            Show(Owned().WeaponEquip[position++], *button->weaponImage);
        Show(_changeWeapon, *_changeWeaponImage, _changeWeaponStat);
        RefreshUI();
    }

    static void Show(int weapon, Image& image, Label* stat = nullptr) {
        auto* held = weapon == Belongings::none ? nullptr : &Owned().WeaponInventory[weapon];
        image.sprite = {held ? std::to_string(held->WeaponChartId) : "sign-plus"};
        if (stat) stat->text = held ? held->StatText() : "빈 자리";
    }
};
COMPONENT(InGameUI_EquipChangePopup);

class StarterRow : public layout::StarterRow {
public:
    Action<> pay, use;

    void Show(int itemID, string_view suffix, string_view info) {
        card->SetItem(itemID);
        nameText->text = Text("{0}{1}", catalog->FindItem(itemID)->ItemName, suffix);
        infoText->text = info;
        payButton->SetActive(false);
        useButton->SetActive(false);
    }
    void OfferToPay(string_view deed, int64_t price, Action<> action) {
        constexpr int gold = 5001;
        payButton->SetActive(true);
        payButton->text = PriceText(deed, gold, double(price));
        pay = std::move(action);
    }
    void OfferToUse(string_view deed, Action<> action) {
        useButton->SetActive(true);
        useButton->text = deed;
        use = std::move(action);
    }
};
COMPONENT(StarterRow);

// The template's four bottom panels: one list, filled by the chosen tab.
class InGameUI_BottomUI : public layout::InGameUI_BottomUI {
public:
    void ChangeUI() {
        _list->Show(_rows, Count(), [this](StarterRow& row, int index) { Fill(row, index); });
        RefreshUI();
    }

private:
    enum Panel { Equip, ItemInventory, Shop, WeaponShop };
    Panel Chosen() const { return Panel(_tabs->GetNowToggleIndex()); }

    void Init() override {
        for (auto& row : Chart::Equipment->List())
            if (row.EquipmentType == Define::EnumEquipmentType::Weapon) _weaponsOnSale.push_back(row.ItemID);
        Owned().OnChange += {this, &InGameUI_BottomUI::RefreshUI};
        UserData->HandleJustMoneyChange += {this, &InGameUI_BottomUI::RefreshUI};
        _tabs->HandleToggle(Shop);
    }

    void RefreshUI() override {
        _list->Refresh(Count());
        _emptyText->SetActive(Count() == 0);
    }

    size_t Count() const {
        return std::array{Owned().WeaponInventory.size(), Owned().ItemInventory.size(), std::size(wares),
                          _weaponsOnSale.size()}[Chosen()];
    }

    void Fill(StarterRow& row, int index) {
        switch (Chosen()) {
            case Equip: return FillWeapon(row, index);
            case ItemInventory: {
                auto [ware, count] = *std::next(Owned().ItemInventory.begin(), index);
                row.Show(wares[ware].itemID, Text(" x{0}", count), InfoOf(wares[ware]));
                return row.OfferToUse("사용", {this, [ware] { Owned().Use(ware, ProcessManager::Current().buffs); }});
            }
            case Shop:
                row.Show(wares[index].itemID, "", InfoOf(wares[index]));
                return row.OfferToPay("구매", wares[index].price, {this, [index] { Owned().BuyItem(index); }});
            case WeaponShop:
                int id = _weaponsOnSale[index];
                row.Show(id, "", Weapon{id}.StatText());
                return row.OfferToPay("구매", Chart::Equipment->GetItem(id)->Price,
                                      {this, [id] { Owned().BuyWeapon(id); }});
        }
    }

    void FillWeapon(StarterRow& row, int index) {
        const Weapon& weapon = Owned().WeaponInventory[index];
        row.Show(weapon.WeaponChartId, Text(" Lv.{0}", weapon.WeaponLevel), weapon.StatText());
        row.OfferToPay("업그레이드", weapon.UpgradePrice(), {this, [index] { Owned().Upgrade(index); }});
        row.OfferToUse(std::ranges::count(Owned().WeaponEquip, index) ? "장착됨" : "장착",
                       {this, [index] { UI->ShowPopupNewUI<InGameUI_EquipChangePopup>()->_changeWeapon = index; }});
    }

    static string InfoOf(const Ware& ware) { return Text("{0}초 동안\n{1}", Belongings::buffSeconds, ware.info); }

    vector<int> _weaponsOnSale;
};
COMPONENT(InGameUI_BottomUI);
