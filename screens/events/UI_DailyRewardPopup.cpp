#include "screens/events/UI_DailyRewardPopup.h"

#include "core/res/SoundManager.h"
#include "core/ui/widgets/UI_AlarmPoint.h"
#include "screens/events/EventHub.h"
#include "screens/events/Events.h"
#include "screens/events/parts/EventPanel.h"
#include "screens/quests/guide/Gleam.h"
#include "screens/shared/RouletteWheel.h"
#include "tables/events/BlossomEvent.h"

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

void UI_DailyRewardPopup::Created() {
    _tabs.Fill(Pages(), [](EventTab& tab, const Page& page) {
        tab.SetActive(page.isOffered());
        if (page.isOffered()) tab.dot->SetKind(page.badge);
        if (page.waits) tab.gleam->WaitFor(*page.waits);
        tab.text = page.caption;
        tab.sign->sprite = {string(page.sign)};
    });
    SoundManager::instance->PlaySound("UI_MenuChange");  // of the first tab
}

void UI_DailyRewardPopup::Shown() {
    int deals = EventHub::PageOf("UI_DailyHotdealPanel");
    SetMenuButton(deals);
    SetToggleContents(nowContent == deals && !_tabs[deals].object.IsActiveSelf() ? Daily : nowContent);
}

void UI_DailyRewardPopup::SetMenuButton(int page) { _tabs[page].SetActive(Pages()[page].isOffered()); }

void UI_DailyRewardPopup::SetSummberEventMenuButtonItem() {
    _tabs[EventHub::PageOf("UI_SummberEventPanel")].SetActive(Chart::BlossomEvent->IsEventExchangeOkTime(Events::Week));
}

void UI_DailyRewardPopup::OnTab(int page) {
    if (RefuseWhileSpinning()) return;
    SoundManager::instance->PlaySound("UI_MenuChange");
    SetToggleContents(RewardContents(page));
}

void UI_DailyRewardPopup::SetToggleContents(RewardContents index) {
    int page = nowContent = index;
    if (!_panels.Contains(page)) {
        _panels[page] = &Make(Pages()[page].panel, _place);
        if (auto* panel = _panels[page]->Get<EventPanel>())
            panel->OnRewardAction += {this, [this, page] { OnReward(page); }};
    }
    for (auto& [number, panel] : _panels) panel->SetActive(number == page);
    _panels[page]->Get<UI_Base>()->RefreshUI();
    RefreshTabs();
}

void UI_DailyRewardPopup::OnReward(int page) {
    if (Pages()[page].followsClaims) SetMenuButton(page);
    if (page == FirstPurchase) _tabs[page].dot->CheckAalarmPoint();  // no event tells it
    RefreshTabs();
}

void UI_DailyRewardPopup::RefreshTabs() {
    for (int page = 0; page < int(_tabs.size()); ++page) {
        EventTab& tab = _tabs[page];
        tab.Turn(page == nowContent);
        if (auto hasReward = Pages()[page].hasReward)
            tab.dot->OnOffPointImage(tab.object.IsActiveSelf() && hasReward());
    }
}
