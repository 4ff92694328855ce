#include "screens/lord/office/UI_RankUpConfirmPopup.h"

#include "core/ui/AlarmManager.h"
#include "core/ui/UIManager.h"
#include "records/profile/UserData.h"
#include "screens/lord/office/Office.h"
#include "screens/lord/office/UI_RankUpAnimPopup.h"
#include "tables/growth/Rank.h"
#include "tables/growth/RankStat.h"

class RankStatCard : public layout::RankStatCard {};
COMPONENT(RankStatCard);
COMPONENT(UI_RankUpConfirmPopup);

void UI_RankUpConfirmPopup::LevelUp() {
    if (!Office::Promote()) return Announce("스텟 레벨이 부족합니다.", AnnounceType::Warning);
    Dismiss();
    UI->ShowPopupNewUI<UI_RankUpAnimPopup>()->SetModel(UserData->Rank);
}

void UI_RankUpConfirmPopup::SetRankUI() {
    auto next = Chart::Rank->GetItem(UserData->Rank + 1);
    if (!next) return;
    _rankImage->sprite = next->ItemSprite;
    detailText->text = Text("다음 계급으로 진급하겠습니까? <#ff0000>({0})</color>", next->RankName);
    _stats.Fill(Chart::RankStat->List(), [&](RankStatCard& card, auto& row) {
        auto stat = UserData->GetRankStatData(row.RankStatID);
        int level = stat ? stat->RankStatLevel : 0;
        card._statImage->sprite = row.ItemSprite;
        card._statLevelText->text = Text("LV. {0}\n/{1}", level, next->UnlockLevel);
        card._statLevelText->color = Color::Hex(level >= next->UnlockLevel ? 0x00FF00 : 0xFF0000);
    });
    _okButton->isOff = !UserData->IsOkCheckRankUp();
}
