#pragma once
#include "screens/dormant/UI_RankItem.layout.h"

// An office rank with its abilities, as a row that folds open.
class UI_RankItem : public layout::UI_RankItem {
public:
    Action<int> HandleOnRankItemClick;

    void Init(int rankID) { _rankID = rankID; }
    void SetUI();
    void ClickRankButton() { HandleOnRankItemClick(_rankID); }
    // Neither is heard while the row is on its way.
    void StartOpenTween(Action<> onComplete = {}) { Fold(true, std::move(onComplete)); }
    void StartCloseTween(Action<> onComplete = {}) { Fold(false, std::move(onComplete)); }
    bool GetIsOpend() const { return _isOpend; }

    // Nothing in the game calls these yet.
    bool GetIsStartTween() const { return _isStartTween; }

private:
    Routine Fold(bool opens, Action<> onComplete);

    int _rankID = 1;
    bool _isOpend = false, _isStartTween = false;
};
