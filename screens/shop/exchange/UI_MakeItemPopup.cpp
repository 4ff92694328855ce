#include "core/res/SoundManager.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/util/NumberToString.h"
#include "records/Goods.h"
#include "screens/quests/LivePopup.h"
#include "screens/shared/UI_NeedCountPanel.h"
#include "screens/shop/exchange/UI_MakeItem.h"
#include "screens/shop/exchange/UI_MakeItemPopup.layout.h"
#include "server/data/Item.h"

class UI_MakeItemPopup : public layout::UI_MakeItemPopup {
public:
    void CreateItems() {
        if (isInit) SoundManager::instance->PlaySound("UI_MenuChange");
        auto good = Chart::Item->GetItem(Good());
        _needCountPanel->SetNeedPanel(Good());
        _goodNameText->text = good->ItemName;
        _goodText->text = good->ItemDetail;
        _goodImage->sprite = {std::to_string(Good())};
        _AllGetButton->SetActive(Menu() != Exchange::Menu::Partner);
        _list->box.scrolled = 0;
        _makeItemLists.Fill(Exchange::GetTrades(Menu()), [](auto& row, auto* trade) { row.SetData(*trade); });
        RefreshUI();
    }

    Routine OnClick() {
        if (Refuse(Exchange::GetRefusalOfAll(Menu()), AnnounceType::Normal)) co_return;
        if (co_await UI->Confirm("정말 모든 아이템을 교환하시겠습니까?\n"
                                 "<#BC3A28>(교환 가능한 아이템을 전부 교환합니다)</color>"))
            Exchange::MakeAll(Menu());
        RefreshUI();
    }

    void RefreshUI() override {
        for (auto* row : _makeItemLists.InUse()) row->Step(0);
        _AllGetButton->isOff = !Exchange::GetRefusalOfAll(Menu()).empty();
        _AllGetButton->text = Text("모두 교환\n<sprite={0}> {1}", Good(),
                                   Extension::FormatCurrencyNumber(Exchange::GetCostOfAll(Menu())));
    }

private:
    void Created() override { toggleButton->HandleToggle(0); }

    Exchange::Menu Menu() const { return Exchange::Menu(toggleButton->GetNowToggleIndex()); }
    int Good() const {
        constexpr int goods[] = {Goods::LuckyLeaves, Goods::GuildCoin, Goods::LegendPartner};
        return goods[int(Menu())];
    }
};
COMPONENT(UI_MakeItemPopup);
