#include "core/ui/UIManager.h"
#include "core/ui/widgets/ToggleButton.h"
#include "screens/shared/UI_NeedCountPanel.h"
#include "screens/shop/exchange/UI_MakeItem.h"
#include "screens/shop/exchange/UI_MakeItemPopup.layout.h"
#include "server/data/Item.h"

class UI_MakeItemPopup : public layout::UI_MakeItemPopup {
public:
    void OnTab() { CreateItems(toggleButton->Value<Exchange::Menu>()); }

    void CreateItems(Exchange::Menu menuType) {
        if (std::exchange(nowMenuType, menuType) == menuType) return;
        int goodID = toggleButton->Chosen().item;
        auto good = Chart::Item->GetItem(goodID);
        _needCountPanel->SetNeedPanel(goodID);
        _goodNameText->text = good->ItemName;
        _goodText->text = good->ItemDetail;
        _goodImage->sprite = {std::to_string(goodID)};
        _list->box.scrolled = 0;
        RefreshUI();
    }

    Routine OnClick() {
        if (!Exchange::IsAllMakeItem(nowMenuType, true)) co_return;
        Log("모두 구매");
        string question =
            "정말 모든 아이템을 교환하시겠습니까?\n<#ff0000>(교환 가능한 아이템을 전부 교환합니다)</color>";
        if (co_await UI->Confirm(question, "확인") && Exchange::AllBuyItem(nowMenuType)) RefreshUI();
    }

    void RefreshUI() override {  // with the chosen counts at 0
        _makeItemLists.Fill(Exchange::GetTrades(nowMenuType), [](auto& row, auto* trade) { row.SetData(*trade); });
        SetAllGetButton(nowMenuType);
    }

    void SetAllGetButton(Exchange::Menu menuType) {
        _AllGetButton->SetActive(menuType != Exchange::Menu::Partner);
        _AllGetButton->isOff = !Exchange::IsAllMakeItem(menuType, false);
    }

private:
    Exchange::Menu nowMenuType = Exchange::Menu::None;
};
COMPONENT(UI_MakeItemPopup);
