// Every shared look, cell, toast and window in one place, to be looked at: `open Gallery` in a play script.
#include "core/defs/Display.h"
#include "core/dormant/AnnounceManager.h"
#include "core/dormant/NotificationManager.h"
#include "core/dormant/UI_ItemGetPopup.h"
#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "core/ui/items/UI_ItemItem.h"
#include "core/ui/items/UI_RewardItem.h"
#include "core/ui/popups/AlertUI.h"
#include "core/ui/popups/UI_ConfirmPopup.h"
#include "core/ui/popups/UI_WhiteFadePopup.h"
#include "core/ui/widgets/EnchantButton.h"
#include "core/ui/widgets/ToggleButton.h"
#include "core/ui/widgets/UI_MenuButton.h"
#include "core/ui/widgets/UI_StatTextItem.h"
#include "devtools/gallery/Gallery.layout.h"
#include "records/BackendGameData.h"
#include "server/data/Item.h"
#include "tables/BackendChart.h"

class GalleryRow : public layout::GalleryRow {};
COMPONENT(GalleryRow);

class Gallery : public layout::Gallery {
public:
    void Ask(bool isLong) {
        auto question = UI->ShowPopupNewUI<UI_ConfirmPopup>();
        string text = "주사위 5개로 옵션을 다시 뽑습니다.";
        for (int i = 0; isLong && i < 8; ++i)
            text += " 잠근 옵션은 그대로 남지만, 한 번 바꾼 옵션은 되돌릴 수 없습니다.";
        question->SetTitleText(isLong ? "전설 장비 옵션 모두 변경" : "옵션 변경");
        question->SetContentText(text);
        if (isLong) question->SetConfirmButtonText("그래도 모두 바꾸기");
        question->OnConfirmAction = {this, &Gallery::PickCount};
    }
    void Warn() { UI->OpenWarning("서버와 연결이 끊겼습니다.\n처음 화면으로 돌아갑니다.", true); }
    void Inform() { UI->AlertUI().OpenAlertUI("안내", "쿠폰 보상을 우편함으로 보냈습니다."); }
    void Fail() {
        UI->AlertUI().OpenErrorUI("Gallery", "Fail",
                                  "503 ServiceUnavailable, access_token=abc123, 잠시 후 다시 시도해 주세요.");
    }
    void PickCount() {
        auto picker = UI->ShowPopupNewUI<UI_ItemGetPopup>();
        picker->SetItemNum(5006);
        picker->SetMaxCount(120);
    }
    void Flash() {
        auto flash = UI->ShowPopupNewUI<UI_WhiteFadePopup>();
        flash->FadeIn(1, {flash, &UI_Popup::ClosePopupUI});
    }
    Routine Load() {
        LoadingIcon icon;
        co_await RealSeconds(2);
    }

    void Announce(int type) {
        constexpr string_view texts[] = {
            "해당 콘텐츠는 <#FFE581>혼돈의 오염된 연구실 12-10</color> 스테이지 클리어 후 해금됩니다.",
            "보상을 획득했습니다.", "데이터 저장에 실패했습니다. 다시 시도해 주세요."};
        ::Announce(texts[type], AnnounceType(type));
    }
    void AnnounceCombat() {
        AlarmManager::instance->ShowCombatAnnounce("12.34억 <#00ff00>(+70만)</color>", AnnounceType::Normal);
    }
    void Stack() { AnnounceManager::instance->ShowAnnounce("보상을 획득했습니다.", AnnounceType::Reward); }
    void Notify() {
        AlarmManager::instance->ShowNotice("상산의호랑이님이 전설 장수 조운을 얻었습니다!");
        NotificationManager::instance->ShowAnnounce("새벽 3시부터 점검이 있습니다.\\n그 전에 게임을 저장해 주세요.");
    }

private:
    void Created() override {
        if (Chart::Item && !Chart::Item->List().empty()) return;  // before the loading scene it brings its own tables
        CreateCharts();
        LoadCharts(Files::DataFolder() + "/content/tables");
        CreateGameData();
    }

    void Init() override {
        using enum Define::StatType;
        constexpr Define::StatType stats[] = {AttackPlus, HpRatio, CriticalPer, RangeTime, AllCountrySkillCoolTime};
        for (int i = 0; auto& row : _stats) row->SetStat(stats[i++], 12.8);
        _rows.Fill(stats, [](GalleryRow& row, auto stat) {
            row.nameText->text = Define::StatStatTitle[stat] + " 훈련";
            row.button->_possibleEnchant = stat != RangeTime;
            row.button->SetButtonUI({"sign-coin"}, 3.42e7);
        });
        constexpr int items[] = {5001, 5002, 5004, 5006,  5011, 5070, 9506, 100003, 1,     15,    29,    40,
                                 217,  433,  621,  10015, 1009, 2021, 3019, 4017,   30101, 50004, 60002, 5033};
        _rewards.Fill(items,
                      [](auto& cell, int itemID) { cell.SetItem(itemID, itemID == 5001 ? 12345678 : itemID % 97); });
        _items.Fill(vector{5001, 5005, 15, 231, 1023, 10008, 10012, 10025, 30101, 50004},
                    [](auto& cell, int itemID) { cell.SetItem(itemID, itemID == 5001 ? 12345678 : 3); });
        _lockedMenu->SetContentLock(ContentLockType::GuildMenu);
        _dottedMenu->SetAlarmButton(true);
        _steps->HandleToggle(1);
        _tabs->HandleToggle(0);
    }
};
COMPONENT(Gallery);
