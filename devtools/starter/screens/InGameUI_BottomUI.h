#pragma once
#include "devtools/starter/screens/InGameUI_BottomUI.layout.h"
#include "scene/hud/InGameUI_BottomUIBase.h"

constexpr Color chosenGrey{0.5f, 0.5f, 0.5f, 1};  // marks the chosen one of the template's buttons

// The bar that switches between the template's bottom panels.
class InGameUI_BottomUI : public layout::InGameUI_BottomUI {
public:
    void Init();
    void ChangeUI(int index);

    template <class T> T& GetUI() const {
        for (InGameUI_BottomUIBase* panel : _bottomUIs)
            if (typeid(*panel) == typeid(T)) return static_cast<T&>(*panel);
        throw std::out_of_range(Text("{0}가 존재하지 않습니다.", TypeOf<T>().name));
    }

private:
    vector<Ref<InGameUI_BottomUIBase>> _bottomUIs;
    vector<Ref<Button>> _bottomUIButtons;
};

bool PayGold(int64_t price, string_view title, string_view refusal);  // or refuses in the warning window
