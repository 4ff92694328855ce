#include "scene/dungeon/UI_DGRankRewardPopup.layout.h"

#include "core/defs/Display.h"
#include "core/util/NumberToString.h"

namespace {
struct Bracket {
    const char *title, *ranks;
    int daily, weekly;
};
// As the leaderboards mail them, in enchant stones: content/world/leaderboards.json.
constexpr Bracket brackets[] = {{"절대자", "1등", 50000, 300000},        {"도인", "2등", 40000, 200000},
                                {"대가", "3등", 30000, 150000},          {"명장", "4~\n10등", 20000, 100000},
                                {"숙련가", "11~\n100등", 15000, 80000},  {"견습가", "101~\n1000등", 10000, 60000},
                                {"초보자", "1001~\n3000등", 5000, 30000}};
}

class UI_DGRankRewardItem : public layout::UI_DGRankRewardItem {
public:
    void SetUI(int id, bool isWeekly) {
        const Bracket& bracket = brackets[id];
        _titleText->text = bracket.title;
        _titleText->color = Define::GradeTypeColorDict[7 - id];
        _rankText->text = bracket.ranks;
        _countText->text = Extension::FormatCurrencyNumber(isWeekly ? bracket.weekly : bracket.daily);
    }
};
COMPONENT(UI_DGRankRewardItem);

// What the day's and the week's ranking of the damage race pay. It grants nothing.
class UI_DGRankRewardPopup : public layout::UI_DGRankRewardPopup {
public:
    void ChangeRankType() {
        _isWeekly = !_isWeekly;
        Shown();
    }

private:
    void Shown() override {
        _rankTitleText->text = _isWeekly ? "제갈량 토벌 보상(주간)" : "제갈량 토벌 보상(일일)";
        _rankRewardLists.FillSome(std::size(brackets), [this](auto& row, int id) { row.SetUI(id, _isWeekly); });
    }

    bool _isWeekly = false;
};
COMPONENT(UI_DGRankRewardPopup);
