#include "screens/events/UI_DailyRewardPopup.h"

#include "core/res/SoundManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/events/EventHub.h"
#include "screens/events/Events.h"
#include "screens/shared/RouletteWheel.h"

class EventTab : public layout::EventTab {};
COMPONENT(EventTab);
COMPONENT(UI_DailyRewardPopup);

using EventHub::Page, EventHub::Pages;

bool UI_DailyRewardPopup::RefuseWhileSpinning() const {
    auto* wheel = _place->GetBelow<RouletteWheel>();
    if (!wheel || !wheel->IsSpinning()) return false;
    Events::Tell("룰렛 종료 후 창을 닫을 수 있습니다.");
    return true;
}

void UI_DailyRewardPopup::ClosePopupUI() {
    if (!RefuseWhileSpinning()) UI_Popup::ClosePopupUI();
}

void UI_DailyRewardPopup::Choose(int page) {
    if (RefuseWhileSpinning()) return;
    SoundManager::instance->PlaySound("UI_MenuChange");
    if (Pages()[page].isOffered()) ShowPage(page);
    RefreshUI();
}

void UI_DailyRewardPopup::Choose(string_view panel) {
    Choose(int(std::ranges::find(Pages(), panel, &Page::panel) - Pages().begin()));
}

void UI_DailyRewardPopup::ShowPage(int page) {
    _page = page;
    if (!_panels.Contains(page)) _panels[page] = &Make(Pages()[page].panel, _place);
    for (auto& [number, panel] : _panels) panel->SetActive(number == page);
    _panels[page]->Get<UI_Base>()->RefreshUI();
}

void UI_DailyRewardPopup::RefreshUI() {
    if (_panels.empty() || !Pages()[_page].isOffered()) ShowPage(0);
    _tabs.FillSome(int(Pages().size()), [this](EventTab& tab, int number) {
        const Page& page = Pages()[number];
        bool isOffered = page.isOffered();
        tab.SetActive(isOffered);
        tab.text = page.caption;
        tab.sign->sprite = {string(page.sign)};
        tab.isOn = number == _page;
        tab.dot->OnOffPointImage(isOffered && page.hasReward());
    });
}
